import { useState } from 'react'
import { ClearableTextField } from '../../kit/controls/ClearableTextField'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'
import type { TextInputProps } from '../../toolkit/TextInput'
import { formStyles } from './formStyles'
import { type RegType, regTypeConf, WithdrawalCheckUtil } from './WithdrawalCheckUtil'

interface FormTextInputProps extends Omit<TextInputProps, 'value' | 'defaultValue' | 'style'> {
  title: string
  showRequired?: boolean
  /** Stands before the text, like "¥". */
  symbol?: string
  /** The text. It is the owner's, so that what is shown is what the owner sends. */
  detail: string
  hasBorder?: boolean
  /** What is checked when the field is left. */
  regType?: RegType
  regTips?: string
  /** The balance, for the check of an amount. */
  maxValue?: number
  style?: StyleProp<ViewStyle>
}

/** A labelled field. A text that fails its check turns the label red, until it is mended or cleared. */
export function FormTextInput(props: FormTextInputProps) {
  const { title, showRequired, symbol, detail, hasBorder = true, regType, regTips, maxValue, style, ...input } = props
  const [isWrong, setWrong] = useState(false)

  const passes = (text: string) => {
    if (!regType || !text) return true
    return regType === regTypeConf.CHECKAMOUNT
      ? WithdrawalCheckUtil.checkAmount(text, maxValue)
      : WithdrawalCheckUtil.check(text, regType, regTips)
  }
  return (
    <View style={[formStyles.line, hasBorder && formStyles.hairline, style]}>
      <Text style={[formStyles.label, isWrong && formStyles.error]}>
        {showRequired && <Text style={formStyles.error}>*</Text>}
        {title}
      </Text>
      {symbol ? <Text style={formStyles.words}>{symbol}</Text> : null}
      {input.editable === false ? (
        <Text style={formStyles.words}>{detail}</Text>
      ) : (
        <ClearableTextField
          maxLength={100}
          {...input}
          accessibilityLabel={title}
          value={detail}
          editError={isWrong && detail !== ''}
          containerStyle={styles.field}
          onChangeText={(text) => input.onChangeText?.(text)}
          onLeave={(text) => setWrong(!passes(text))}
          onClearText={() => setWrong(false)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ field: { alignSelf: 'stretch' } })
