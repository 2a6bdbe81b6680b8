import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { type TextInputProps as PlatformProps, TextInput as PlatformTextInput, StyleSheet } from 'react-native'
import { baseText } from './Text'

export interface TextInputRef {
  focus(): void
  blur(): void
  clear(): void
  isFocused(): boolean
}

export interface TextInputProps extends Omit<PlatformProps, 'ref'> {
  ref?: Ref<TextInputRef>
  /** An input method has begun or finished a word. In between the field holds its spelling, which must stay as it is. */
  onComposing?: (isComposing: boolean, text: string) => void
}

const styles = StyleSheet.create({
  // The host draws the focus in the shop's own colours; the browser's frame would lie over it.
  focus: { outlineStyle: 'none' } as object
})

const keepClosed = { onContextMenu: (event: Event) => event.preventDefault() }

/** For a button that belongs to a field: a press on it leaves the focus, and so the keyboard, where they are. */
export const keepsFieldFocused: object = { onMouseDown: (event: Event) => event.preventDefault() }

export function TextInput({ style, ref, contextMenuHidden, onComposing, ...rest }: TextInputProps) {
  const field = useRef<HTMLInputElement & TextInputRef>(null)
  useImperativeHandle(ref, () => field.current as TextInputRef)
  useEffect(() => {
    const element = field.current
    if (!element || !onComposing) return
    const tell = ({ type }: Event) => onComposing(type === 'compositionstart', element.value)
    const types = ['compositionstart', 'compositionend']
    for (const type of types) element.addEventListener(type, tell)
    return () => {
      for (const type of types) element.removeEventListener(type, tell)
    }
  }, [onComposing])

  return (
    <PlatformTextInput
      placeholderTextColor="#B2B2B2"
      {...rest}
      {...(contextMenuHidden && keepClosed)}
      ref={field as never}
      style={[baseText, styles.focus, style]}
    />
  )
}
