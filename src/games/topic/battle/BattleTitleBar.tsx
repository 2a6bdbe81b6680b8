/*
 * Draws the status bar and the navigation bar over a battle page and changes their look as the
 * page scrolls. One animated offset feeds both: immersiveFades derives the gradual styles from it,
 * while a listener keeps a boolean for the icons and status bar, which can only be light or dark.
 */
import { useEffect, useMemo, useState } from 'react'
import { NavBarStyles } from '../../../foundation/theme/NavBarStyles'
import { ImmersiveBackButton } from '../../../kit/bars/ImmersiveBackButton'
import { immersiveFades } from '../../../kit/bars/immersiveFades'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { type AnimatedValue, StatusBar, StyleSheet } from '../../../toolkit'
import { CARD_TOP } from './BattleHeader'

interface BattleTitleBarProps {
  title?: string
  loading?: boolean
  /** How far the page has scrolled. */
  offset: AnimatedValue
  /** False: it lies over a light skeleton or status view. */
  isOverPicture: boolean
}

const FADED_IN = CARD_TOP - NavBarStyles.General.TotalNavHeight

/** Clear over the battle's picture, and white when the card has come up to it. */
export function BattleTitleBar({ title, loading, offset, isOverPicture }: BattleTitleBarProps) {
  // Kept until the offset is replaced, so the re-render when isMostlyWhite flips doesn't build the
  // fades anew.
  const { backgroundColor, ...look } = useMemo(() => immersiveFades(offset, FADED_IN), [offset])
  const [isMostlyWhite, setIsMostlyWhite] = useState(false)
  useEffect(() => {
    // The switch comes halfway: with FADED_IN at 200, an offset of 99 keeps light icons and 100
    // turns them dark.
    const subscription = offset.addListener((value) => setIsMostlyWhite(value >= FADED_IN / 2))
    return () => subscription.remove()
  }, [offset])
  const isDark = isOverPicture && !isMostlyWhite
  return (
    <>
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <NavigationBar
        title={title}
        loading={loading}
        hasWideTitle={!loading}
        noLine
        theme={isOverPicture ? look.theme : 'light'}
        iconType={isDark ? 'white' : 'black'}
        leftButton={() => <ImmersiveBackButton {...look} />}
        style={[styles.over, { backgroundColor }]}
      />
    </>
  )
}

const styles = StyleSheet.create({ over: { position: 'absolute', top: 0, left: 0, zIndex: 1 } })
