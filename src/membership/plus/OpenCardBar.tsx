/*
 * Offers the year card in a bar that floats at a fixed distance from the foot of its parent.
 * Height and distance are worked out once, when the module loads, and serve both the bar's style
 * and the room that pages keep free. The bar decides for itself whether to appear; what a press
 * does is left to the page.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { pictures } from '../../settings'
import { identityStore } from '../../shell/identity/identityStore'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { device } from '../../toolkit/device'
import { screen } from '../../toolkit/screen'
import type { PlusPackage } from './NewPlusMemberHandler'

/** Yuan. The shop advertises the year card with these; no service sends them. */
export const cardFigures = { listPrice: 999, yearlySaving: 1944, giftsWorth: 688 } as const

/**
 * Also the height of the button, and halved it is the radius that makes the ends of the bar round.
 */
const HEIGHT = getPt(88)
/**
 * The larger of the design gap and the screen's inset wins: a gap of 30 against an inset of 34
 * gives 34.
 */
const BOTTOM = Math.max(getPt(device.os === 'android' ? 20 : 60), screen.bottomInset)

/** What a page keeps free at its end, so that the bar covers nothing there. */
export const OPEN_CARD_BAR_ROOM = BOTTOM + HEIGHT

/** Floats over the foot of a page and offers the year card, where there is one to buy. */
export const OpenCardBar = observer(({ plusPackage, onPress }: { plusPackage?: PlusPackage; onPress: () => void }) => {
  // `getUserPlusPackage` fills in a price of 0 and an empty `skuId` where the reply has none, so
  // an incomplete package shows no bar.
  if (!plusPackage?.price || !plusPackage.skuId || !identityStore.mayBuyCard) return null
  return (
    <View style={styles.bar}>
      <Text style={styles.price}>{readable`限时 ￥${plusPackage.price}/年`}</Text>
      <Text style={styles.listPrice}>{readable`原价¥${cardFigures.listPrice}/年`}</Text>
      <CenterTouchable style={styles.button} onPress={onPress}>
        <Image source={pictures.openCardButton} style={styles.ground} />
        <Text style={styles.label}>立即开卡</Text>
      </CenterTouchable>
    </View>
  )
})

/**
 * Left 20 and width 710 leave another 20 at the right of a parent 750 units wide. The automatic
 * margin pushes the button to the far end, and its label needs the `zIndex` to stay above the
 * absolutely placed picture.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: getPt(20),
    bottom: BOTTOM,
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(16),
    width: getPt(710),
    height: HEIGHT,
    paddingLeft: getPt(40),
    borderRadius: HEIGHT / 2,
    backgroundColor: Colors.color_3A3B3D
  },
  price: { fontSize: getPt(32), fontWeight: 'bold', color: Colors.color_FFD8C1 },
  listPrice: { fontSize: FontSizes.f22, textDecorationLine: 'line-through', color: Colors.color_FFD8C1, opacity: 0.7 },
  button: { width: getPt(200), height: HEIGHT, marginLeft: 'auto' },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  label: { zIndex: 1, fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.color_732D10 }
})
