import { getPt } from '../../foundation/theme/Theme'
import barSkeleton from '../../sources/states/details-bar-skeleton.svg'
import skeleton from '../../sources/states/details-skeleton.svg'
import { Image, StyleSheet, View } from '../../toolkit'

/** The outline of a product's page, with its bottom bar. */
export function DetailsSkeleton() {
  return (
    <View style={styles.area}>
      <Image source={skeleton} style={styles.page} />
      <Image source={barSkeleton} style={styles.bar} />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  page: { width: getPt(750), height: getPt(1180) },
  bar: { position: 'absolute', bottom: 0, width: getPt(750), height: getPt(120) }
})
