/*
 * Draws the text and the picture advertisement of a product page, both from one AdInfo. Either
 * draws nothing while its own text or picture is missing, so a page can place both without asking
 * first. A press hands the jump and the statistics of that kind to `openAd`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import type { AdInfo } from '../viewModels'
import { openAd } from './AdLinkMapper'

export function TextAd({ adInfo }: { adInfo?: AdInfo }) {
  if (!adInfo?.textAdText) return null
  return (
    <TouchableOpacity style={styles.line} onPress={() => openAd(adInfo.textAdUrl, adInfo.textBuriedPointObj)}>
      <Text numberOfLines={1} style={[styles.text, styles.shrinks]}>
        {adInfo.textAdText}
      </Text>
      <Text style={styles.text}>{'>'}</Text>
    </TouchableOpacity>
  )
}

export function ImgAdInfo({ adInfo }: { adInfo?: AdInfo }) {
  // DetailsAdHandler gives an empty string for a missing picture, so the check is for emptiness,
  // not just for undefined.
  if (!adInfo?.imgAdImg) return null
  return (
    <TouchableOpacity
      accessibilityLabel={adInfo.imgBuriedPointObj.parameter?.['ads-title']}
      activeOpacity={0.9}
      style={styles.banner}
      onPress={() => openAd(adInfo.imgAdUrl, adInfo.imgBuriedPointObj)}
    >
      <BaseImage source={adInfo.imgAdImg} style={styles.picture} />
    </TouchableOpacity>
  )
}

/**
 * Only the advertisement's text has `shrinks`: a long one is cut to its single line, and the '>'
 * behind it keeps its place.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: getPt(6), paddingHorizontal: getPt(32), paddingBottom: getPt(24) },
  text: { fontSize: FontSizes.f24, color: Colors.priceRed },
  shrinks: { flexShrink: 1 },
  banner: { marginTop: getPt(16) },
  picture: { width: getPt(750) }
})
