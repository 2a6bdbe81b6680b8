/*
 * Draws one row of the seckill list: picture, name, price curve, buy bar and a ribbon that tells
 * the state. The record goes to WidgetHandlerSecKill, which gives the price cut once per record
 * and the look that fits the server's time. Until the start, a countdown draws the row again and
 * the look is worked out afresh at each render, while the cut stays as first built. A look carries
 * either a shade over the picture or colours for a ribbon, so the two do not appear together.
 */
import { useMemo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { serverNow } from '../../foundation/util/serverNow'
import { Price } from '../../kit/cards/Price'
import { PressArea } from '../../kit/controls/PressArea'
import { useCountDown } from '../../kit/countdown/useCountDown'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { StyleSheet, Text, View } from '../../toolkit'
import { PictureShade } from '../PictureShade'
import { Ribbon, ribbonText } from '../Ribbon'
import { type SecKillDefDetail, WidgetHandlerSecKill } from './WidgetHandlerSecKill'

/** It gives the item its height. */
export const PICTURE_SIZE = getPt(252)

interface SecKillItemProps {
  /**
   * Its identity matters: the same object keeps the view model that was built for it, and a new
   * object starts over.
   */
  item: SecKillDefDetail
  /**
   * Without it, or without a `defId` in the record, the row cannot be pressed.
   */
  onItemPress?: (campaignId: string) => void
}

/** What a record shows. Before the campaign's start it changes every second. */
function useViewModel(item: SecKillDefDetail) {
  // `isTicking` is settled here and holds as long as the record stays the same, so the tick look
  // below remains in use after the start has passed.
  const built = useMemo(() => WidgetHandlerSecKill.getSeckillDataList(item, serverNow()), [item])
  // The returned value is not needed. The hook is here to render the row again while time runs,
  // and a record that is not ticking gives it no end to count to.
  useCountDown({ endTime: built.isTicking ? item.currStartTime : undefined })
  // Kept under its own key, because a tick's look has no price cut. With the start 3 seconds away
  // the ribbon says 00:00:03, a second later 00:00:02, and with one second left the running look
  // takes over.
  return { ...built, look: built.isTicking ? WidgetHandlerSecKill.getTickLook(item, serverNow()) : built }
}

/** The usual price before and after the campaign, and the dip between them. */
function PriceCurve({ salePrice, cut, cutSize }: { salePrice?: number; cut: number; cutSize: number }) {
  // One element stands on both sides of the badge, so the two usual prices cannot differ.
  const usual = <Price value={salePrice} size={22} style={styles.usual} />
  return (
    <View>
      <View style={styles.prices}>
        {usual}
        <View style={styles.badge}>
          <BaseImage source={pictures.seckillCut} resizeMode="stretch" style={styles.ground} />
          <Text style={styles.small}>直降</Text>
          <Price value={cut} size={cutSize} style={styles.cut} />
        </View>
        {usual}
      </View>
      <BaseImage source={pictures.seckillPriceLine} resizeMode="stretch" style={styles.curve} />
    </View>
  )
}

export function SecKillItem({ item, onItemPress }: SecKillItemProps) {
  const { defId, img, name, salePrice, seckillPrice } = item
  // The cut is 0 when either price is missing and negative when the seckill price is the higher
  // one. Both leave out the price curve.
  const { look, straightCut, straightCutFont } = useViewModel(item)
  return (
    <PressArea style={styles.row} onPress={defId && onItemPress ? () => onItemPress(String(defId)) : undefined}>
      <View style={styles.picture}>
        <BaseImage source={img} needDefault size={PICTURE_SIZE} />
        {look.shadeValue ? <PictureShade img={look.iconImg} desc={look.shadeValue} /> : null}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {straightCut > 0 && <PriceCurve salePrice={salePrice} cut={straightCut} cutSize={straightCutFont} />}
        <View style={styles.buy}>
          <BaseImage source={look.buttonImg} resizeMode="stretch" style={styles.ground} />
          <View style={styles.due}>
            <Price value={seckillPrice} size={34} signSize={24} style={styles.price} />
            <Text style={styles.small}>秒杀价</Text>
          </View>
          <Text style={[styles.buyText, { color: look.btnColor }]}>{look.buttonValue}</Text>
        </View>
      </View>
      {look.iconColor && look.imgTitle ? (
        <Ribbon colors={look.iconColor}>
          <BaseImage source={look.iconImg} style={styles.lightning} />
          <Text style={ribbonText}>
            {look.imgTitle}
            {look.titleValue}
          </Text>
        </Ribbon>
      ) : null}
    </PressArea>
  )
}

/**
 * `ground` fills its parent and lies behind its siblings, so the badge and the buy bar get their
 * height from their own styles and not from the picture. In the bar, `due` and `buyText` share the
 * width 4 to 3.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: getPt(20) },
  picture: { overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.background },
  texts: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.titleGray },
  ground: { position: 'absolute', width: '100%', height: '100%', zIndex: -1 },
  prices: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  usual: { marginBottom: getPt(12), fontWeight: 'normal', color: Colors.text.tipsGray },
  badge: { alignItems: 'center', width: getPt(96), height: getPt(64) },
  cut: { lineHeight: getPt(26), color: Colors.white },
  small: { fontSize: FontSizes.f20, lineHeight: getPt(28), color: Colors.white },
  curve: { width: '100%', height: getPt(36), marginTop: getPt(-10) },
  buy: { flexDirection: 'row', alignItems: 'center', height: getPt(88) },
  due: { flex: 4, paddingLeft: getPt(20) },
  price: { lineHeight: getPt(40), color: Colors.white },
  buyText: { flex: 3, fontSize: FontSizes.f28, fontWeight: 'bold', textAlign: 'center' },
  lightning: { width: getPt(20), height: getPt(24), marginRight: getPt(6) }
})
