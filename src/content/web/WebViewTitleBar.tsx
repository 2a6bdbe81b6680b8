/*
 * Draws the bar above a web page: its title, an optional back and cross pair on the left and an
 * optional share button on the right. Back first asks onWebViewBackPress and leaves the screen
 * only when that answers false, while the cross leaves without asking. The theme tints the icons
 * and also picks the background where none is given.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { goBack } from '../../kit/bars/goBack'
import { barColor, NavigationBar } from '../../kit/bars/NavigationBar'
import backIcon from '../../sources/icons/back.svg'
import closeIcon from '../../sources/icons/close.svg'
import shareIcon from '../../sources/icons/share.svg'
import { Animated, StyleSheet, TouchableOpacity, View } from '../../toolkit'

interface WebViewTitleBarProps {
  title: string
  /** "dark", "light", or the colour of title and icons. */
  theme?: string
  backgroundColor?: string
  /** Back then steps through the web page's history, and a cross beside it leaves. */
  needCloseButton: boolean
  /** Answers false where there is no web page to go back in. */
  onWebViewBackPress: () => boolean
  /** Without it there is no share button. */
  onSharePress?: () => void
}

const REACH = getPt(50)
/**
 * Back and cross stand closer together than REACH, so their touch areas grow only up and down;
 * grown sideways they would overlap. The share button has no such neighbour and grows on all
 * sides.
 */
const aboveAndBelow = { top: REACH, bottom: REACH }

export function WebViewTitleBar(props: WebViewTitleBarProps) {
  const { title, theme = 'light', backgroundColor, needCloseButton, onWebViewBackPress, onSharePress } = props
  const icon = (source: string, side: number) => (
    <Animated.Image source={source} style={{ width: getPt(side), height: getPt(side), tintColor: barColor(theme) }} />
  )
  const back = () => {
    if (onWebViewBackPress()) return
    hideGlobalLoading(true)
    goBack()
  }
  const renderPair = () => (
    <View style={styles.pair}>
      <TouchableOpacity accessibilityLabel="返回" hitSlop={aboveAndBelow} onPress={back}>
        {icon(backIcon, 48)}
      </TouchableOpacity>
      <TouchableOpacity accessibilityLabel="关闭" hitSlop={aboveAndBelow} onPress={goBack}>
        {icon(closeIcon, 48)}
      </TouchableOpacity>
    </View>
  )
  const shareButton = onSharePress && (
    <TouchableOpacity accessibilityLabel="分享" hitSlop={REACH} onPress={onSharePress}>
      {icon(shareIcon, 56)}
    </TouchableOpacity>
  )
  // A given backgroundColor wins. Otherwise "dark" gives black, and any other theme, a custom
  // colour included, gives grayBg.
  return (
    <NavigationBar
      {...{ title, theme }}
      noLine
      leftButton={needCloseButton ? renderPair : undefined}
      rightButton={shareButton}
      style={{ backgroundColor: backgroundColor ?? (theme === 'dark' ? Colors.black : Colors.grayBg) }}
    />
  )
}

const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: getPt(24) } })
