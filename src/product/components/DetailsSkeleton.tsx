/*
 * Draws placeholder pictures for a whole product page, for its lower part alone, or for the bottom
 * bar alone. The first two share one picture, which is moved up behind a clipped frame to show the
 * lower part.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import barSkeleton from '../../sources/states/details-bar-skeleton.svg'
import skeleton from '../../sources/states/details-skeleton.svg'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'

/** The outline of a product's page, with its bottom bar. */
export function DetailsSkeleton() {
  return (
    <View style={styles.area}>
      <Image source={skeleton} style={styles.page} />
      <BarSkeleton style={styles.bar} />
    </View>
  )
}

/** What stands below the pictures. */
export const TextSkeleton = () => (
  <View style={styles.text}>
    <Image source={skeleton} style={[styles.page, styles.belowPictures]} />
  </View>
)

/**
 * `style` goes to the outer view only, so a caller can place the bar, as DetailsSkeleton pins it
 * to the bottom, without changing the picture's size.
 */
export const BarSkeleton = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <Image source={barSkeleton} style={styles.barPicture} />
  </View>
)

/**
 * Three heights belong together: of the picture's 1180 the negative margin hides the upper 660,
 * which leaves the 520 of `text`. Change one and the others must follow.
 */
const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  page: { width: getPt(750), height: getPt(1180) },
  bar: { position: 'absolute', bottom: 0 },
  barPicture: { width: getPt(750), height: getPt(120) },
  text: { height: getPt(520), overflow: 'hidden', backgroundColor: Colors.white },
  belowPictures: { marginTop: -getPt(660) }
})
