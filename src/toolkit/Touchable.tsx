import { useRef } from 'react'
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  type TouchableOpacityProps,
  View,
  type ViewStyle
} from 'react-native'
import { throttle } from './throttle'
import { showToast } from './toast'

export interface TouchableProps extends TouchableOpacityProps {
  /** Takes every touch, however fast they follow each other. */
  throttleDisabled?: boolean
  /** -1: the tab key passes it by. */
  tabIndex?: 0 | -1
}

const PRESS_PAUSE = 400

/** Decides per touch, not per event: a press that came too soon has no press-in, no long press and no press. */
function usePressThrottle({ throttleDisabled, onPressIn, onPress, onLongPress }: TouchableProps) {
  const take = useRef<(() => boolean | undefined) | undefined>(undefined)
  const taken = useRef<boolean | undefined>(undefined)
  if (throttleDisabled) return { onPressIn, onPress, onLongPress }

  const decide = () => {
    take.current ??= throttle(PRESS_PAUSE, () => true, { ban: true, banCallBack: (text) => showToast(text) })
    taken.current = take.current() ?? false
    return taken.current
  }
  return {
    onPressIn(event: GestureResponderEvent) {
      if (decide()) onPressIn?.(event)
    },
    onLongPress:
      onLongPress &&
      ((event: GestureResponderEvent) => {
        if (taken.current) onLongPress(event)
      }),
    onPress(event: GestureResponderEvent) {
      // A screen reader presses without touching first.
      const allowed = taken.current ?? decide()
      taken.current = undefined
      if (allowed) onPress?.(event)
    }
  }
}

/** Browsers know no touch margins: a clear sheet behind the content takes the touches around it. */
function TouchMargin({ hitSlop }: Pick<TouchableProps, 'hitSlop'>) {
  const sides = typeof hitSlop === 'number' ? { top: hitSlop, left: hitSlop, bottom: hitSlop, right: hitSlop } : hitSlop
  const outwards = (side = 0) => -side
  return (
    <View
      style={{
        position: 'absolute',
        top: outwards(sides?.top),
        left: outwards(sides?.left),
        bottom: outwards(sides?.bottom),
        right: outwards(sides?.right)
      }}
    />
  )
}

/** The shop's touchable: no dimming unless `activeOpacity` asks for it, and one press in 400 ms. */
export function TouchableOpacity({
  activeOpacity = 1,
  style,
  throttleDisabled,
  hitSlop,
  children,
  ...rest
}: TouchableProps) {
  const press = usePressThrottle({ throttleDisabled, ...rest })
  const dimmed = (pressed: boolean): StyleProp<ViewStyle> => [
    style as StyleProp<ViewStyle>,
    pressed && activeOpacity < 1 && { opacity: activeOpacity }
  ]
  return (
    <Pressable {...rest} {...press} style={activeOpacity < 1 ? ({ pressed }) => dimmed(pressed) : (style as ViewStyle)}>
      {hitSlop && !rest.disabled ? <TouchMargin hitSlop={hitSlop} /> : null}
      {children}
    </Pressable>
  )
}

export function TouchableWithoutFeedback(props: Omit<TouchableProps, 'activeOpacity'>) {
  return <TouchableOpacity {...props} activeOpacity={1} />
}
