/*
 * Draws the two advertisements of a product page, one as a line of text and one as a banner. Both
 * take the same object but read separate fields of it, so either can appear without the other. A
 * press hands the link and its statistics record to openAd, which is called even if there is no
 * link.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { openAd } from '../components/AdLinkMapper'
import type { AdUiObj } from '../viewModels'

export function TextAd({ textAdText, textAdUrl, textBuriedPointObj }: AdUiObj) {
  // The text alone decides; a link without text draws nothing.
  if (!textAdText) return null
  return (
    <TouchableOpacity style={styles.line} onPress={() => openAd(textAdUrl, textBuriedPointObj)}>
      <Text numberOfLines={1} style={[styles.text, styles.shrinks]}>
        {textAdText}
      </Text>
      <Text style={styles.text}>{'>'}</Text>
    </TouchableOpacity>
  )
}

export function PictureAd({ imgAdImg, imgAdUrl, imgBuriedPointObj }: AdUiObj) {
  // The picture alone decides here. Its statistics record may be missing, and then the banner has
  // no accessibility label.
  if (!imgAdImg) return null
  return (
    <TouchableOpacity
      accessibilityLabel={imgBuriedPointObj?.parameter['ads-title']}
      activeOpacity={0.9}
      style={styles.banner}
      onPress={() => openAd(imgAdUrl, imgBuriedPointObj)}
    >
      <BaseImage source={imgAdImg} style={styles.picture} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: getPt(6), paddingHorizontal: getPt(32), paddingBottom: getPt(24) },
  text: { fontSize: FontSizes.f24, color: Colors.priceRed },
  shrinks: { flexShrink: 1 },
  banner: { marginTop: getPt(16) },
  picture: { width: getPt(750) }
})
