import { BaseImage } from '../../src/kit/images/BaseImage'
import { BrandFonts, numberStyle } from '../../src/kit/images/BrandFonts'
import { pictures } from '../../src/settings'
import { StyleSheet, Text, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

const portrait = new URL('/services/pictures/portrait-10001.svg', location.href).href

export default {
  'BaseImage: square, round, own size, own shape': () => (
    <View style={styles.row}>
      <BaseImage source={portrait} size={72} />
      <BaseImage source={portrait} size={72} style={styles.round} />
      <BaseImage source={portrait} />
      <BaseImage source={{ uri: pictures.loginGift }} style={{ height: 72 }} />
    </View>
  ),
  'default picture: no address, unknown address': () => (
    <View style={styles.row}>
      <BaseImage needDefault size={96} />
      <BaseImage needDefault style={{ width: 96 }} source={`${location.origin}/services/pictures/missing.svg`} />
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 12, backgroundColor: '#fff' },
  round: { borderRadius: 36 },
  figure: { fontSize: 18 }
})
