/*
 * Draws a text field whose value belongs to its owner: each change goes out through valueChange
 * and comes back as value. Phone digits are grouped just for display and turned back into bare
 * digits on the way out, while other accounts pass unchanged. The right end shows either the
 * warning sign or, once there is text, a button that clears the field.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import clearIcon from '../../sources/icons/clear.svg'
import warningIcon from '../../sources/icons/warning.svg'
import { Image, StyleSheet, TouchableOpacity, View } from '../../toolkit'
import { keepsFieldFocused, TextInput } from '../../toolkit/TextInput'
import { inGroups, phoneDigitsOf } from './rightRules'

interface RechargeInputProps {
  /** What has been typed. Of a phone number only the digits. */
  value: string
  /**
   * Gets the whole new value, which is an empty string after the clear button.
   */
  valueChange: (value: string) => void
  /** "phone" shows the digits in groups, and takes nothing else. */
  keys?: string
  /**
   * Serves as the accessibility label too.
   */
  placeholder?: string
  /** Not for a phone number, which would be cut before its blanks and dashes are gone. */
  maxLength?: number
  /**
   * The sign takes the place of the clear button, also when the field has text.
   */
  isErrorTip?: boolean
}

/** Takes the number or the account that is to be topped up. */
export function RechargeInput({
  value,
  valueChange,
  keys,
  placeholder,
  maxLength = 30,
  isErrorTip
}: RechargeInputProps) {
  const [isFocused, setFocused] = useState(false)
  // For a phone number, phoneDigitsOf gets the value before the change as well as the new text,
  // which may still hold the grouping of the display.
  const isPhone = keys === 'phone'
  return (
    <View style={styles.field}>
      <TextInput
        value={isPhone ? inGroups(value) : value}
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        maxLength={isPhone ? undefined : maxLength}
        keyboardType={isPhone ? 'numeric' : 'default'}
        autoCapitalize="none"
        style={styles.input}
        onChangeText={(text) => valueChange(isPhone ? phoneDigitsOf(text, value) : text)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
      {isErrorTip && <Image source={warningIcon} style={[styles.mark, styles.error]} />}
      {!isErrorTip && value !== '' && (
        <TouchableOpacity
          {...keepsFieldFocused}
          accessibilityLabel="清除"
          hitSlop={getPt(20)}
          onPress={() => valueChange('')}
        >
          <Image source={clearIcon} style={styles.mark} />
        </TouchableOpacity>
      )}
      <View style={[styles.underline, isFocused && styles.focused]} />
    </View>
  )
}

/**
 * The underline is positioned absolutely, so growing from a hairline to getPt(3) on focus doesn't
 * move the row.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: getPt(20), height: getPt(88) },
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0, fontSize: FontSizes.f36, color: Colors.text.titleGray },
  mark: { width: getPt(36), height: getPt(36) },
  error: { tintColor: Colors.priceRed },
  underline: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: Colors.lineBorder
  },
  focused: { height: getPt(3), backgroundColor: Colors.text.titleGray }
})
