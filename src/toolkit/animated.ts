import { type Animated as Platform, type StyleProp, View, type ViewStyle } from 'react-native'
import implementation from 'react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation.js'
import { Image } from './Image'
import { Text } from './Text'

// The platform's animations call the global object by the name it has in Node when they are stopped.
Object.assign(globalThis, { global: globalThis })

// The platform's own front to its animations brings all its lists along, which the shop doesn't use.
const platform = implementation as unknown as typeof Platform

type Driven<Config> = Omit<Config, 'useNativeDriver'>

/** Animated values. A browser has one driver, so callers never choose it. */
export const Animated = {
  Value: platform.Value,
  View: platform.createAnimatedComponent(View),
  Text: platform.createAnimatedComponent(Text),
  Image: platform.createAnimatedComponent(Image),
  timing: (value: Platform.Value | Platform.ValueXY, config: Driven<Platform.TimingAnimationConfig>) =>
    platform.timing(value, { ...config, useNativeDriver: false }),
  spring: (value: Platform.Value | Platform.ValueXY, config: Driven<Platform.SpringAnimationConfig>) =>
    platform.spring(value, { ...config, useNativeDriver: false }),
  sequence: platform.sequence,
  parallel: platform.parallel,
  delay: platform.delay,
  loop: platform.loop,
  add: platform.add,
  subtract: platform.subtract,
  multiply: platform.multiply,
  createAnimatedComponent: platform.createAnimatedComponent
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
