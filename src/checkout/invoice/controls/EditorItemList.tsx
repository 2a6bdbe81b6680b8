/*
 * Draws a column of titled inputs from `list` and keeps no text of its own: each change goes out
 * through `onChange` with the item's key, and shows once the owner passes a new `value`. Two ref
 * arrays, indexed by position in the list, hold the inputs and their rows. Submitting a field uses
 * the first to focus the one below. Focusing a field uses the second to report where its row
 * stands, so that the owner can react to it.
 */
import { useRef } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { StringUtil } from '../../../foundation/util/StringUtil'
import { ClearableTextField } from '../../../kit/controls/ClearableTextField'
import { StyleSheet, Text, View } from '../../../toolkit'
import type { TextInputProps, TextInputRef } from '../../../toolkit/TextInput'

interface EditorItem<Key> extends Pick<TextInputProps, 'keyboardType' | 'maxLength' | 'returnKeyType'> {
  key: Key
  title: string
  hint: string
  value: string
  isRequire?: boolean
  /** It failed the last check. */
  error?: boolean
}

interface EditorItemListProps<Key> {
  list: EditorItem<Key>[]
  onChange: (key: Key, text: string) => void
  /** The return key is about to move the focus to the next field. */
  onMoveOn?: () => void
  /** Where the field that has got the focus stands in the window. */
  onFocusPageY?: (pageY: number, height: number) => void
}

/**
 * Takes the place of an item's own `maxLength` on the phone pad. 021-5550100 has 11 characters
 * with its hyphen and fits.
 */
const PHONE_LENGTH = 12

/** Titled text fields, one under the other. Their texts are the owner's. */
export function EditorItemList<Key extends string>({
  list,
  onChange,
  onMoveOn,
  onFocusPageY
}: EditorItemListProps<Key>) {
  // React sets an entry to null when its field goes. If the list shrinks from six fields to two,
  // slot 2 is null and `moveOn` stops there.
  const fields = useRef<(TextInputRef | null)[]>([])
  const lines = useRef<(View | null)[]>([])

  // On the last field there is no next one, so `onMoveOn` isn't called and the focus stays.
  // Otherwise the owner hears of the move before the focus changes.
  const moveOn = (index: number) => {
    const next = fields.current[index + 1]
    if (!next) return
    onMoveOn?.()
    next.focus()
  }
  // Measures the whole row, title included, and not just the input.
  const measure = (index: number) =>
    lines.current[index]?.measureInWindow((_left, top, _width, height) => onFocusPageY?.(top, height))

  return list.map(({ key, title, hint, value, isRequire, error, keyboardType, maxLength, returnKeyType }, index) => (
    <View
      key={key}
      ref={(line) => {
        lines.current[index] = line
      }}
      style={styles.line}
    >
      <Text style={[styles.title, error && styles.red]}>
        {isRequire && <Text style={styles.red}>*</Text>}
        {title}
      </Text>
      <ClearableTextField
        {...{ value, keyboardType }}
        accessibilityLabel={title}
        placeholder={hint}
        maxLength={keyboardType === 'phone-pad' ? PHONE_LENGTH : maxLength}
        returnKeyType={returnKeyType ?? 'next'}
        editError={error && !value}
        filter={StringUtil.removeEmoji}
        containerStyle={styles.field}
        ref={(field) => {
          fields.current[index] = field
        }}
        onChangeText={(text) => onChange(key, text)}
        onFocus={() => measure(index)}
        onSubmitEditing={() => moveOn(index)}
      />
    </View>
  ))
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(100),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.color_EEEEEE
  },
  title: { minWidth: getPt(186), marginRight: getPt(24), fontSize: getPt(28), color: Colors.text.titleGray },
  field: { alignSelf: 'stretch' },
  red: { color: Colors.priceRed }
})
