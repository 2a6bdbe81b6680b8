import { useEffect, useRef } from 'react'
import { View, type ViewProps, type ViewStyle } from 'react-native'
import { listenToFingers } from './fingers'

interface ScrubAreaProps extends ViewProps {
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
    return listenToFingers(box, { press, move, end, holds: () => true })
  }, [])

  return <View {...rest} ref={view} style={[ownFingers, style]} />
}
