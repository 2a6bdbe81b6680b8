import type { ReactNode } from 'react'
import { StyleSheet } from '../../toolkit'
import { BaseModal, type BaseModalProps } from './BaseModal'
import { BottomPanel, PANEL_RADIUS } from './BottomPanel'
import { ButtonBand, downToEdge } from './ButtonBand'

export interface DialogButton {
  title?: string
  color?: string
  backgroundColor?: string
}

export interface AbstractDialogProps<Result = unknown> extends BaseModalProps {
  showButton?: boolean
  buttons?: DialogButton[]
  /** With it no button closes the dialog by itself. */
  onPress?: (index: number, result: Result) => void
  /** Another label for a button; nothing keeps its title. */
  getButtonDesc?: (index: number) => string | undefined
}

interface AbstractDialogState {
  /** Top edge of the soft keyboard on the screen while it is up. */
  keyboardScreenY?: number
}

/** A box at the bottom of the screen: a body, and a row of equal buttons that hand over the dialog's result. */
export class AbstractDialog<Props = object, State = object, Result = unknown> extends BaseModal<
  AbstractDialogProps<Result> & Props,
  AbstractDialogState & State
> {
  static borderRadius = PANEL_RADIUS

  static override defaultProps: AbstractDialogProps = {
    ...BaseModal.defaultProps,
    showButton: true,
    buttons: [{ title: '取消' }, { title: '确认' }]
  }

  _onBtnPress(index: number) {
    const { onPress } = this.props
    if (onPress) this.returnObjWhileBtnPress(index, (result) => onPress(index, result))
    else if (index === 0 || index === 1) this.hide()
  }

  /** Hands over the dialog's result, now or later. A kind that closes itself does so after that. */
  returnObjWhileBtnPress(_index: number, callback: (result: Result) => void) {
    callback(null as Result)
  }

  /** For a button that can do nothing at the moment. */
  isButtonDimmed(_index: number) {
    return false
  }

  renderContent(): ReactNode {
    return null
  }

  /** Stands on the box. */
  renderOther(): ReactNode {
    return null
  }

  override renderModalContent() {
    const { showButton, buttons = [], getButtonDesc } = this.props
    const { modalHeight, keyboardScreenY } = this.state
    const lift = modalHeight && keyboardScreenY !== undefined ? modalHeight - keyboardScreenY : 0
    const hasButtons = showButton && buttons.length > 0
    return (
      <>
        {this.renderOther()}
        <BottomPanel style={[styles.box, { marginBottom: lift }, hasButtons && downToEdge]}>
          {this.renderContent()}
          {hasButtons && (
            <ButtonBand
              buttons={buttons.map((button, index) => ({
                ...button,
                title: getButtonDesc?.(index) || button.title,
                isDimmed: this.isButtonDimmed(index),
                onPress: () => this._onBtnPress(index)
              }))}
            />
          )}
        </BottomPanel>
      </>
    )
  }
}

const styles = StyleSheet.create({ box: { alignItems: 'center' } })
