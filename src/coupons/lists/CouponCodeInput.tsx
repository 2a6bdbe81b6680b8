/*
 * Shows a field for a coupon's code, with an optional button of its own and, on Android, one that
 * clears it. The owner holds the text: typing goes up through `onChangeText` and comes back as
 * `text`. The keyboard's submit key, the button and the ref all run the same `submit`, so the rule
 * about empty codes holds for each of them.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import clearIcon from '../../sources/icons/clear.svg'
import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import { device } from '../../toolkit/device'
import { keepsFieldFocused, TextInput, type TextInputRef } from '../../toolkit/TextInput'

export interface CouponCodeInputRef {
  focus(): void
  /** Leaves the field and hands its text to `onSubmit`. An empty field does nothing. */
  submit(): void
}

interface CouponCodeInputProps {
  /** The owner keeps it, so that it outlives a sheet that closes. */
  text: string
  /**
   * When false nothing is drawn, and `focus` through the ref does nothing, as there is no field to
   * reach.
   */
  show?: boolean
  placeholder?: string
  /** The field has a button of its own while it is in use. */
  needSubmitButton?: boolean
  onChangeText: (text: string) => void
  /**
   * Gets the text as typed, neither trimmed nor changed in case, and never an empty one.
   */
  onSubmit: (code: string) => void
  style?: StyleProp<ViewStyle>
  exchangeTextInputStyle?: StyleProp<TextStyle>
  ref?: Ref<CouponCodeInputRef>
}

export function CouponCodeInput(props: CouponCodeInputProps) {
  const { text, show = true, placeholder, needSubmitButton = true, onChangeText, onSubmit, ref } = props
  const field = useRef<TextInputRef>(null)
  // Means "in use" more than "focused": a blur with a text leaves it true, so the button can still
  // be pressed once the keyboard is gone.
  const [isFocus, setFocus] = useState(false)
  // Reads `text` from the latest render. The field is left first, so the keyboard is already on
  // its way out when the owner reacts to the code.
  const submit = () => {
    if (!text) return
    field.current?.blur()
    onSubmit(text)
  }
  // Has no dependency list on purpose: the handle is renewed at each render, and its `submit` sees
  // the current text. With an empty list it would keep the first text, usually an empty one, and
  // do nothing.
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus(), submit }))

  // Has to stay below the hooks, which React expects in the same order at each render.
  if (!show) return null
  return (
    <View style={[styles.field, props.style]}>
      <TextInput
        ref={field}
        value={text}
        placeholder={placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        style={[styles.input, props.exchangeTextInputStyle]}
        onChangeText={onChangeText}
        onSubmitEditing={submit}
        onFocus={() => setFocus(true)}
        // A field that is left with a text keeps its buttons.
        onBlur={() => setFocus(text !== '')}
      />
      {device.os === 'android' && isFocus && text !== '' && (
        <TouchableOpacity
          {...keepsFieldFocused}
          accessibilityLabel="清除"
          hitSlop={getPt(20)}
          onPress={() => onChangeText('')}
        >
          <BaseImage source={clearIcon} size={getPt(32)} />
        </TouchableOpacity>
      )}
      {needSubmitButton && isFocus && (
        <TouchableOpacity {...keepsFieldFocused} style={styles.button} onPress={submit}>
          <Text style={styles.caption}>兑换</Text>
        </TouchableOpacity>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(20),
    height: getPt(96),
    paddingHorizontal: getPt(28),
    borderRadius: getPt(12),
    backgroundColor: Colors.background
  },
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0, fontSize: FontSizes.f30, color: Colors.text.titleGray },
  button: { alignSelf: 'stretch', justifyContent: 'center' },
  caption: { fontSize: FontSizes.f30, color: Colors.brand }
})
