/*
 * Draws the bar with the back and share buttons over the page's head. Its colours come from the
 * scroll offset, and a listener on the same offset decides whether the title is shown.
 */
import { useEffect, useMemo, useState } from 'react'
import { getPt } from '../../../../foundation/theme/Theme'
import { ImmersiveBackButton } from '../../../../kit/bars/ImmersiveBackButton'
import { ImmersiveIconButton } from '../../../../kit/bars/ImmersiveIconButton'
import { MenuNavigationBar } from '../../../../kit/bars/MenuNavigationBar'
import { fadesOf } from '../../../../product/sections/DetailsNavigationBar'
import { type AnimatedValue, StyleSheet } from '../../../../toolkit'

/**
 * Half of `getPt(375)`, rounded: if that call gives 375, the title appears from an offset of 188
 * on.
 */
const TITLE_FROM = Math.round(getPt(375) / 2)

interface SecKillTitleProps {
  /** How far the page has been scrolled. */
  scrollY: AnimatedValue
  /** Shown once the pictures are half gone. */
  title?: string
  loading?: boolean
  share: () => void
}

/** Lies clear over the head pictures, and turns white as they scroll away. */
export function SecKillTitle({ scrollY, title, loading, share }: SecKillTitleProps) {
  // Made once for each `scrollY`, not anew in each render.
  const { backgroundColor, ...look } = useMemo(() => fadesOf(scrollY), [scrollY])
  const [showsTitle, setShowsTitle] = useState(false)
  useEffect(() => {
    // Called at each step of scrolling, but React skips the redraw while the answer stays the
    // same.
    const subscription = scrollY.addListener((offset) => setShowsTitle(offset >= TITLE_FROM))
    // Without this the listener would outlive the bar and go on setting its state.
    return () => subscription.remove()
  }, [scrollY])
  return (
    <MenuNavigationBar
      noLine
      title={showsTitle ? title : ''}
      loading={loading}
      theme={look.theme}
      style={[styles.bar, { backgroundColor }]}
      leftButton={() => <ImmersiveBackButton {...look} />}
      buttonList={[{ key: 1, getView: () => <ImmersiveIconButton {...look} onPress={share} /> }]}
    />
  )
}

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, left: 0, zIndex: 2 } })
