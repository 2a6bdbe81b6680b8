/*
 * Shows `BaseImage` with the various ways to give it a size, with its default picture, and the
 * brand fonts next to the plain one. Most addresses point at the picture service on the page's own
 * origin, and the drawing's address carries a width and height in its query. The samples differ in
 * whether the size comes from `size`, from the style, from that query or from nowhere.
 */
import { BaseImage } from '../../src/kit/images/BaseImage'
import { BrandFonts, numberStyle } from '../../src/kit/images/BrandFonts'
import { pictures } from '../../src/settings'
import { StyleSheet, Text, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

/**
 * Built from `location.origin`, so the samples follow whatever host and port the gallery is opened
 * on.
 */
const pictureServer = `${location.origin}/services/pictures`
const portrait = `${pictureServer}/portrait-10001.svg`
/**
 * 750 by 300 is a ratio of 2.5 to 1. The strip sample sets a height of 60 against it, while the
 * half-width sample gives no height at all.
 */
const fridge = `${pictureServer}/drawing-fridge.svg?width=750&height=300&tone=1`

export default {
  'BaseImage: square, round, own size, own shape': () => (
    <View style={styles.row}>
      <BaseImage source={portrait} size={72} />
      <BaseImage source={portrait} size={72} style={styles.round} />
      <BaseImage source={portrait} />
      <BaseImage source={{ uri: pictures.loginGift }} style={{ height: 72 }} />
    </View>
  ),
  'with its size in the address': () => <BaseImage source={fridge} />,
  'cut to a strip, and half as wide': () => (
    <View style={{ gap: 8 }}>
      <BaseImage source={fridge} style={{ width: '100%', height: 60 }} />
      <BaseImage source={fridge} style={{ width: '50%' }} />
    </View>
  ),
  'default picture: no address, unknown address': () => (
    <View style={styles.row}>
      <BaseImage needDefault size={96} />
      <BaseImage needDefault style={{ width: 96 }} source={`${pictureServer}/missing.svg`} />
    </View>
  ),
  'brand fonts and large figures': () => (
    <View style={[styles.row, { alignItems: 'baseline' }]}>
      <Text style={styles.figure}>5,999.00</Text>
      <Text style={[styles.figure, BrandFonts.TovraRegular]}>5,999.00</Text>
      <Text style={[styles.figure, BrandFonts.TovraBold]}>5,999.00</Text>
      <Text style={[styles.figure, numberStyle]}>5,999.00</Text>
    </View>
  )
} satisfies Samples

/**
 * `round` is half of the 72 used as `size`, which makes a full circle; change the two together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 12, backgroundColor: '#fff' },
  round: { borderRadius: 36 },
  figure: { fontSize: 18 }
})
