import { Component, createRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { type ImageSource, StyleSheet } from '../../toolkit'
import type { AbstractDialogProps, DialogButton } from './AbstractDialog'
import { MessageDialog, type MessageDialogProps } from './MessageDialog'

interface MessageDialogButton extends DialogButton {
  /** Without it the button closes the dialog; with it nothing else does. */
  onPress?: () => void
}

export interface Question {
  title?: string
  icon?: ImageSource
  /** The main button. */
  yes?: string
  /** Null leaves the main button alone. */
  no?: string | null
}

/** Nothing where the dialog was closed without a button, or went with its screen. */
export type Answer = boolean | undefined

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
  private settle?: () => void

  override componentWillUnmount() {
    this.settle?.()
  }

  /** Answers once the dialog has closed, so that the next one may open. */
  ask(message?: string, { title, icon, yes = '确定', no = '取消' }: Question = {}) {
    this.settle?.()
    return new Promise<Answer>((resolve) => {
      let answer: Answer
      const button = (label: string, isYes: boolean) => ({
        title: label,
        onPress: () => {
          answer = isYes
          this.hide()
        }
      })
      this.settle = () => resolve(answer)
      this.show(title, message, icon, [no === null ? null : button(no, false), button(yes, true)])
    })
  }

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

  private readonly onDismiss: AbstractDialogProps['onDismiss'] = (closed) => {
    this.settle?.()
    this.props.onDismiss?.(closed)
  }

  override render() {
    return (
      <MessageDialog
        ref={this.dialog}
        {...this.props}
        {...this.state}
        onDismiss={this.onDismiss}
        titleStyle={[styles.title, this.props.titleStyle]}
      />
    )
  }
}

const styles = StyleSheet.create({ title: { marginTop: getPt(56) } })
