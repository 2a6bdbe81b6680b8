/*
 * Explains price protection in a scrolling body: four illustrated steps, a membership banner, the
 * validity and description taken from the service info, and the detailed rules. The steps and the
 * rules are fixed data, while the banner follows the shopper's identity in the shared store.
 * Joining is left to the caller, whose callback is passed down to the banner.
 */
import { observer } from 'mobx-react'
import { Fragment } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { identityStore } from '../../shell/identity/identityStore'
import arrow from '../../sources/icons/arrow-right.svg'
import memberMark from '../../sources/icons/member-mark.svg'
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { device } from '../../toolkit/device'
import { protectionRules } from './protectionRules'
import type { PriceProtectServiceInfo } from './sheetButton'

/**
 * Shown from left to right in this order. The captions double as React keys, so no two may be
 * alike.
 */
const steps = [
  { picture: pictures.protectCovered, caption: '商品享保价' },
  { picture: pictures.protectDrop, caption: '报价期商城降价' },
  { picture: pictures.protectApply, caption: '申请补差价' },
  { picture: pictures.protectRefund, caption: '审核退差价' }
]

/**
 * Appended to the rule paragraphs alone, which makes each of them end in two line breaks on
 * Android and leaves them unchanged elsewhere.
 */
const paragraphEnd = device.os === 'android' ? '\n\n' : ''

/**
 * An arrow goes before each step except the first, so four steps have three arrows. The arrow's
 * top margin of 26 centres it on the pictures: 26 plus half of 28 is 40, which is half of 80.
 */
const Steps = () => (
  <View style={styles.steps}>
    {steps.map(({ picture, caption }, index) => (
      <Fragment key={caption}>
        {index > 0 && <BaseImage source={pictures.protectNextStep} size={getPt(28)} style={styles.nextStep} />}
        <View style={styles.step}>
          <BaseImage source={picture} size={getPt(80)} />
          <Text style={styles.caption}>{caption}</Text>
        </View>
      </Fragment>
    ))}
  </View>
)

/**
 * As an observer it can change its wording, arrow and press behaviour together when the store
 * learns of a membership, without the sheet passing anything down.
 */
export const PriceProtectPlusBanner = observer(function PriceProtectPlusBanner({ onJoin }: { onJoin: () => void }) {
  const { isPlusMember } = identityStore
  // Asks the store for the membership again instead of relying on the rendered value, which may
  // still be unsettled. Without an answer nothing happens, and a shopper who turns out to be a
  // member is not sent to join.
  const press = async () => {
    const shopper = await identityStore.known('membership')
    if (shopper && !shopper.isPlusMember) onJoin()
  }
  // For members the banner is only a notice: it cannot be pressed and has no arrow.
  return (
    <TouchableOpacity disabled={isPlusMember} style={styles.banner} onPress={press}>
      <Image source={pictures.protectMemberGround} style={styles.ground} />
      <View style={styles.bannerRow}>
        <BaseImage source={memberMark} style={styles.mark} />
        <Text style={styles.bannerText}>
          {isPlusMember
            ? '会员已享对标各大电商平台澜朵官旗店价保特权，以及极速优先审核特权'
            : '开通会员再享对标各大电商平台澜朵官方旗舰店价特权，另可享极速优先审核特权'}
        </Text>
        {!isPlusMember && <BaseImage source={arrow} size={getPt(28)} style={styles.arrow} />}
      </View>
    </TouchableOpacity>
  )
})

/**
 * Titles and paragraphs serve as keys, so titles must be unique among the rules and paragraphs
 * within their rule. A rule without paragraphs shows its title alone, and one with a wide gap
 * stands 44 from the previous block instead of 20.
 */
const Rules = () => (
  <>
    <View style={styles.rulesHead}>
      <Text style={styles.heading}>价保详细规则</Text>
      <Text style={styles.updated}>更新时间：2021.09.24</Text>
    </View>
    {protectionRules.map(({ title, paragraphs = [], hasWideGap }) => (
      <View key={title} style={hasWideGap ? styles.chapter : styles.section}>
        <Text style={styles.ruleTitle}>{title}</Text>
        {paragraphs.map((paragraph) => (
          <Text key={paragraph} style={styles.paragraph}>
            {paragraph + paragraphEnd}
          </Text>
        ))}
      </View>
    ))}
  </>
)

/** The scrolling body of the sheet. */
export function PriceProtectExplanation({ info, onJoin }: { info: PriceProtectServiceInfo; onJoin: () => void }) {
  // The body fills the space that its parent leaves, so the parent needs a bounded height for the
  // content to scroll.
  return (
    <ScrollView style={styles.body} contentContainerStyle={styles.content}>
      <Steps />
      <PriceProtectPlusBanner onJoin={onJoin} />
      <Text style={styles.heading}>价保有效期</Text>
      <Text style={styles.paragraph}>{info.priceProtectTime}</Text>
      <Text style={styles.heading}>价保说明</Text>
      <Text style={styles.paragraph}>{info.protectDesc}</Text>
      <Rules />
    </ScrollView>
  )
}

/**
 * The banner's background picture is absolute and fills it, so the row of text alone sets the
 * height, and overflow clips the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
  content: { paddingHorizontal: getPt(32), paddingBottom: getPt(40) },
  steps: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: getPt(8) },
  step: { alignItems: 'center', gap: getPt(12), minWidth: getPt(140) },
  nextStep: { marginTop: getPt(26) },
  caption: { fontSize: FontSizes.f22, color: Colors.text.contentGray },
  banner: { marginTop: getPt(32), borderRadius: getPt(12), overflow: 'hidden' },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  bannerRow: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), padding: getPt(20) },
  mark: { width: getPt(68), height: getPt(40) },
  bannerText: { flex: 1, fontSize: FontSizes.f24, lineHeight: getPt(34), color: Colors.color_563918 },
  arrow: { tintColor: Colors.color_563918 },
  heading: { marginTop: getPt(32), fontSize: FontSizes.f28, fontWeight: '500', color: Colors.text.titleGray },
  rulesHead: { flexDirection: 'row', alignItems: 'baseline', gap: getPt(16) },
  updated: { fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  section: { marginTop: getPt(20) },
  chapter: { marginTop: getPt(44) },
  ruleTitle: { fontSize: FontSizes.f26, lineHeight: getPt(38), color: Colors.text.titleGray },
  paragraph: {
    marginTop: getPt(10),
    fontSize: FontSizes.f24,
    lineHeight: getPt(38),
    color: Colors.text.contentGrayLight
  }
})
