import { Colors } from '../foundation/theme/Colors'
import { FontSizes } from '../foundation/theme/FontSizes'
import { getPt } from '../foundation/theme/Theme'
import { BaseImage } from '../kit/images/BaseImage'
import { StyleSheet, Text, View } from '../toolkit'

/** Lies over the picture of a product whose campaign is over. */
export function PictureShade({ img, desc }: { img: string; desc: string }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.middle]}>
      <BaseImage source={img} size={getPt(140)} />
      <Text style={styles.desc}>{desc}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  desc: { position: 'absolute', fontSize: FontSizes.f28, color: Colors.white }
})
