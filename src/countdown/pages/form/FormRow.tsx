/*
 * Lays out the form's rows: a label with an optional mark on the left, and the row's content in
 * the space beside it. `ChoiceRow` builds on `FormRow` and adds a value, an arrow and a press. The
 * rows keep no state; the caller supplies the value and the flags.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import arrow from '../../../sources/icons/arrow-right.svg'
import warning from '../../../sources/icons/warning.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'

interface FormRowProps {
  label: string
  /** Stands right behind the label. */
  mark?: ReactNode
  /**
   * Turns the label red. Only `ChoiceRow` adds a warning icon; other content has to show the error
   * itself.
   */
  isWrong?: boolean
  /** It can't be changed, and is drawn grey. */
  isLocked?: boolean
  children?: ReactNode
}

export const FormCard = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>

/**
 * If a row is both locked and wrong, the label is red, as the later style wins. `isLocked` changes
 * only colours: a locked `ChoiceRow` still calls `onPress`, so the caller has to refuse the
 * change.
 */
export const FormRow = ({ label, mark, isWrong, isLocked, children }: FormRowProps) => (
  <View style={styles.row}>
    <View style={styles.head}>
      <Text style={[styles.label, isLocked && styles.locked, isWrong && styles.wrong]}>{label}</Text>
      {mark}
    </View>
    {children}
  </View>
)

/** A row whose value is chosen in a dialog. */
export const ChoiceRow = ({ value, onPress, ...row }: FormRowProps & { value: string; onPress: () => void }) => (
  <TouchableOpacity onPress={onPress}>
    <FormRow {...row}>
      <Text numberOfLines={1} style={[styles.value, row.isLocked && styles.locked]}>
        {value}
      </Text>
      {row.isWrong && <Image source={warning} accessibilityLabel="有误" style={[styles.icon, styles.warning]} />}
      <Image source={arrow} style={styles.icon} />
    </FormRow>
  </TouchableOpacity>
)

/**
 * Rows have a fixed height, so their content should stay on one line. `flex: 1` on the value
 * pushes the icons to the right edge.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: getPt(20),
    marginHorizontal: getPt(20),
    paddingVertical: getPt(8),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(8), height: getPt(108), paddingHorizontal: getPt(28) },
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(8), marginRight: getPt(16) },
  label: { fontSize: getPt(30), fontWeight: '500', color: Colors.text.titleGray },
  value: { flex: 1, fontSize: getPt(28), textAlign: 'right', color: Colors.text.contentGrayLight },
  locked: { color: Colors.text.tipsGrayLight },
  wrong: { color: Colors.priceRed },
  icon: { width: getPt(30), height: getPt(30) },
  warning: { tintColor: Colors.priceRed }
})
