import { useEffect, useMemo, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { type AnimatedValue, type ScrollEvent, StatusBar, StyleSheet } from '../../toolkit'
import { NavigationBar, type NavigationBarProps } from './NavigationBar'

interface FadingTitleBarProps extends Pick<NavigationBarProps, 'title' | 'loading' | 'rightButton' | 'onLeftPress'> {
  /** How far the page has scrolled: see `followScroll`. */
  offset: AnimatedValue
  /** The title shows at the top of the page too. */
  keepsTitle?: boolean
  /** The title comes when the bar is half white, not with the first move. */
  isTitleLate?: boolean
}

const FADED_IN = getPt(72)

/** The `onScroll` of the page under the bar. */
export const followScroll =
  (offset: AnimatedValue) =>
  ({ nativeEvent }: ScrollEvent) =>
    offset.setValue(nativeEvent.contentOffset.y)

const stageAt = (offset: number) => (offset >= FADED_IN / 2 ? 'dark' : offset === 0 ? 'top' : 'light')

/** Lies over a coloured head, clear and with a white arrow, and turns white as the page scrolls. The status bar follows. */
export function FadingTitleBar({ offset, title, keepsTitle, isTitleLate, ...bar }: FadingTitleBarProps) {
  const [stage, setStage] = useState(() => stageAt(offset.read()))
  useEffect(() => {
    setStage(stageAt(offset.read()))
    const subscription = offset.addListener((value) => setStage(stageAt(value)))
    return () => subscription.remove()
  }, [offset])
  const { backgroundColor, tint } = useMemo(() => {
    const fade = (...outputRange: string[]) =>
      offset.interpolate({ inputRange: [0, FADED_IN], outputRange, extrapolate: 'clamp' })
    return { backgroundColor: fade('rgba(255, 255, 255, 0)', Colors.white), tint: fade(Colors.white, Colors.black) }
  }, [offset])
  const hasScrolled = isTitleLate ? stage === 'dark' : stage !== 'top'
  return (
    <>
      <StatusBar barStyle={stage === 'dark' ? 'dark-content' : 'light-content'} />
      <NavigationBar
        {...bar}
        title={keepsTitle || hasScrolled ? title : ''}
        theme={tint}
        iconType={stage === 'dark' ? 'black' : 'white'}
        noLine
        style={[styles.bar, { backgroundColor }]}
      />
    </>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, zIndex: 1 }
})
