import { type Ref, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import clearIcon from '../../sources/icons/clear.svg'
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import { device } from '../../toolkit/device'
import { TextInput, type TextInputRef } from '../../toolkit/TextInput'

interface CouponCodeInputProps {
  text: string
  placeholder?: string
  onChangeText: (text: string) => void
  onSubmit: () => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<TextInputRef>
}

export function CouponCodeInput({ text, placeholder, onChangeText, onSubmit, style, ref }: CouponCodeInputProps) {
  const [isFocus, setFocus] = useState(false)
  return (
    <View style={[styles.field, style]}>
      <TextInput
        ref={ref}
        value={text}
        placeholder={placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        clearButtonMode="while-editing"
        style={styles.input}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmit}
        onFocus={() => setFocus(true)}
        // A press on the cross takes the focus before it counts, so the cross stays while there is a text.
        onBlur={() => setFocus(text !== '')}
      />
      {device.os === 'android' && isFocus && text !== '' && (
        <TouchableOpacity accessibilityLabel="清除" hitSlop={getPt(20)} onPress={() => onChangeText('')}>
          <BaseImage source={clearIcon} size={getPt(32)} />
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
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0, fontSize: FontSizes.f30, color: Colors.text.titleGray }
})
