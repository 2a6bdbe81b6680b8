import { useEffect, useRef } from 'react'
import { View, type ViewProps } from 'react-native'
import { type DragHandlers, followDrag } from './drag'

interface DragAreaProps extends ViewProps {
  direction: Parameters<typeof followDrag>[1]
  handlers: DragHandlers
}

/** A view that reports fingers which draw it in one direction. A drag is no press, also for what lies around it. */
export function DragArea({ direction, handlers, ...rest }: DragAreaProps) {
  const view = useRef<View>(null)
  const latest = useRef(handlers)
  latest.current = handlers

  useEffect(() => {
    const box = view.current as unknown as HTMLElement
    let hasDragged = false
    // A mouse clicks where it is let go, however far it has come.
    const swallow = (click: MouseEvent) => hasDragged && click.stopPropagation()
    box.addEventListener('click', swallow, true)
    const stop = followDrag(box, direction, {
      accepts(press) {
        hasDragged = false
        return latest.current.accepts(press)
      },
      onMove(distance) {
        hasDragged = true
        latest.current.onMove(distance)
      },
      onEnd: (...end) => latest.current.onEnd(...end)
    })
    return () => {
      stop()
      box.removeEventListener('click', swallow, true)
    }
  }, [direction])

  return <View {...rest} ref={view} />
}
