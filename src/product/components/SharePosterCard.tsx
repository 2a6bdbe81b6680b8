import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { identityStore } from '../../shell/identity/identityStore'
import brandLogo from '../../sources/brand-logo.svg'
import defaultAvatar from '../../sources/icons/default-avatar.svg'
import plusLogo from '../../sources/logo-plus.svg'
import { StyleSheet, Text, View } from '../../toolkit'

export interface SharePosterCardProps {
  headImg?: string
  nickname?: string
  dataImg?: string
  /** The product's title. */
  desc?: string
  price?: number
  marketPrice?: number
  /** The picture of the mini-program's code. */
  codeUrl?: string
  /** Invites to a seckill venue, in place of naming one product. */
  reversal?: boolean
}

const Sharer = observer(function Sharer({ headImg, nickname }: SharePosterCardProps) {
  return (
    <View style={styles.sharer}>
      <BaseImage source={headImg || defaultAvatar} resizeMode="cover" style={styles.avatar} />
      <View style={styles.words}>
        <View style={styles.nameLine}>
          {identityStore.isPlusMember && <BaseImage source={plusLogo} accessibilityLabel="ZODA" style={styles.plus} />}
          <Text numberOfLines={1} style={styles.name}>
            {nickname || '澜朵小T'}
          </Text>
        </View>
        <Text style={styles.aside}>我发现了个好物，推荐给你</Text>
      </View>
    </View>
  )
})

function Offer({ desc, price, marketPrice = 0 }: SharePosterCardProps) {
  return (
    <View style={[styles.words, styles.offer]}>
      <Text numberOfLines={2} style={styles.title}>
        {desc}
      </Text>
      <View style={styles.prices}>
        {price != null && <Price value={price} size={44} signSize={26} />}
        {marketPrice > 0 && marketPrice !== price && <Price isStruck value={marketPrice} size={22} />}
      </View>
    </View>
  )
}

const Invitation = () => (
  <View style={[styles.words, styles.offer]}>
    <Text style={[styles.title, { fontSize: getPt(24) }]}>澜朵好物秒杀，快来抢购吧！</Text>
    <Text style={styles.aside}>长按识别查看</Text>
  </View>
)

/** The picture that a shopper passes on. */
export function SharePosterCard(props: SharePosterCardProps) {
  const { dataImg, codeUrl, reversal } = props
  return (
    <View>
      <View style={styles.card}>
        <Sharer {...props} />
        <View style={styles.frame}>
          <BaseImage source={dataImg} resizeMode="cover" style={styles.picture} />
        </View>
        <View style={[styles.bottom, reversal && styles.reversed]}>
          {reversal ? <Invitation /> : <Offer {...props} />}
          <View style={styles.codeColumn}>
            <View style={styles.code}>
              <BaseImage source={codeUrl} accessibilityLabel="小程序码" size={getPt(140)} />
            </View>
            {!reversal && <Text style={styles.codeHint}>长按识别查看商品</Text>}
          </View>
        </View>
      </View>
      <View style={styles.strip}>
        <BaseImage source={brandLogo} style={styles.logo} />
      </View>
    </View>
  )
}

export const POSTER_HEIGHT = getPt(814 + 80 - 26)

const RADIUS = getPt(24)

const styles = StyleSheet.create({
  card: {
    zIndex: 1,
    width: getPt(534),
    height: getPt(814),
    padding: getPt(24),
    borderRadius: RADIUS,
    backgroundColor: Colors.white
  },
  sharer: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(68) },
  avatar: { width: getPt(64), height: getPt(64), borderRadius: getPt(32) },
  words: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(8) },
  plus: { width: getPt(118), height: getPt(32) },
  name: { flexShrink: 1, maxWidth: getPt(400), fontSize: getPt(26), fontWeight: 'bold', color: Colors.text.titleGray },
  aside: { fontSize: getPt(20), color: Colors.text.tipsGray },
  frame: {
    alignSelf: 'center',
    width: getPt(488),
    height: getPt(488),
    marginVertical: getPt(20),
    borderRadius: getPt(20),
    overflow: 'hidden',
    backgroundColor: Colors.background
  },
  picture: { width: '100%', height: '100%' },
  bottom: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: getPt(20) },
  reversed: { flexDirection: 'row-reverse' },
  offer: { gap: getPt(14) },
  title: { fontSize: getPt(26), lineHeight: getPt(38), fontWeight: 'bold', color: Colors.text.titleGray },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: getPt(12) },
  codeColumn: { alignItems: 'center', gap: getPt(4) },
  code: { width: getPt(140), height: getPt(140), borderRadius: getPt(70), overflow: 'hidden' },
  codeHint: { fontSize: getPt(18), color: Colors.text.tipsGray },
  strip: {
    justifyContent: 'center',
    height: getPt(80),
    marginTop: -getPt(26),
    paddingTop: getPt(26),
    paddingLeft: getPt(48),
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    backgroundColor: Colors.brand
  },
  logo: { width: getPt(258), height: getPt(30) }
})
