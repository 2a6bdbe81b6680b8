import { type ReactNode, useEffect, useRef } from 'react'
import { type GestureResponderEvent, Pressable, type StyleProp, type ViewStyle } from 'react-native'

export const pressType = { SINGLE_CLICK: 'single', DOUBLE_CLICK: 'double' } as const
export type PressType = (typeof pressType)[keyof typeof pressType]

/** Where the finger was, from the area's top left corner. */
export interface TapLocation {
  locationX: number
  locationY: number
}

interface DoubleTapAreaProps {
  btnPress: (type: PressType, location: TapLocation) => void
  /** How long a tap waits for a second one, in milliseconds. */
  bufferTime?: number
  style?: StyleProp<ViewStyle>
  /** Touchables inside keep their own presses. */
  children?: ReactNode
}

function locationOf({ currentTarget, nativeEvent }: GestureResponderEvent): TapLocation {
  const { clientX, clientY } = nativeEvent as unknown as MouseEvent
  const { left, top } = (currentTarget as unknown as HTMLElement).getBoundingClientRect()
  return { locationX: clientX - left, locationY: clientY - top }
}

/** Reports each gesture once, as a single or as a double tap. */
export function DoubleTapArea({ btnPress, bufferTime = 300, style, children }: DoubleTapAreaProps) {
  const latest = useRef(btnPress)
  latest.current = btnPress
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(waiting.current), [])

  const press = (event: GestureResponderEvent) => {
    const location = locationOf(event)
    const isSecond = waiting.current !== undefined
    clearTimeout(waiting.current)
    waiting.current = undefined
    if (isSecond) return latest.current(pressType.DOUBLE_CLICK, location)
    waiting.current = setTimeout(() => {
      waiting.current = undefined
      latest.current(pressType.SINGLE_CLICK, location)
    }, bufferTime)
  }
  return (
    <Pressable style={style} onPress={press}>
      {children}
    </Pressable>
  )
}
