import { Animated as Platform, type StyleProp, type ViewStyle } from 'react-native'
import { Image } from './Image'
import { Text } from './Text'

// The platform's animations call the global object by the name it has in Node when they are stopped.
Object.assign(globalThis, { global: globalThis })

type Driven<Config> = Omit<Config, 'useNativeDriver'>

/** Animated values. A browser has one driver, so callers never choose it. */
export const Animated = {
  Value: Platform.Value,
  View: Platform.View,
  Text: Platform.createAnimatedComponent(Text),
  Image: Platform.createAnimatedComponent(Image),
  timing: (value: Platform.Value | Platform.ValueXY, config: Driven<Platform.TimingAnimationConfig>) =>
    Platform.timing(value, { ...config, useNativeDriver: false }),
  spring: (value: Platform.Value | Platform.ValueXY, config: Driven<Platform.SpringAnimationConfig>) =>
    Platform.spring(value, { ...config, useNativeDriver: false }),
  sequence: Platform.sequence,
  parallel: Platform.parallel,
  delay: Platform.delay,
  loop: Platform.loop,
  add: Platform.add,
  subtract: Platform.subtract,
  multiply: Platform.multiply,
  createAnimatedComponent: Platform.createAnimatedComponent
}

export type AnimatedValue = Platform.Value
export type AnimatedNumber = Platform.Value | Platform.AnimatedInterpolation<number>
export type AnimatedColor = Platform.AnimatedInterpolation<string>
export type AnimatedStyle<Style> = Platform.WithAnimatedValue<StyleProp<Style>>

/** A turn without end, for a style sheet. The browser runs it by itself, and nothing waits for it to finish. */
export const endlessTurn = (milliseconds: number) =>
  ({
    animationKeyframes: { to: { transform: [{ rotate: '360deg' }] } },
    animationDuration: `${milliseconds}ms`,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite'
  }) as ViewStyle

/** For a style sheet: this part of the style changes gently, by itself. */
export const gentleChange = (property: keyof ViewStyle, milliseconds = 300) =>
  ({
    transitionProperty: property,
    transitionDuration: `${milliseconds}ms`,
    transitionTimingFunction: 'ease-in-out'
  }) as ViewStyle
