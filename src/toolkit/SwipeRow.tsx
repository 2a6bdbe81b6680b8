import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { Animated, type AnimatedValue } from './animated'
import { followDrag } from './drag'
import { TouchableWithoutFeedback } from './Touchable'

interface SwipeRowProps {
  /** What a swipe to the left uncovers. */
  action: ReactNode
  actionWidth: number
  /** It can't be swiped, and closes if it is open. */
  disabled?: boolean
  /** A press on an open row closes it, unless something in it takes the press: so disable that while `isOpen`. */
  children: (isOpen: boolean) => ReactNode
}

const glide = (shift: AnimatedValue, toValue: number) =>
  Animated.timing(shift, { toValue, duration: 200, easing: Easing.out(Easing.ease) }).start()

/** A row that a finger or a mouse draws to the left. However short the swipe, it opens or closes all the way. */
export function SwipeRow({ action, actionWidth, disabled, children }: SwipeRowProps) {
  const box = useRef<View>(null)
  const [shift] = useState(() => new Animated.Value(0))
  const [isOpen, setOpen] = useState(false)
  const [showsAction, setShowsAction] = useState(false)
  if (disabled && isOpen) setOpen(false)
  const rest = isOpen ? -actionWidth : 0

  useEffect(() => {
    const subscription = shift.addListener((x) => setShowsAction(x < 0))
    return () => subscription.remove()
  }, [shift])

  useEffect(() => {
    if (shift.read() !== rest) glide(shift, rest)
  }, [shift, rest])

  useEffect(() => {
    if (disabled) return
    let distance = 0
    return followDrag(box.current as unknown as HTMLElement, isOpen ? 'right' : 'left', {
      accepts: () => true,
      onMove: (moved) => {
        distance = Math.min(moved, actionWidth)
        shift.setValue(isOpen ? rest + distance : rest - distance)
      },
      onEnd: (isReleased) => (isReleased && distance > 0 ? setOpen(!isOpen) : glide(shift, rest))
    })
  }, [shift, disabled, isOpen, rest, actionWidth])

  return (
    <View ref={box} style={styles.box}>
      <Animated.View style={{ transform: [{ translateX: shift }] }}>
        <TouchableWithoutFeedback throttleDisabled tabIndex={-1} onPress={() => setOpen(false)}>
          {children(isOpen)}
        </TouchableWithoutFeedback>
        {showsAction && <View style={[styles.action, { width: actionWidth }]}>{action}</View>}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  // A mouse would mark the row's texts, and the browser take a finger's swipe for its own way back.
  box: { overflow: 'hidden', userSelect: 'none', touchAction: 'pan-y' } as ViewStyle,
  action: { position: 'absolute', top: 0, bottom: 0, left: '100%' }
})
