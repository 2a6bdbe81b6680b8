/*
 * Gives an article page two title bars: a plain white one, and one laid over a head picture that
 * changes with scrolling. The second takes its look from an animated offset and keeps just one
 * piece of React state, whether the title is visible. Both leave the page by popping it from the
 * navigation.
 */
import { useEffect, useMemo, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { ImmersiveBackButton } from '../../kit/bars/ImmersiveBackButton'
import { ImmersiveIconButton } from '../../kit/bars/ImmersiveIconButton'
import { IMMERSIVE_TITLE_FROM, immersiveFades } from '../../kit/bars/immersiveFades'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { type AnimatedValue, StyleSheet } from '../../toolkit'

interface TitleBarProps {
  title?: string
  /** Without it there is no share button. */
  onShare?: () => void
}

const leave = () => NavigationHelper.pop()

export const PlainArticleBar = ({ title, onShare }: TitleBarProps) => (
  <NavigationBar
    title={title}
    hasWideTitle
    noLine
    onLeftPress={leave}
    rightButton={onShare && <ImmersiveIconButton onPress={onShare} />}
    style={styles.white}
  />
)

/** Lies over the head picture. `offset` is how far the web page says it has scrolled. */
export function ImmersiveArticleBar({ title, onShare, offset }: TitleBarProps & { offset: AnimatedValue }) {
  // The fades are derived again when another offset object comes in, not on each render. The
  // background goes to the bar itself, the rest of the look to its buttons.
  const { backgroundColor, ...look } = useMemo(() => immersiveFades(offset), [offset])
  // Reading the offset here gives the right title at once when the bar mounts over a page that is
  // already scrolled.
  const [showsTitle, setShowsTitle] = useState(offset.read() >= IMMERSIVE_TITLE_FROM)
  useEffect(() => {
    // Scrolling reports many values, but the state is a boolean, so React has new work just when
    // the threshold is crossed.
    const subscription = offset.addListener((value) => setShowsTitle(value >= IMMERSIVE_TITLE_FROM))
    return () => subscription.remove()
  }, [offset])
  return (
    <NavigationBar
      title={showsTitle ? title : ''}
      hasWideTitle
      noLine
      theme={look.theme}
      leftButton={() => <ImmersiveBackButton {...look} onLeftPress={leave} />}
      rightButton={<ImmersiveIconButton {...look} onPress={onShare} />}
      style={[styles.over, { backgroundColor }]}
    />
  )
}

const styles = StyleSheet.create({
  white: { backgroundColor: Colors.white },
  over: { position: 'absolute', top: 0, left: 0, zIndex: 1 }
})
