import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { Theme } from '../../foundation/theme/Theme'
import refresh from '../../sources/icons/refresh.svg'
import warning from '../../sources/icons/warning.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

/** Stands above content whose refresh failed in part. */
export function DataErrorLayouts({ refreshData }: { refreshData?: () => void }) {
  return (
    <View style={styles.bar}>
      <Image source={warning} style={styles.icon} />
      <Text style={styles.text}>获取数据有误，请刷新重试…</Text>
      <TouchableOpacity accessibilityLabel="刷新" hitSlop={Theme.getUIPt(17)} onPress={refreshData}>
        <Image source={refresh} style={styles.icon} />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: Theme.getUIPt(64),
    paddingLeft: Theme.getUIPt(30),
    paddingRight: Theme.getUIPt(32),
    backgroundColor: Colors.color_FFF7E5
  },
  icon: { width: Theme.getUIPt(30), height: Theme.getUIPt(30) },
  text: { flex: 1, marginLeft: Theme.getUIPt(10), fontSize: FontSizes.f24, color: Colors.color_D49C46 }
})
