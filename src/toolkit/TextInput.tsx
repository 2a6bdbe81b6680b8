import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { type TextInputProps as PlatformProps, TextInput as PlatformTextInput, StyleSheet } from 'react-native'
import { baseText, unscaled } from './Text'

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

/** Behind the characters that stand in `before`, in a text that was formatted since. */
function caretIn(text: string, before: string) {
  let caret = 0
  for (const character of before.split('')) {
    const next = text[caret] === ' ' && character !== ' ' ? caret + 1 : caret
    if (text[next] === character) caret = next + 1
  }
  return caret
}

/** The browser sends the caret to the end when the owner of a field shows another text than was typed. */
function keepCaret(field: HTMLInputElement, change: () => void) {
  const { value, selectionStart } = field
  change()
  // A field for e-mail addresses doesn't tell its caret.
  if (selectionStart === null || selectionStart === value.length) return
  // By then the owner's text is in the field.
  queueMicrotask(() => {
    if (field.value === value) return
    const caret = caretIn(field.value, value.slice(0, selectionStart))
    field.setSelectionRange(caret, caret)
  })
}

export function TextInput(props: TextInputProps) {
  const { style, ref, contextMenuHidden, blurOnSubmit, onChangeText, onComposing, ...rest } = props
  const field = useRef<HTMLInputElement & TextInputRef>(null)
  useImperativeHandle(ref, () => field.current as TextInputRef)
  useEffect(() => {
    const element = field.current
    if (!element || !onComposing) return
    const tell = ({ type }: Event) => keepCaret(element, () => onComposing(type === 'compositionstart', element.value))
    const types = ['compositionstart', 'compositionend']
    for (const type of types) element.addEventListener(type, tell)
    return () => {
      for (const type of types) element.removeEventListener(type, tell)
    }
  }, [onComposing])

  return (
    <PlatformTextInput
      placeholderTextColor="#B2B2B2"
      // The platform no longer reads `blurOnSubmit`, and a field of several lines would take the key for a line break.
      submitBehavior={blurOnSubmit ? 'blurAndSubmit' : undefined}
      {...rest}
      onChangeText={(text) => field.current && keepCaret(field.current, () => onChangeText?.(text))}
      {...(contextMenuHidden && keepClosed)}
      ref={field as never}
      style={unscaled(baseText, styles.focus, style)}
    />
  )
}
