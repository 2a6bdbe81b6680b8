/*
 * Shows the outcome of the identity check as a banner, a coloured title and perhaps a second line.
 * The map ties each status to its look, and the result page consults the same map to decide
 * whether it has anything to show, so a status added there appears in both places.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import approved from '../../sources/distribution/review-approved.svg'
import rejected from '../../sources/distribution/review-rejected.svg'
import running from '../../sources/distribution/review-running.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { type AuthenticationStatus, statusConf } from '../wallet/authenticationStatus'

interface ResultHeader {
  title: string
  color: string
  banner: string
  /**
   * A fixed second line. A rejection has none, because its reason comes with the reply.
   */
  desc?: string
}

/** A status without a header has no result to show. */
export const resultHeaderConf = new Map<AuthenticationStatus, ResultHeader>([
  [statusConf.APPROVED, { title: '您的实名认证审核已通过！', color: Colors.brand, banner: approved }],
  [
    statusConf.APPROVING,
    { title: '您的实名认证正在审核中', color: Colors.text.titleGray, banner: running, desc: '请耐心等候' }
  ],
  [statusConf.REJECTED, { title: '您实名认证申请审核不通过', color: Colors.priceRed, banner: rejected }]
])

export function AuthenticationResultHeader({ status, remark }: { status: AuthenticationStatus; remark: string }) {
  const header = resultHeaderConf.get(status)
  // Covers a status outside the map, such as UNKNOWN before the first reply.
  if (!header) return null
  const isRejected = status === statusConf.REJECTED
  // A rejected card shows the remark and ignores `desc`; the other statuses do the reverse. So
  // APPROVING reads "请耐心等候" even if a remark was sent, and APPROVED, which has no `desc`, gets no
  // second line. An empty remark leaves the line out as well.
  const secondLine = isRejected ? remark : header.desc
  return (
    <View style={styles.header}>
      <Image source={header.banner} resizeMode="contain" style={styles.banner} />
      <Text style={[styles.title, { color: header.color }]}>{header.title}</Text>
      {secondLine ? <Text style={[styles.desc, isRejected && styles.remark]}>{secondLine}</Text> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingTop: getPt(40), paddingBottom: getPt(56), backgroundColor: Colors.white },
  banner: { width: '100%', height: getPt(170) },
  title: { marginTop: getPt(24), fontSize: FontSizes.f34, fontWeight: 'bold' },
  desc: {
    marginTop: getPt(12),
    paddingHorizontal: getPt(60),
    fontSize: FontSizes.f26,
    textAlign: 'center',
    color: Colors.text.tipsGray
  },
  remark: { color: Colors.color_FF7070 }
})
