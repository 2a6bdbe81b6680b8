/*
 * Draws a strip with the coin balance, a line of custom text and, if the layout asks for it, a
 * button that opens the rules. Colours, pictures and texts come from the layout's props, while the
 * balance comes from `identityStore`. A press on the balance goes through the login check first,
 * and only a signed-in shopper is taken on to the link.
 */
import { observer } from 'mobx-react'
import { useRef } from 'react'
import { IdentityTypes } from '../../foundation/enums/IdentityEnums'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { numberStyle } from '../../kit/images/BrandFonts'
import type { RendererProps } from '../../layout/container/renderer'
import { pictures } from '../../settings'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { LanCoinRulesModal } from './LanCoinRulesModal'

/**
 * An observer of its own, so that a change in the coins or the identity redraws this line without
 * the strip around it.
 */
const Balance = observer(function Balance({ color }: { color: string }) {
  // Decides the text, its style and the bubble together. For anyone else, `??` lets a balance of 0
  // show as 0; "--" stands only for one that isn't known.
  const isVisitor = identityStore.newbieType === IdentityTypes.VISITOR
  return (
    <>
      <Image source={pictures.coin} style={styles.coin} />
      <Text style={[isVisitor ? styles.invitation : [styles.balance, numberStyle], { color }]}>
        {isVisitor ? '我的澜币' : (identityStore.coins ?? '--')}
      </Text>
      <Image source={arrow} style={[styles.arrow, { tintColor: color }]} />
      {isVisitor && <Image source={pictures.coinVisitorBubble} style={styles.bubble} />}
    </>
  )
})

/** A strip with the shopper's coins and the way to their rules. */
export function MyLanCoinWidget(props: RendererProps<'MYLANCOIN'>) {
  const { bgImg, bgColor, coinTextColor, customText, customTextColor, ruleImg, ruleStyle, content } = props
  // The dialog is mounted along with the strip and opened through this ref, so the strip needs no
  // state for it.
  const rules = useRef<LanCoinRulesModal>(null)

  // The wait spans the whole sign-in, so a visitor who signs in reaches the link with the same
  // press. Without a login nothing further happens.
  const open = async () => {
    const login = await loginStore.checkLogin({ autoPull: true })
    if (login?.isLogin) props.onItemPress(props.myLancoinKey, { content })
  }
  // With a background picture the gradient gets no colours. The picture comes first among the
  // children, so the rest is painted over it.
  return (
    <Gradient colors={bgImg ? [] : bgColor} style={styles.strip}>
      {bgImg ? <Image source={bgImg} resizeMode="cover" style={styles.ground} /> : null}
      <TouchableOpacity style={styles.line} onPress={open}>
        <Balance color={coinTextColor} />
      </TouchableOpacity>
      <Text numberOfLines={1} style={[styles.text, ruleStyle === 1 && styles.besideRules, { color: customTextColor }]}>
        {customText}
      </Text>
      {ruleStyle && ruleImg ? (
        <TouchableOpacity
          accessibilityLabel="澜币规则"
          hitSlop={getPt(16)}
          style={styles.rules}
          onPress={() => rules.current?.show()}
        >
          <Image source={ruleImg} resizeMode="cover" style={styles.rulesPicture} />
        </TouchableOpacity>
      ) : null}
      <LanCoinRulesModal ref={rules} />
    </Gradient>
  )
}

/**
 * Shared by the strip and its background picture, so that the two cover the same area.
 */
const size = { width: getPt(750), height: getPt(170) }

/**
 * The numbers hang together. The padding of 24 and the balance line of 72 put the text at 96,
 * which is also the `top` of the rules button, and both are 42 high. Beside the button the text
 * ends at 32 + 574 = 606, short of the button's left edge at 750 - 112 = 638.
 */
const styles = StyleSheet.create({
  strip: { ...size, alignItems: 'flex-start', paddingTop: getPt(24), paddingLeft: getPt(32) },
  ground: { ...StyleSheet.absoluteFill, ...size },
  line: { flexDirection: 'row', alignItems: 'center', height: getPt(72) },
  coin: { width: getPt(48), height: getPt(48), marginRight: getPt(12) },
  balance: { fontSize: FontSizes.f56 },
  invitation: { fontSize: FontSizes.f36, fontWeight: 'bold' },
  arrow: { width: getPt(32), height: getPt(32), marginLeft: getPt(4) },
  bubble: { width: getPt(236), height: getPt(40), marginLeft: getPt(-20) },
  text: { width: getPt(686), fontSize: FontSizes.f24, lineHeight: getPt(42) },
  besideRules: { width: getPt(574) },
  rules: {
    position: 'absolute',
    top: getPt(96),
    right: 0,
    borderTopLeftRadius: getPt(21),
    borderBottomLeftRadius: getPt(21),
    overflow: 'hidden'
  },
  rulesPicture: { width: getPt(112), height: getPt(42) }
})
