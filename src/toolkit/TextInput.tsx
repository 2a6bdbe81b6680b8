import type { Ref } from 'react'
import { type TextInputProps as PlatformProps, TextInput as PlatformTextInput, StyleSheet } from 'react-native'
import { device } from './device'
import { toPoints } from './screen'
import { fontStack } from './Text'

export interface TextInputRef {
  focus(): void
  blur(): void
  clear(): void
  isFocused(): boolean
}

export interface TextInputProps extends Omit<PlatformProps, 'ref'> {
  ref?: Ref<TextInputRef>
}

const styles = StyleSheet.create({
  base: {
    padding: 0,
    margin: 0,
    fontSize: toPoints(28),
    fontFamily: fontStack(device.os === 'android' ? 'PingFangRegular' : 'PingFangSC-Regular')
  },
  // The host draws the focus in the shop's own colours; the browser's frame would lie over it.
  focus: { outlineStyle: 'none' } as object
})

const keepClosed = { onContextMenu: (event: Event) => event.preventDefault() }

export function TextInput({ style, ref, contextMenuHidden, ...rest }: TextInputProps) {
  return (
    <PlatformTextInput
      placeholderTextColor="#B2B2B2"
      {...rest}
      {...(contextMenuHidden && keepClosed)}
      ref={ref as never}
      style={[styles.base, styles.focus, style]}
    />
  )
}
