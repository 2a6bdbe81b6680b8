/*
 * Shows navigation bars with different numbers of actions, a bar that fades in over a picture, and
 * the page header with a picture or title bar. The fading sample has no real scrolling: two
 * buttons move one animated value between 0 and 1, and the title, background and button colours
 * all derive from it. The other samples are static and take their data from the constants at the
 * top.
 */
import { useState } from 'react'
import { ImmersiveBackButton } from '../../src/kit/bars/ImmersiveBackButton'
import { ImmersiveIconButton } from '../../src/kit/bars/ImmersiveIconButton'
import { MenuNavigationBar } from '../../src/kit/bars/MenuNavigationBar'
import { TopImagePageContainer } from '../../src/kit/bars/TopImagePageContainer'
import { pictures } from '../../src/settings'
import { Toast } from '../../src/shell/overlay/Toast'
import cart from '../../src/sources/icons/cart.svg'
import message from '../../src/sources/icons/message.svg'
import share from '../../src/sources/icons/share.svg'
import { Animated, Image, StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

/**
 * The first two entries make the sample with two actions and all three the one with more, so the
 * order counts. The last handler returns `true` and shows no toast.
 */
const actions = [
  { key: 'cart', icon: cart, desc: '购物车', onPress: () => Toast.show('购物车') },
  { key: 'share', icon: share, desc: '分享', onPress: () => Toast.show('分享') },
  { key: 'message', icon: message, desc: '消息', onPress: () => true }
]

const picture = '/services/pictures/drawing-cleaning.svg?width=750&height=500'

function OverPicture() {
  // The initializer runs once, so every render reuses the same `Animated.Value`. A fresh one per
  // render would cut the running animation off from what is on screen.
  const [progress] = useState(() => new Animated.Value(0))
  // The cast satisfies the type of `outputRange` when `Value` is a number; it changes nothing at
  // run time.
  const between = <Value extends string | number>(from: Value, to: Value) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] as string[] })
  // Shared by the back button and the share button, so both change together. At progress 0.5
  // `bgOpacity` is 0.2: the backing fades out as the bar behind it becomes opaque.
  const look = {
    theme: between('#FFFFFF', '#000000'),
    bgOpacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0.4, 0] })
  }
  // Returns the handler instead of starting at once, so `turn(1)` can be written directly as
  // `onPress`.
  const turn = (toValue: number) => () => Animated.timing(progress, { toValue, duration: 800 }).start()
  // The bar comes after the picture and is positioned absolutely at the top, so it lies over the
  // picture without pushing it down.
  return (
    <View>
      <Image source={picture} style={styles.picture} />
      <View style={styles.over}>
        <MenuNavigationBar
          titleView={<Animated.Text style={{ fontSize: 17, opacity: progress }}>商品详情</Animated.Text>}
          noLine
          style={{ backgroundColor: between('rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)') }}
          leftButton={<ImmersiveBackButton {...look} onLeftPress={() => Toast.show('onLeftPress')} />}
          buttonList={[{ key: 'share', getView: () => <ImmersiveIconButton {...look} /> }]}
        />
      </View>
      <View style={styles.row}>
        <TouchableOpacity onPress={turn(1)}>
          <Text>向下滚动</Text>
        </TouchableOpacity>
        <TouchableOpacity onPress={turn(0)}>
          <Text>回到顶部</Text>
        </TouchableOpacity>
      </View>
    </View>
  )
}

/**
 * `slice` copies, so the full list stays intact for the sample after it.
 */
export default {
  'MenuNavigationBar with two actions': () => <MenuNavigationBar title="购买方案" buttonList={actions.slice(0, 2)} />,
  'with more': () => <MenuNavigationBar title="内容专区" buttonList={actions} />,
  'Immersive buttons': OverPicture,
  TopImagePageContainer: () => (
    <TopImagePageContainer icon={pictures.loginGift} desc="等待付款">
      <Text style={styles.white}>剩余 00:29:58</Text>
    </TopImagePageContainer>
  ),
  'with a title bar': () => (
    <TopImagePageContainer
      needTitleBar
      titleBarProp={{ title: '支付结果', theme: 'dark', noLine: true }}
      desc="支付成功"
    />
  )
} satisfies Samples

/**
 * `over` sets no width or height, so the bar's own size decides how much of the picture it covers.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', height: 250 },
  over: { position: 'absolute', top: 0 },
  white: { color: '#fff' },
  row: { flexDirection: 'row', gap: 24, padding: 12 }
})
