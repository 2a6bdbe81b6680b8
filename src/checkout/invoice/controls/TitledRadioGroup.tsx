/*
 * Draws a title over a row of choices of which at most one is marked, either as ring icons with
 * words or as framed words. The group holds no state: a press reports index and value to the
 * owner, and the mark follows `selectedIndex` on the next drawing. The roles and `aria-checked`
 * tell assistive technology the same as the icons do.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import tick from '../../../sources/icons/selected.svg'
import ring from '../../../sources/icons/unselected.svg'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'

/**
 * `desc` is also the React key within a group, so two entries of one list can't share a wording.
 * The values are just handed back and may be of any type.
 */
interface RadioItem<Value> {
  value: Value
  desc: string
}

interface RadioChoiceButtonProps {
  desc: string
  isSelected: boolean
  /** A framed word in place of a ring with a word. */
  isButton?: boolean
  disabled?: boolean
  radioPosition?: 'left' | 'right'
  onPress: () => void
}

/**
 * One choice, drawn from its props alone. `disabled` blocks the press and fades the entry, and
 * `radioPosition` 'right' reverses the row so that the icon follows the word.
 */
function RadioChoiceButton(props: RadioChoiceButtonProps) {
  const { desc, isSelected, isButton, disabled, radioPosition, onPress } = props
  // The framed kind has no icon, so its word takes the brand colour when selected. Beside a ticked
  // ring a darker grey is enough.
  const selectedLook = isButton ? styles.highlighted : styles.dark
  return (
    <TouchableOpacity
      role="radio"
      aria-checked={isSelected}
      disabled={disabled}
      style={[
        styles.entry,
        radioPosition === 'right' && styles.reversed,
        isButton && [styles.button, isSelected && styles.selectedButton],
        disabled && styles.disabled
      ]}
      onPress={onPress}
    >
      {!isButton && <BaseImage source={isSelected ? tick : ring} fadeDuration={0} size={getPt(32)} />}
      <Text style={[styles.desc, isSelected && selectedLook]}>{desc}</Text>
    </TouchableOpacity>
  )
}

interface TitledRadioGroupProps<Value> {
  title: string
  list: RadioItem<Value>[]
  /**
   * Compared with the position in `list`, not with a value. An index outside the list, such as -1,
   * leaves all entries unmarked.
   */
  selectedIndex: number
  /** The mark moves when the owner changes `selectedIndex`. */
  onSelect: (index: number, value: Value) => void
  isButton?: boolean
}

export function TitledRadioGroup<Value>({
  title,
  list,
  selectedIndex,
  onSelect,
  isButton
}: TitledRadioGroupProps<Value>) {
  return (
    <View>
      <GroupTitle text={title} />
      <View role="radiogroup" aria-label={title} style={[styles.row, isButton && styles.buttonRow]}>
        {list.map(({ value, desc }, index) => (
          <RadioChoiceButton
            key={desc}
            {...{ desc, isButton }}
            isSelected={index === selectedIndex}
            onPress={() => onSelect(index, value)}
          />
        ))}
      </View>
    </View>
  )
}

export const GroupTitle = ({ text }: { text: string }) => <Text style={styles.title}>{text}</Text>

const styles = StyleSheet.create({
  title: { marginTop: getPt(36), fontSize: getPt(28), fontWeight: 'bold', color: Colors.text.titleGray },
  row: { flexDirection: 'row', gap: getPt(56), marginTop: getPt(12) },
  buttonRow: { gap: getPt(24), marginTop: getPt(24) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 10, height: getPt(64) },
  reversed: { flexDirection: 'row-reverse' },
  button: { paddingHorizontal: getPt(32), borderWidth: 1, borderRadius: getPt(32), borderColor: Colors.color_E6E6E6 },
  selectedButton: { borderColor: Colors.brand, backgroundColor: Colors.color_F0FAFB },
  disabled: { opacity: 0.4 },
  desc: { fontSize: getPt(28), color: Colors.text.contentGrayLight },
  highlighted: { color: Colors.brand },
  dark: { color: Colors.text.titleGray }
})
