/*
 * Asks for one line of text, with an optional icon, title, hint and link around the field. The
 * text lives in the state: typing and the clear button change it, the field shows it, and a button
 * press hands it to the callback and then closes the dialog. From mount to unmount the dialog also
 * listens to the keyboard and keeps its position in the state.
 */
import { createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import clearIcon from '../../sources/icons/clear.svg'
import { type ImageSource, StyleSheet, Text, View } from '../../toolkit'
import type { Subscription } from '../../toolkit/events'
import { keyboard } from '../../toolkit/keyboard'
import { TextInput, type TextInputRef } from '../../toolkit/TextInput'
import { CenterTouchable } from '../controls/CenterTouchable'
import { BaseImage } from '../images/BaseImage'
import { AbstractDialog, type AbstractDialogProps } from './AbstractDialog'
import { DialogLink } from './DialogLink'
import { DialogTitle } from './DialogTitle'

interface InputDialogProps {
  title?: string
  icon?: ImageSource
  iconSize?: number
  /**
   * Read once, in the constructor, so a later change of this prop has no effect; `showWithValue`
   * sets the text afterwards.
   */
  defaultValue?: string
  /** Hears what the user types, not what the clear button does. */
  onChangeText?: (text: string) => void
  placeholder?: string
  /** Hides the typed characters. */
  isHidden?: boolean
  hasClear?: boolean
  /** A hint under the field. */
  tips?: string
  /** A line under the field that can be pressed. */
  link?: string
  onLinkPress?: () => void
}

interface InputDialogState {
  value: string
}

/** Asks for a line of text, hands it over with any button and closes. It rests on the keyboard. */
export class InputDialog extends AbstractDialog<InputDialogProps, InputDialogState, string> {
  private readonly field = createRef<TextInputRef>()
  private subscriptions: Subscription[] = []

  constructor(props: AbstractDialogProps<string> & InputDialogProps) {
    super(props)
    this.state = { ...this.state, value: props.defaultValue ?? '' }
  }

  /**
   * `keyboardScreenY` belongs to the state of the base class. It is undefined while the keyboard
   * is down. The listeners run even while the dialog is closed.
   */
  override componentDidMount() {
    this.subscriptions = [
      keyboard.onShow(({ screenY }) => this.setState({ keyboardScreenY: screenY })),
      keyboard.onHide(() => this.setState({ keyboardScreenY: undefined }))
    ]
  }

  /**
   * A listener left behind would go on setting the state of a component that is gone.
   */
  override componentWillUnmount() {
    for (const subscription of this.subscriptions) subscription.remove()
  }

  /**
   * The text is in the state before the window opens. Nothing here resets it on closing, so a
   * plain `show` brings back what was typed last.
   */
  showWithValue(value: string) {
    this.setState({ value }, () => this.show())
  }

  /**
   * Whichever button is pressed, the callback gets the text as typed, without trimming and
   * possibly empty. It runs before `hide`, so if it throws, the dialog stays open with the text in
   * it.
   */
  override returnObjWhileBtnPress(_index: number, callback: (text: string) => void) {
    callback(this.state.value)
    this.hide()
  }

  override renderContent() {
    const { title, icon, iconSize = getPt(72), tips, link, onLinkPress } = this.props
    return (
      <View style={styles.body}>
        {icon ? <BaseImage source={icon} size={iconSize} resizeMode="contain" style={styles.icon} /> : null}
        {title ? <DialogTitle title={title} /> : null}
        {this.renderField()}
        {tips ? <Text style={styles.tips}>{tips}</Text> : null}
        <DialogLink text={link} style={styles.link} onPress={onLinkPress} />
      </View>
    )
  }

  private renderField() {
    const { placeholder = '', isHidden, hasClear } = this.props
    return (
      <View style={styles.field}>
        <TextInput
          ref={this.field}
          value={this.state.value}
          placeholder={placeholder}
          secureTextEntry={isHidden}
          style={[styles.input, hasClear && styles.besideClear]}
          onChangeText={this.change}
        />
        {hasClear ? (
          <CenterTouchable accessibilityLabel="清除" style={styles.clear} onPress={this.clear}>
            <BaseImage source={clearIcon} size={getPt(40)} />
          </CenterTouchable>
        ) : null}
      </View>
    )
  }

  /**
   * The callback waits for the new state, so an owner that reacts to the text finds the dialog
   * already up to date.
   */
  private readonly change = (value: string) => this.setState({ value }, () => this.props.onChangeText?.(value))

  private readonly clear = () => {
    this.setState({ value: '' })
    // The press took the focus, and with it the keyboard.
    this.field.current?.focus()
  }
}

/**
 * With a clear button the input keeps 90 free on its right while the button covers 80, so long
 * text ends 10 before it.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center', paddingBottom: getPt(56) },
  icon: { marginTop: getPt(44) },
  field: { width: getPt(600), marginTop: getPt(32) },
  input: {
    height: getPt(80),
    borderBottomWidth: getPt(4),
    borderBottomColor: Colors.text.tipsGray,
    fontSize: FontSizes.f30,
    color: Colors.text.titleGray
  },
  besideClear: { paddingRight: getPt(90) },
  clear: { position: 'absolute', top: 0, right: 0, width: getPt(80), height: getPt(80) },
  tips: {
    width: getPt(600),
    marginTop: getPt(16),
    fontSize: FontSizes.f24,
    color: Colors.text.tipsGray
  },
  link: { marginTop: getPt(32) }
})
