/*
 * Draws the bar that floats over the head pictures and recolours it as the page scrolls. One
 * animated offset drives everything: fadesOf derives three values from it, the background goes to
 * the bar itself, and the other two are spread into the back, share and more buttons so that all
 * change together. The menu entries either call the native side or open a scene, and only the home
 * entry reports a click here.
 */
import { useMemo } from 'react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { getPt } from '../../foundation/theme/Theme'
import { ImmersiveBackButton } from '../../kit/bars/ImmersiveBackButton'
import { ImmersiveButton, type ImmersiveLook } from '../../kit/bars/ImmersiveButton'
import { ImmersiveIconButton } from '../../kit/bars/ImmersiveIconButton'
import { MenuNavigationBar } from '../../kit/bars/MenuNavigationBar'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import homeIcon from '../../sources/icons/home.svg'
import messageIcon from '../../sources/icons/message.svg'
import moreIcon from '../../sources/icons/more.svg'
import searchIcon from '../../sources/icons/search.svg'
import type { AnimatedValue } from '../../toolkit'
import { StyleSheet, View } from '../../toolkit'
import { type ProductIds, reportedIds } from '../components/productIds'

interface DetailsNavigationBarProps extends ProductIds {
  /** How far the page has been scrolled. */
  animated: AnimatedValue
  titleBarTitle?: string
  onShareButton?: () => void
}

/** How a bar over the head pictures looks at each offset of the page. */
export function fadesOf(offset: AnimatedValue) {
  // All three fades share this range, and clamping holds the end values outside it. At offset 0
  // the bar is clear with white icons and a button opacity of 0.4; at getPt(187.5) that opacity is
  // 0.2; from getPt(375) on it is 0, on a white bar with black icons.
  const way = { inputRange: [0, getPt(375)], extrapolate: 'clamp' as const }
  return {
    backgroundColor: offset.interpolate({ ...way, outputRange: ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)'] }),
    theme: offset.interpolate({ ...way, outputRange: ['rgba(255, 255, 255, 1)', 'rgba(0, 0, 0, 1)'] }),
    bgOpacity: offset.interpolate({ ...way, outputRange: [0.4, 0] })
  }
}

/**
 * Takes the press handler out of the props, so that just the look is spread into the button. The
 * wrapper tolerates a missing handler and passes it no arguments.
 */
function DetailsMoreButton({ onPress, ...look }: ImmersiveLook & { onPress?: () => void }) {
  return (
    <View style={styles.more}>
      <ImmersiveButton {...look} icon={moreIcon} accessibilityLabel="更多" onPress={() => onPress?.()} />
    </View>
  )
}

/** Lies clear over the head pictures, and turns white as they scroll away. */
export function DetailsNavigationBar({ animated, titleBarTitle, onShareButton, ...ids }: DetailsNavigationBarProps) {
  // Builds the interpolations again only when the animated value itself is replaced, not at each
  // render. Taking backgroundColor out leaves in look just what the buttons accept.
  const { backgroundColor, ...look } = useMemo(() => fadesOf(animated), [animated])
  const goHome = () => {
    reportClick(categoryConf.DETAIL_TO_INDEX, reportedIds(ids))
    NativeInterface.backToShopHome()
  }
  return (
    <MenuNavigationBar
      noLine
      title={titleBarTitle}
      theme={look.theme}
      style={[styles.bar, { backgroundColor }]}
      leftButton={() => <ImmersiveBackButton {...look} />}
      buttonList={[
        { key: 1, getView: () => <ImmersiveIconButton {...look} onPress={onShareButton} /> },
        { key: 2, desc: '消息', icon: messageIcon, onPress: () => NativeInterface.goToMessageCenter() },
        { key: 3, desc: '首页', icon: homeIcon, onPress: goHome },
        { key: 4, desc: '搜索', icon: searchIcon, onPress: () => NavigationHelper.open('SearchHomePage') }
      ]}
      renderNewMoreRightItem={({ onPress }) => <DetailsMoreButton {...look} onPress={onPress} />}
    />
  )
}

/**
 * Absolute placement takes the bar out of the layout, so the page content can begin underneath it.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, zIndex: 1 },
  more: { marginLeft: getPt(24) }
})
