import { type ComponentType, useLayoutEffect, useReducer } from 'react'
import {
  Easing,
  type ImageStyle,
  processColor,
  type StyleProp,
  type TextProps,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle
} from 'react-native'
import { EventChannel } from './events'
import { Image, type ImageProps } from './Image'
import { Text } from './Text'

interface Range<Output> {
  /** Ascending, as many as there are outputs. */
  inputRange: number[]
  /** Numbers, or colours. */
  outputRange: Output[]
  /** What lies beyond the range counts as its end. Else the range goes on in the same direction. */
  extrapolate?: 'clamp'
}

/** Editors type colours by hand. */
export const isColor = (text: string) => typeof processColor(text) === 'number'

/** Red, green, blue and opacity. */
function channelsOf(color: string) {
  const bits = processColor(color)
  if (typeof bits !== 'number') throw new Error(`"${color}" is no colour`)
  return [(bits >> 16) & 255, (bits >> 8) & 255, bits & 255, (bits >>> 24) / 255]
}

function mixer({ inputRange, outputRange, extrapolate }: Range<number | string>) {
  const stops = outputRange.map((output) => (typeof output === 'string' ? channelsOf(output) : [output]))
  const last = inputRange.length - 1
  return (value: number) => {
    const next = inputRange.findIndex((input, place) => place === last || (place > 0 && value <= input))
    const [from = 0, to = 0] = inputRange.slice(next - 1)
    const [start = [], end = []] = stops.slice(next - 1)
    const way = (value - from) / (to - from) || 0
    const share = extrapolate === 'clamp' ? Math.min(Math.max(way, 0), 1) : way
    const [first = 0, ...others] = start.map((channel, place) => channel + ((end[place] ?? 0) - channel) * share)
    if (!others.length) return first
    const [green = 0, blue = 0, opacity = 1] = others
    return `rgba(${Math.round(first)}, ${Math.round(green)}, ${Math.round(blue)}, ${opacity})`
  }
}

/** Stands in a style for a value that changes often: only the view with that style is then drawn again. */
class AnimatedNode<Output> {
  constructor(
    readonly changes: EventChannel,
    readonly read: () => Output
  ) {}

  /** Throws where a text is no colour. */
  interpolate<To extends number | string>(this: AnimatedNode<number>, range: Range<To>) {
    const mix = mixer(range)
    return new AnimatedNode(this.changes, () => mix(this.read()) as To extends string ? string : number)
  }
}

interface Timing {
  toValue: number
  /** Milliseconds. */
  duration?: number
  easing?: (time: number) => number
}

class Value extends AnimatedNode<number> {
  private stop?: () => void

  constructor(private current: number) {
    super(new EventChannel(), () => this.current)
  }

  addListener(listener: (value: number) => void) {
    return this.changes.addListener('change', listener)
  }

  /** Ends an animation that runs. */
  setValue(value: number) {
    this.stop?.()
    this.change(value)
  }

  glide({ toValue, duration = 500, easing = Easing.inOut(Easing.ease) }: Timing) {
    this.stop?.()
    const from = this.current
    let start: number | undefined
    const move = (now: number) => {
      start ??= now
      const time = Math.min((now - start) / duration, 1)
      if (time < 1) frame = requestAnimationFrame(move)
      this.change(from + (toValue - from) * easing(time))
    }
    let frame = requestAnimationFrame(move)
    this.stop = () => cancelAnimationFrame(frame)
  }

  private change(value: number) {
    this.current = value
    this.changes.emit('change', value)
  }
}

/** Puts the present values into a style. What holds none stays the same object: the platform knows it by that. */
function present(style: unknown, channels: Set<EventChannel>): unknown {
  if (style instanceof AnimatedNode) {
    channels.add(style.changes)
    return style.read()
  }
  if (typeof style !== 'object' || style === null) return style
  const parts = Object.entries(style).map(([name, part]) => [name, part, present(part, channels)] as const)
  if (parts.every(([_name, before, now]) => now === before)) return style
  return Array.isArray(style)
    ? parts.map(([, , now]) => now)
    : Object.fromEntries(parts.map(([name, , now]) => [name, now]))
}

type Animatable<Part> = Part extends object
  ? { [Key in keyof Part]: Animatable<Part[Key]> }
  : Part | AnimatedNode<Part extends string ? string : Part>

export type AnimatedStyle<Style> = StyleProp<{ [Key in keyof Style]: Animatable<Style[Key]> }>

function animated<Props, Style>(Component: ComponentType<Props>) {
  return function Animated({ style, ...props }: Omit<Props, 'style'> & { style?: AnimatedStyle<Style> }) {
    const [, redraw] = useReducer((count: number) => count + 1, 0)
    const channels = new Set<EventChannel>()
    const now = present(style, channels)
    useLayoutEffect(() => {
      const subscriptions = [...channels].map((channel) => channel.addListener('change', redraw))
      return () => {
        for (const subscription of subscriptions) subscription.remove()
      }
    })
    return <Component {...(props as Props & object)} style={now} />
  }
}

/** Values that change while nothing else does: with a finger, or with time. */
export const Animated = {
  Value,
  View: animated<ViewProps, ViewStyle>(View),
  Text: animated<TextProps, TextStyle>(Text),
  Image: animated<ImageProps, ImageStyle>(Image),
  timing: (value: Value, timing: Timing) => ({ start: () => value.glide(timing) })
}

export type AnimatedValue = Value
export type AnimatedNumber = AnimatedNode<number>
export type AnimatedColor = AnimatedNode<string>
/** A turn without end, for a style sheet. The browser runs it by itself, and nothing waits for it to finish. */
export const endlessTurn = (milliseconds: number) =>
  ({
    animationKeyframes: { to: { transform: [{ rotate: '360deg' }] } },
    animationDuration: `${milliseconds}ms`,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite'
  }) as ViewStyle

/** For a style sheet: this part of the style changes gently, by itself. */
export const gentleChange = (property: keyof ViewStyle, milliseconds = 300, curve = 'ease-in-out') =>
  ({
    transitionProperty: property,
    transitionDuration: `${milliseconds}ms`,
    transitionTimingFunction: curve
  }) as ViewStyle
