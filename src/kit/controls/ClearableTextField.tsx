import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import clearIcon from '../../sources/icons/clear.svg'
import warningIcon from '../../sources/icons/warning.svg'
import { Image, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import { keepsFieldFocused, TextInput, type TextInputProps } from '../../toolkit/TextInput'

export interface ClearableTextFieldProps extends Omit<TextInputProps, 'value' | 'defaultValue' | 'onComposing'> {
  value: string
  /** Hears every change: typing, clearing, and what `filter` and `cleanOnLeave` take away. */
  onChangeText: (text: string) => void
  /** Applied to what is typed. Like `maxLength` it waits until an input method has finished its word. */
  filter?: (text: string) => string
  cleanOnLeave?: (text: string) => string
  /** Gets the text that the field was left with, for a check. */
  onLeave?: (text: string) => void
  /** An error mark stands in the place of the clear mark while that is away. It clears the field too. */
  editError?: boolean
  onClearText?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

/** Never through the middle of a character that takes two code units. */
const cut = (text: string, maxLength?: number) =>
  maxLength && text.length > maxLength ? text.slice(0, maxLength).replace(/[\uD800-\uDBFF]$/, '') : text

/** The text field of the shop's forms. While it has the focus and a text, a mark at its right end empties it. */
export function ClearableTextField(props: ClearableTextFieldProps) {
  const { filter, cleanOnLeave, onLeave, editError, onClearText, containerStyle, ...input } = props
  const { value, onChangeText, maxLength } = input
  const [isFocused, setFocused] = useState(false)
  const [isComposing, setComposing] = useState(false)
  const settled = (text: string) => cut(filter?.(text) ?? text, maxLength)
  const canClear = isFocused && value !== ''

  const followComposing = (isOn: boolean, text: string) => {
    setComposing(isOn)
    if (!isOn) onChangeText(settled(text))
  }
  const leave = () => {
    setFocused(false)
    const cleaned = cleanOnLeave?.(value) ?? value
    if (cleaned !== value) onChangeText(cleaned)
    onLeave?.(cleaned)
  }
  const clear = () => {
    setComposing(false)
    onChangeText('')
    onClearText?.()
  }

  return (
    <View style={[styles.field, containerStyle]}>
      <TextInput
        {...input}
        maxLength={isComposing ? undefined : maxLength}
        style={[styles.input, input.style]}
        onChangeText={(text) => onChangeText(isComposing ? text : settled(text))}
        onComposing={followComposing}
        onFocus={(event) => {
          setFocused(true)
          input.onFocus?.(event)
        }}
        onBlur={(event) => {
          leave()
          input.onBlur?.(event)
        }}
      />
      {(canClear || editError) && (
        <TouchableOpacity {...keepsFieldFocused} accessibilityLabel="清除" hitSlop={getPt(20)} onPress={clear}>
          <Image source={canClear ? clearIcon : warningIcon} style={[styles.mark, !canClear && styles.error]} />
        </TouchableOpacity>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: getPt(20) },
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0, color: Colors.text.titleGray },
  mark: { width: getPt(32), height: getPt(32) },
  error: { tintColor: Colors.priceRed }
})
