/*
 * Draws a controlled text input with a search icon laid over its left end and, on demand, a clear
 * button over its right end. It holds no state: typed text goes out through onChangeText and shows
 * only once the owner passes it back as the value. The reference leads straight to the input, so
 * the owner can focus it.
 */
import type { Ref } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import clearIcon from '../../sources/icons/clear.svg'
import searchIcon from '../../sources/icons/search.svg'
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View } from '../../toolkit'
import { TextInput, type TextInputRef } from '../../toolkit/TextInput'
import { BaseImage } from '../images/BaseImage'

interface SearchFieldProps {
  value: string
  placeholder?: string
  /**
   * Fills the room its row leaves, instead of taking the fixed width.
   */
  isWide: boolean
  /**
   * Decided by the owner; an empty value alone doesn't hide the button here.
   */
  showClear: boolean
  onChangeText: (text: string) => void
  onSubmit: () => void
  onClear: () => void
  textInputStyle?: StyleProp<TextStyle>
  ref: Ref<TextInputRef>
}

/** The text field of a search bar, with its icons over it. */
export function SearchField(props: SearchFieldProps) {
  const { value, placeholder, isWide, showClear, onChangeText, onSubmit, onClear, textInputStyle, ref } = props
  return (
    <View style={isWide ? styles.wideBox : styles.box}>
      <TextInput
        ref={ref}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={Colors.text.tipsGrayLight}
        autoCorrect={false}
        contextMenuHidden
        inputMode="search"
        enterKeyHint="search"
        style={[styles.field, textInputStyle]}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmit}
      />
      <BaseImage source={searchIcon} style={styles.searchIcon} />
      {showClear && (
        <TouchableOpacity accessibilityLabel="清除" hitSlop={getPt(20)} style={styles.clear} onPress={onClear}>
          <BaseImage source={clearIcon} size={getPt(32)} />
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * The paddings keep text clear of the icons: the search icon ends at 20 + 28 = 48, before the 60
 * on the left, and the clear icon takes 20 + 32 = 52 of the 72 on the right. Their tops centre
 * them in the height of 64, as (64 - 28) / 2 = 18 and (64 - 32) / 2 = 16, so a new height needs
 * new tops. The search icon lets touches through to the input.
 */
const styles = StyleSheet.create({
  box: { width: getPt(598) },
  wideBox: { flex: 1 },
  field: {
    height: getPt(64),
    paddingLeft: getPt(60),
    paddingRight: getPt(72),
    borderRadius: getPt(10),
    fontSize: FontSizes.f26,
    backgroundColor: Colors.color_F6F6F5
  },
  searchIcon: {
    position: 'absolute',
    top: getPt(18),
    left: getPt(20),
    width: getPt(28),
    height: getPt(28),
    tintColor: Colors.text.tipsGrayLight,
    pointerEvents: 'none'
  },
  clear: { position: 'absolute', top: getPt(16), right: getPt(20) }
})
