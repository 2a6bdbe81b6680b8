import { type ChangeEvent, useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { unstable_createElement } from 'react-native-web'
import { Image, type ImageSource } from './Image'
import { toPoints } from './screen'

interface SliderProps {
  value: number
  maximumValue: number
  disabled?: boolean
  /** While it is drawn. */
  onValueChange?: (value: number) => void
  /** It was let go. */
  onSlidingComplete?: (value: number) => void
  minimumTrackTintColor: string
  maximumTrackTintColor: string
  thumbImage: ImageSource
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
}

const THUMB = toPoints(32)

/** From 0 to a greatest value. Under the finger it follows the finger alone, whatever its owner says meanwhile. */
export function Slider(props: SliderProps) {
  const { value, maximumValue, disabled, thumbImage, minimumTrackTintColor, maximumTrackTintColor } = props
  const [held, setHeld] = useState<number>()
  const input = useRef<HTMLInputElement>(null)
  const latest = useRef(props)
  latest.current = props
  const shown = held ?? value
  const share = maximumValue > 0 ? Math.min(1, Math.max(0, shown / maximumValue)) : 0

  useEffect(() => {
    // React has no event for the end of a slide: its own "change" comes with every step.
    const finish = () => {
      setHeld(undefined)
      latest.current.onSlidingComplete?.(Number(input.current?.value))
    }
    const element = input.current
    element?.addEventListener('change', finish)
    return () => element?.removeEventListener('change', finish)
  }, [])

  const control = unstable_createElement('input', {
    ref: input,
    type: 'range',
    min: 0,
    max: maximumValue,
    step: 'any',
    value: shown,
    disabled,
    'aria-label': props.accessibilityLabel,
    onChange: ({ target }: ChangeEvent<HTMLInputElement>) => {
      setHeld(Number(target.value))
      props.onValueChange?.(Number(target.value))
    },
    // A tap on it is no tap on what lies below.
    onClick: (event: MouseEvent) => event.stopPropagation(),
    style: styles.control
  })
  return (
    <View style={[styles.slider, props.style]}>
      <View style={[styles.track, { flexGrow: share, backgroundColor: minimumTrackTintColor }]} />
      <Image source={thumbImage} style={styles.thumb} />
      <View style={[styles.track, { flexGrow: 1 - share, backgroundColor: maximumTrackTintColor }]} />
      {control}
    </View>
  )
}

const styles = StyleSheet.create({
  slider: { flexDirection: 'row', alignItems: 'center', height: toPoints(64) },
  track: { flexBasis: 0, height: toPoints(4), borderRadius: toPoints(2) },
  thumb: { width: THUMB, height: THUMB },
  // The browser's own control takes the fingers and keys; only the drawing below it is seen.
  control: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', margin: 0, opacity: 0 } as ViewStyle
})
