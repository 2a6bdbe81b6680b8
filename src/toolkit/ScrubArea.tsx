import { useEffect, useRef } from 'react'
import { View, type ViewProps, type ViewStyle } from 'react-native'

export interface ScrubAreaProps extends ViewProps {
  onScrubStart: () => void
  /** Where the finger is: 0 at the area's left edge or beyond, 1 at its right. */
  onScrub: (share: number) => void
  onScrubEnd: () => void
}

const ownFingers = { touchAction: 'none' } as ViewStyle

/** Takes a finger as soon as it comes down, and keeps it from all that could be dragged around it. */
export function ScrubArea({ onScrubStart, onScrub, onScrubEnd, style, ...rest }: ScrubAreaProps) {
  const view = useRef<View>(null)
  const latest = useRef({ onScrubStart, onScrub, onScrubEnd })
  latest.current = { onScrubStart, onScrub, onScrubEnd }

  useEffect(() => {
    const box = view.current as unknown as HTMLElement
    let finger: number | undefined
    const press = (event: PointerEvent) => {
      event.stopPropagation()
      if (finger !== undefined) return
      finger = event.pointerId
      box.setPointerCapture(finger)
      latest.current.onScrubStart()
    }
    const move = ({ pointerId, clientX }: PointerEvent) => {
      if (pointerId !== finger) return
      const { left, width } = box.getBoundingClientRect()
      latest.current.onScrub(Math.min(1, Math.max(0, (clientX - left) / width)))
    }
    const end = ({ pointerId }: PointerEvent) => {
      if (pointerId !== finger) return
      finger = undefined
      latest.current.onScrubEnd()
    }
    // Else the browser runs a fling of its own, unseen, and takes the next tap for the wish to stop it.
    const hold = (event: TouchEvent) => event.cancelable && event.preventDefault()
    const over = new AbortController()
    const { signal } = over
    box.addEventListener('pointerdown', press, { signal })
    box.addEventListener('pointermove', move, { signal })
    box.addEventListener('pointerup', end, { signal })
    box.addEventListener('pointercancel', end, { signal })
    box.addEventListener('touchmove', hold, { signal, passive: false })
    return () => over.abort()
  }, [])

  return <View {...rest} ref={view} style={[ownFingers, style]} />
}
