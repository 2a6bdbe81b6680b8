/*
 * Samples of the navigation bar, from plain titles to one whose loading state is switched by hand
 * and one whose colours are animated. The plain ones differ only in their props; the other two
 * hold a ref or an animated value that the buttons below them act on.
 */
import { useRef, useState } from 'react'
import { Colors } from '../../src/foundation/theme/Colors'
import { NavigationBar, type NavigationBarProps } from '../../src/kit/bars/NavigationBar'
import { Animated, Text } from '../../src/toolkit'
import type { Samples } from './Gallery'
import { Openers } from './Openers'

const longTitle = '十字对开门冰箱 550 升 一级能效 风冷无霜 家用大容量'

/**
 * Returns a component, not an element, since the gallery renders each entry as a component.
 */
const bar = (props: NavigationBarProps) => () => <NavigationBar {...props} />

function LoadingBar() {
  // Loading is switched by a method of the bar and not by a prop, hence the ref to the instance.
  const navigationBar = useRef<NavigationBar>(null)
  return (
    <>
      <NavigationBar ref={navigationBar} title="订单详情" />
      <Openers
        actions={{
          开始加载: () => navigationBar.current?.setLoading(true),
          结束加载: () => navigationBar.current?.setLoading(false)
        }}
      />
    </>
  )
}

function FollowingBar() {
  const [progress] = useState(() => new Animated.Value(0))
  // Maps the progress to a colour: 0 gives from, 1 gives to, and 0.5 the middle of both.
  const between = (from: string, to: string) => progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] })
  // Returns the handler for a button. The animation starts from the present value, so a press
  // halfway turns back from there.
  const turn = (toValue: number) => () => Animated.timing(progress, { toValue, duration: 800 }).start()
  return (
    <>
      <NavigationBar
        title="商品详情"
        noLine
        theme={between('#FFFFFF', '#2C2C2C')}
        style={{ backgroundColor: between(Colors.brand, '#FFFFFF') }}
      />
      <Openers actions={{ 向下滚动: turn(1), 回到顶部: turn(0) }} />
    </>
  )
}

export default {
  NavigationBar: bar({ title: '我的订单', rightButton: <Text>编辑</Text> }),
  'with a long title': bar({ title: longTitle }),
  'which counts what loads': LoadingBar,
  'whose colours follow the page': FollowingBar,
  dark: bar({ title: 'ZODA 会员', theme: 'dark', noLine: true }),
  'in a colour': bar({ title: '领券中心', theme: Colors.brand, style: { backgroundColor: '#fff' } }),
  'without a back button': bar({ title: '购物车', needLeftButton: false })
} satisfies Samples
