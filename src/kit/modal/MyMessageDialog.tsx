import { Component, createRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { type ImageSource, StyleSheet } from '../../toolkit'
import type { AbstractDialogProps, DialogButton } from './AbstractDialog'
import { MessageDialog, type MessageDialogProps } from './MessageDialog'

interface MessageDialogButton extends DialogButton {
  /** Without it the button closes the dialog; with it nothing else does. */
  onPress?: () => void
}

type MyMessageDialogProps = AbstractDialogProps & MessageDialogProps

interface MyMessageDialogState {
  title?: string
  message?: string
  icon?: ImageSource
  buttons?: DialogButton[]
  onPress?: (index: number) => void
}

/** A message dialog whose words and buttons come with the call that shows it. */
export class MyMessageDialog extends Component<MyMessageDialogProps, MyMessageDialogState> {
  static position = MessageDialog.position

  override state: MyMessageDialogState = {}

  private readonly dialog = createRef<MessageDialog>()

  show(title?: string, message?: string, icon?: ImageSource, buttons?: (MessageDialogButton | null | undefined)[]) {
    const given = Array.isArray(buttons) ? buttons.filter((button) => button != null) : []
    const presses = given.map(({ onPress }) => onPress)
    this.setState(
      {
        title,
        message,
        icon,
        buttons: given.length > 0 ? given.map(({ onPress, ...look }) => look) : undefined,
        onPress: (index) => (presses[index] ?? this.hide)()
      },
      () => this.dialog.current?.show()
    )
  }

  readonly hide = () => this.dialog.current?.hide()

  override render() {
    return (
      <MessageDialog
        ref={this.dialog}
        {...this.props}
        {...this.state}
        titleStyle={[styles.title, this.props.titleStyle]}
      />
    )
  }
}

const styles = StyleSheet.create({ title: { marginTop: getPt(56) } })
