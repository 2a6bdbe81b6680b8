import { useRef } from 'react'
import { NavigationBar, type NavigationBarProps } from '../../src/kit/bars/NavigationBar'
import { StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

const longTitle = '十字对开门冰箱 550 升 一级能效 风冷无霜 家用大容量'

const bar = (props: NavigationBarProps) => () => <NavigationBar {...props} />

function LoadingBar() {
  const navigationBar = useRef<NavigationBar>(null)
  return (
    <>
      <NavigationBar ref={navigationBar} title="订单详情" />
      <View style={styles.row}>
        <TouchableOpacity style={styles.button} onPress={() => navigationBar.current?.setLoading(true)}>
          <Text>开始加载</Text>
        </TouchableOpacity>
        <TouchableOpacity style={styles.button} onPress={() => navigationBar.current?.setLoading(false)}>
          <Text>结束加载</Text>
        </TouchableOpacity>
      </View>
    </>
  )
}

export default {
  NavigationBar: bar({ title: '我的订单', rightButton: <Text>编辑</Text> }),
  'with a long title': bar({ title: longTitle }),
  'which counts what loads': LoadingBar,
  dark: bar({ title: 'ZODA 会员', theme: 'dark', noLine: true }),
  'in a colour': bar({ title: '领券中心', theme: '#28BECA', style: { backgroundColor: '#fff' } }),
  'without a back button': bar({ title: '购物车', needLeftButton: false })
} satisfies Samples

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, padding: 12 },
  button: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 4, backgroundColor: '#fff' }
})
