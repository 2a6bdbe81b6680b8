import { type CSSProperties, type ReactNode, useLayoutEffect, useRef } from 'react'
import { COVERED, HOME, moveScreen, restScreen, useSwipeBack } from './swipeBack'
import { WindowLayer } from './windowLayer'

interface ScreenStackProps {
  /**
   * Bottom to top. Only the last one shows, and the one below it while they slide. One that was on top stays drawn while
   * it leaves.
   */
  screens: { key: string; content: ReactNode; isLeaving?: boolean }[]
  /** The last screen comes in over the one below, or leaves and uncovers it. */
  motion?: 'in' | 'out'
  /** There is one screen for ever. Its windows belong to the whole view, and may lie over the host's tab bar too. */
  isAlone?: boolean
  onSettled: () => void
  /** The top screen was dragged away from the left edge. Without it the edge is like any other place. */
  onSwipeBack?: () => void
}

const AWAY = 'translateX(100%)'

/** Screens that slide over each other as on a phone. The browser moves them by itself, however busy the shop is. */
export function ScreenStack({ screens, motion, isAlone, onSettled, onSwipeBack }: ScreenStackProps) {
  const place = useRef<HTMLDivElement>(null)
  const latest = useRef(onSettled)
  latest.current = onSettled
  const isDragged = useSwipeBack(place, motion || screens.length < 2 ? undefined : onSwipeBack)
  const top = screens.at(-1)?.key

  useLayoutEffect(() => {
    const drawn = [...(place.current?.children ?? [])] as HTMLElement[]
    if (!motion) {
      for (const screen of drawn) restScreen(screen)
      return
    }
    const above = drawn.at(-1)
    if (!above) return
    const comes = motion === 'in'
    for (const below of drawn.slice(-2, -1)) moveScreen(below, comes ? HOME : COVERED, comes ? COVERED : HOME)
    const slide = moveScreen(above, comes ? AWAY : HOME, comes ? HOME : AWAY)
    slide.onfinish = () => latest.current()
    return () => {
      slide.onfinish = null
    }
  }, [motion, top])

  const front = screens.findLast(({ isLeaving }) => !isLeaving)?.key
  const firstShown = screens.length - (motion || isDragged ? 2 : 1)
  return (
    <div style={styles.fill}>
      <div ref={place} style={styles.fill}>
        {screens.map(({ key, content, isLeaving }, index) => (
          <div key={key} style={index < firstShown ? styles.covered : styles.screen}>
            {isAlone ? (
              content
            ) : (
              <WindowLayer name={key} isCovered={key !== front} isLeaving={isLeaving}>
                {content}
              </WindowLayer>
            )}
          </div>
        ))}
      </div>
      {/* A second press on the same spot must not reach the screen that just came there. */}
      {motion && <div style={styles.fill} />}
    </div>
  )
}

const fill: CSSProperties = { position: 'absolute', inset: 0, overflow: 'hidden' }
// The place in the pile of its own keeps a screen's windows below the next screen.
const screen: CSSProperties = { ...fill, zIndex: 0, display: 'flex', flexDirection: 'column', backgroundColor: '#fff' }
const styles = {
  fill,
  screen,
  // Keeps scroll positions and sizes, and draws and lays out nothing.
  covered: { ...screen, visibility: 'hidden', contentVisibility: 'hidden' } satisfies CSSProperties
}
