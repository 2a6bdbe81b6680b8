/*
 * Supplies the pieces that after-sales forms are put together from: labelled lines for choices,
 * text and remarks, a submit bar, a picker dialog and shared styles. Choice and input lines show
 * the value their parent passes, while the remark line holds its own. The picker is driven through
 * a ref: ask puts the question into its state and opens the dialog, and answer closes it and hands
 * the chosen item to the callback stored with the question.
 */
import { Component, createRef, type ReactNode, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StringUtil } from '../../foundation/util/StringUtil'
import { ClearableTextField, type ClearableTextFieldProps } from '../../kit/controls/ClearableTextField'
import { FootButton } from '../../kit/controls/FootButton'
import { CheckBoxPickerDialog, type ChoiceItem } from '../../kit/modal/CheckBoxPickerDialog'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { REMARK_HINT, REMARK_LENGTH } from './refundRules'

export function FormLine({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.line}>
      <Text style={[styles.text, styles.title]}>{title}</Text>
      {children}
    </View>
  )
}

interface ChoiceLineProps {
  title: string
  value?: ChoiceItem['value']
  placeholder?: string
  /** Without it the line only tells its value. */
  onPress?: () => void
}

export function ChoiceLine({ title, value, placeholder, onPress }: ChoiceLineProps) {
  const line = (
    <FormLine title={title}>
      <Text style={[styles.text, styles.choice, !value && styles.placeholder]}>{value || placeholder}</Text>
      {onPress && <Image source={arrow} style={styles.arrow} />}
    </FormLine>
  )
  return onPress ? <TouchableOpacity onPress={onPress}>{line}</TouchableOpacity> : line
}

/**
 * The title also names the field for screen readers. It and the style come after the spread, so
 * they win over an accessibilityLabel or style among the passed props.
 */
export function InputLine({ title, ...field }: ClearableTextFieldProps & { title: string }) {
  return (
    <FormLine title={title}>
      <ClearableTextField {...field} accessibilityLabel={title} style={[styles.text, field.multiline && styles.tall]} />
    </FormLine>
  )
}

/** It keeps its own text: a store's filter would break up the word that an input method is still spelling. */
export function RemarkLine({ title, onChangeText }: { title: string; onChangeText: (text: string) => void }) {
  // The parent is told of changes but cannot set the text back, so what it stores after filtering
  // may differ from what the field shows.
  const [typed, setTyped] = useState('')
  const change = (text: string) => {
    setTyped(text)
    onChangeText(text)
  }
  return (
    <InputLine
      title={title}
      placeholder={REMARK_HINT}
      maxLength={REMARK_LENGTH}
      multiline
      blurOnSubmit
      enterKeyHint="done"
      filter={StringUtil.filterEmoji}
      value={typed}
      onChangeText={change}
    />
  )
}

export const SubmitBar = ({ enable, onPress }: { enable: boolean; onPress: () => void }) => (
  <FootButton hasGround text="提交" look={enable ? 'ready' : 'grey'} disabled={!enable} onPress={onPress} />
)

interface Question {
  title: string
  data: ChoiceItem[]
  /**
   * Optional only because the initial state has no question yet; ask insists on it.
   */
  onChosen?: (item: ChoiceItem) => void
}

/** Asks for one of a list, with nothing marked at first. */
export class ChoicePicker extends Component<object, Question> {
  override state: Question = { title: '', data: [] }

  private readonly dialog = createRef<CheckBoxPickerDialog>()

  ask(question: Required<Question>) {
    keyboard.dismiss()
    // The dialog opens in the callback of setState, when the new title and data have been
    // rendered. Opened earlier, it could still show the previous question.
    this.setState(question, () => this.dialog.current?.show())
  }

  /**
   * Button 1 confirms. Confirming with nothing chosen leaves the dialog open; another button
   * closes it without calling onChosen. It is an arrow function because the dialog receives it
   * detached from the instance.
   */
  private readonly answer = (button: number, [chosen]: ChoiceItem[]) => {
    const isConfirmed = button === 1
    if (isConfirmed && !chosen) return
    this.dialog.current?.hide()
    if (isConfirmed && chosen) this.state.onChosen?.(chosen)
  }

  override render() {
    const { title, data } = this.state
    return <CheckBoxPickerDialog ref={this.dialog} title={title} data={data} onPress={this.answer} />
  }
}

/**
 * Used for the text and again for the tall field, whose height is four such lines plus the inset
 * above them. Changing it here keeps the two in step.
 */
const LINE_HEIGHT = getPt(40)
const INSET = getPt(32)

export const formStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  lines: { marginTop: getPt(16), backgroundColor: Colors.white },
  pictures: { padding: INSET }
})

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    marginLeft: INSET,
    paddingRight: INSET,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  text: { fontSize: FontSizes.f28, lineHeight: LINE_HEIGHT, color: Colors.text.titleGray },
  title: { minWidth: getPt(168), paddingVertical: INSET },
  choice: { flex: 1, paddingVertical: INSET },
  tall: { height: 4 * LINE_HEIGHT + INSET, paddingTop: INSET },
  placeholder: { color: Colors.text.tipsGrayLight },
  arrow: { alignSelf: 'center', width: getPt(32), height: getPt(32) }
})
