/** The building blocks of every screen, with the shop's defaults in them. Everything rarer stands in a file of its own. */
export {
  Easing,
  type GestureResponderEvent,
  type ImageStyle,
  type LayoutChangeEvent,
  PanResponder,
  type PanResponderGestureState,
  type StyleProp,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle
} from 'react-native'
export {
  Animated,
  type AnimatedColor,
  type AnimatedNumber,
  type AnimatedStyle,
  type AnimatedValue,
  isColor
} from './animated'
export { Image, type ImageProps, type ImageSource } from './Image'
export { ModalWindow, type ModalWindowProps } from './overlay'
export { type ScrollEvent, ScrollView, type ScrollViewProps, type ScrollViewRef } from './ScrollView'
export { StatusBar, statusBar } from './StatusBar'
export { StyleSheet } from './styleSheet'
export { Text } from './Text'
export { TouchableOpacity, type TouchableProps, TouchableWithoutFeedback } from './Touchable'
