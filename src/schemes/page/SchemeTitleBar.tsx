/*
 * Adapts the common navigation bar to a scheme's page: plain white above the content, or
 * transparent and floating over the banner, with an optional share button at the side.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { MenuNavigationBar } from '../../kit/bars/MenuNavigationBar'
import shareIcon from '../../sources/icons/share.svg'
import { Image, StyleSheet, TouchableOpacity } from '../../toolkit'

interface SchemeTitleBarProps {
  title: string
  loading: boolean
  /** It lies over the banner, with words of this colour. */
  overBanner?: 'black' | 'white'
  onBack: () => void
  /** Without it there is no button. */
  onShare?: () => void
}

/**
 * `overBanner` decides two things: either value makes the bar float, but only 'white' also picks
 * the dark theme and tints the share icon.
 */
export function SchemeTitleBar({ title, loading, overBanner, onBack, onShare }: SchemeTitleBarProps) {
  const isWhite = overBanner === 'white'
  const getView = () => (
    <TouchableOpacity accessibilityLabel="分享" hitSlop={getPt(16)} onPress={onShare}>
      <Image source={shareIcon} style={[styles.share, isWhite && styles.white]} />
    </TouchableOpacity>
  )
  // Without `onShare` the `&&` passes undefined as `buttonList`, so no dead button is drawn.
  return (
    <MenuNavigationBar
      title={title}
      loading={loading}
      noLine
      theme={isWhite ? 'dark' : 'light'}
      buttonList={onShare && [{ key: 'share', getView }]}
      style={overBanner ? styles.floating : styles.plain}
      onLeftPress={onBack}
    />
  )
}

/**
 * The floating bar is out of the flow and takes up no room, so the content begins at the top
 * beneath it; `zIndex` keeps it above that content.
 */
const styles = StyleSheet.create({
  plain: { backgroundColor: Colors.white },
  floating: { position: 'absolute', zIndex: 1, backgroundColor: 'transparent' },
  share: { width: getPt(56), height: getPt(56) },
  white: { tintColor: Colors.white }
})
