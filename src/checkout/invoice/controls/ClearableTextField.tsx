/*
 * Wraps a text input that filters emojis out of typing and offers an icon to clear it. The owner
 * holds the text: typing and clearing both go out through onChangeText, and the new value comes
 * back as a prop. The input and the clear icon share one focus state, so the icon stays while the
 * focus passes between them.
 */
import { useEffect, useRef, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { StringUtil } from '../../../foundation/util/StringUtil'
import { BaseImage } from '../../../kit/images/BaseImage'
import clearIcon from '../../../sources/icons/clear.svg'
import errorIcon from '../../../sources/icons/warning.svg'
import { StyleSheet, TouchableOpacity, View } from '../../../toolkit'
import { TextInput, type TextInputProps, type TextInputRef } from '../../../toolkit/TextInput'

interface ClearableTextFieldProps extends Omit<TextInputProps, 'ref' | 'onFocus' | 'onBlur'> {
  value: string
  onChangeText: (text: string) => void
  inputRef?: (field: TextInputRef | null) => void
  onFocus?: () => void
  /**
   * The warning shows only while the field is empty, so it disappears with the first character
   * typed.
   */
  editError?: boolean
}

/** The common filter takes blanks away too, which belong to a name or an address. */
export const emojiFilter = (text: string) => text.split(' ').map(StringUtil.filterEmoji).join(' ')

/** A press on the clear icon takes the focus from the field first, and the icon has to outlast that. */
function useSharedFocus() {
  const [isFocused, setFocused] = useState(false)
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Without this a timer still pending at unmounting would set state on a field that has gone.
  useEffect(() => () => clearTimeout(leaving.current), [])
  const enter = () => {
    // Cancels the leave that the blur just before has scheduled, so moving from the input to the
    // icon never counts as leaving.
    clearTimeout(leaving.current)
    setFocused(true)
  }
  const leave = () => {
    // Even without a delay the timer runs after the current event is handled, which gives the
    // other element's focus event the chance to cancel it.
    leaving.current = setTimeout(() => setFocused(false))
  }
  return { isFocused, enter, leave }
}

/** One line of text without emojis. */
export function ClearableTextField({ onChangeText, inputRef, onFocus, editError, ...rest }: ClearableTextFieldProps) {
  const field = useRef<TextInputRef | null>(null)
  const { isFocused, enter, leave } = useSharedFocus()
  const onClear = () => {
    // The focus goes back first, because the empty text removes the icon, and the focus would be
    // lost with it.
    field.current?.focus()
    onChangeText('')
  }
  return (
    <View style={styles.box}>
      <TextInput
        {...rest}
        ref={(input) => {
          // This function is new at each drawing, so React calls the old one with null and the new
          // one with the input. An owner's inputRef has to cope with such repeated calls.
          field.current = input
          inputRef?.(input)
        }}
        style={styles.input}
        onChangeText={(text) => onChangeText(emojiFilter(text))}
        onFocus={() => {
          // The owner hears of each focus of the input, including the one that clearing causes,
          // but not of the icon's.
          onFocus?.()
          enter()
        }}
        onBlur={leave}
      />
      {editError && !rest.value && <BaseImage source={errorIcon} size={getPt(32)} style={styles.error} />}
      {isFocused && rest.value !== '' && (
        <TouchableOpacity
          accessibilityLabel="清除"
          tabIndex={-1}
          hitSlop={getPt(20)}
          onFocus={enter}
          onBlur={leave}
          onPress={onClear}
        >
          <BaseImage source={clearIcon} size={getPt(32)} />
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * The minimum width of 0 lets the input shrink in the row, so a narrow box still has room for the
 * icons.
 */
const styles = StyleSheet.create({
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: getPt(20) },
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0, color: Colors.text.titleGray },
  error: { tintColor: Colors.priceRed }
})
