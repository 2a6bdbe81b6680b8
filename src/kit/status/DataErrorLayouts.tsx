/*
 * Draws a warning bar of fixed height with a refresh button. The button and the page's return to
 * view both lead to the same refreshData, and without that function neither does anything.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PageLifeEnums } from '../../shell/page/PageLifeComponent'
import { usePageStep } from '../../shell/usePageStep'
import refresh from '../../sources/icons/refresh.svg'
import warning from '../../sources/icons/warning.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

/** Stands beside content whose refresh has failed. Whenever the page shows again it refreshes by itself. */
export function DataErrorLayouts({ refreshData }: { refreshData?: () => void }) {
  // A step that carries `reloads` is left alone, so this bar adds no second load to it. Since the
  // hook lives in the bar, the automatic refresh ends as soon as the owner stops drawing the bar.
  usePageStep(PageLifeEnums.ON_LATER_SHOW, ({ reloads }) => !reloads && refreshData?.())
  return (
    <View testID="status-dataError" style={styles.bar}>
      <Image source={warning} style={styles.icon} />
      <Text style={styles.text}>获取数据有误，请刷新重试…</Text>
      <TouchableOpacity accessibilityLabel="刷新" hitSlop={getPt(17)} onPress={refreshData}>
        <Image source={refresh} style={styles.icon} />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(64),
    paddingLeft: getPt(30),
    paddingRight: getPt(32),
    backgroundColor: Colors.color_FFF7E5
  },
  icon: { width: getPt(30), height: getPt(30) },
  text: { flex: 1, marginLeft: getPt(10), fontSize: FontSizes.f24, color: Colors.color_D49C46 }
})
