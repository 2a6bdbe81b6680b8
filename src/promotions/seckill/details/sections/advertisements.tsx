/*
 * Holds two pressable lines for the sections under the price: a text advertisement, which opens
 * its own link, and a banner, which jumps to a fixed page with the newcomers' layout. Neither
 * keeps any state.
 */
import { Colors } from '../../../../foundation/theme/Colors'
import { FontSizes } from '../../../../foundation/theme/FontSizes'
import { getPt } from '../../../../foundation/theme/Theme'
import { BaseImage } from '../../../../kit/images/BaseImage'
import { openAd } from '../../../../product/components/AdLinkMapper'
import { NEWCOMER_LAYOUT } from '../../../../product/handlers/offers'
import type { AdInfo } from '../../../../product/viewModels'
import { pictures } from '../../../../settings'
import { RouterMapper } from '../../../../shell/action/RouterMapper'
import arrow from '../../../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity } from '../../../../toolkit'

const SPECIAL_PAGE = 102008

export function TextAdLine({ adInfo }: { adInfo?: AdInfo }) {
  // A missing advertisement and an empty text both draw nothing, so no bare link label is left
  // behind.
  if (!adInfo?.textAdText) return null
  // The tracking object goes along with the link, so that `openAd` has both. The label is nested
  // in the text, so it follows the last word and wraps with it.
  return (
    <TouchableOpacity onPress={() => openAd(adInfo.textAdUrl, adInfo.textBuriedPointObj)}>
      <Text style={styles.text}>
        {adInfo.textAdText}
        <Text style={styles.label}>{'     查看>     '}</Text>
      </Text>
    </TouchableOpacity>
  )
}

/** Leads a newcomer to the offers for a first order. */
export function GiftBag() {
  // The ground picture comes first and is positioned absolutely, so it lies behind the text and
  // the arrow and takes no room in their row. The text takes the width that is left and is cut
  // after one line, which keeps the arrow at the right edge.
  return (
    <TouchableOpacity
      style={styles.gift}
      onPress={() => RouterMapper.jump({ actionID: SPECIAL_PAGE, layoutId: NEWCOMER_LAYOUT })}
    >
      <BaseImage source={pictures.newcomerGiftGround} resizeMode="stretch" style={styles.giftGround} />
      <Text numberOfLines={1} style={styles.giftText}>
        新人享大额红包，首单低至5折起
      </Text>
      <Image source={arrow} style={styles.arrow} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  text: { fontSize: FontSizes.f24, lineHeight: getPt(36), color: Colors.priceRed },
  label: { color: Colors.brand },
  gift: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(80),
    paddingLeft: getPt(88),
    paddingRight: getPt(32)
  },
  giftGround: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  giftText: { flex: 1, fontSize: FontSizes.f26, color: Colors.priceRed },
  arrow: { width: getPt(24), height: getPt(24), tintColor: Colors.priceRed }
})
