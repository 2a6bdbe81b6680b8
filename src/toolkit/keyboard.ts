/*
 * Infers the soft keyboard from how much shorter the visual viewport is than the window, and tells
 * listeners through one channel; without a visual viewport nothing is emitted.
 */
import { EventChannel } from './events'

/** The part of the screen that the soft keyboard covers. */
export interface KeyboardFrame {
  height: number
  screenY: number
}

const channel = new EventChannel()
const MIN_HEIGHT = 100
let shown = false

function follow(viewport: VisualViewport) {
  viewport.addEventListener('resize', () => {
    const height = window.innerHeight - viewport.height
    // In a window 800 high, a viewport of 500 leaves 300 and counts as shown; one of 720 leaves 80
    // and doesn't.
    const shows = height > MIN_HEIGHT
    // Repeats on every resize while shown, so listeners also hear a changed height; hiding is told
    // once.
    if (shows) channel.emit('keyboardDidShow', { height, screenY: viewport.height } satisfies KeyboardFrame)
    else if (shown) channel.emit('keyboardDidHide', { height: 0, screenY: window.innerHeight })
    shown = shows
  })
}

if (window.visualViewport) follow(window.visualViewport)

export const keyboard = {
  onShow: (listener: (frame: KeyboardFrame) => void) => channel.addListener('keyboardDidShow', listener),
  onHide: (listener: (frame: KeyboardFrame) => void) => channel.addListener('keyboardDidHide', listener),
  dismiss: () => (document.activeElement as HTMLElement | null)?.blur()
}
