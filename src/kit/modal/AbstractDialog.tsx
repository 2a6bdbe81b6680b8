import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { BaseModal, type BaseModalProps } from './BaseModal'
import { BottomPanel, PANEL_RADIUS } from './BottomPanel'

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

export interface AbstractDialogState {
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
    const { showButton, buttons = [] } = this.props
    const { modalHeight, keyboardScreenY } = this.state
    const lift = modalHeight && keyboardScreenY !== undefined ? modalHeight - keyboardScreenY : 0
    const hasButtons = showButton && buttons.length > 0
    return (
      <>
        {this.renderOther()}
        <BottomPanel style={[styles.box, { marginBottom: lift }, hasButtons && styles.downToEdge]}>
          {this.renderContent()}
          {showButton && <View style={styles.buttons}>{buttons.map(this.renderButton)}</View>}
        </BottomPanel>
      </>
    )
  }

  private readonly renderButton = ({ title, color, backgroundColor }: DialogButton, index: number) => {
    const isLast = index === (this.props.buttons?.length ?? 0) - 1
    return (
      <TouchableOpacity
        key={index}
        activeOpacity={0.6}
        style={[styles.button, { backgroundColor }, this.isButtonDimmed(index) && styles.dimmed]}
        onPress={() => this._onBtnPress(index)}
      >
        {index > 0 && <View style={styles.divider} />}
        <Text numberOfLines={1} style={[styles.label, isLast && styles.mainLabel, color ? { color } : undefined]}>
          {this.props.getButtonDesc?.(index) || title}
        </Text>
      </TouchableOpacity>
    )
  }
}

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  // The button row has the free foot in its own colour.
  downToEdge: { paddingBottom: 0 },
  buttons: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    height: getPt(120) + screen.bottomInset,
    paddingBottom: screen.bottomInset,
    backgroundColor: Colors.color_FAFAFA
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: getPt(16) },
  dimmed: { opacity: 0.4 },
  label: { fontSize: getPt(32), fontWeight: 'bold', color: Colors.text.contentGray },
  mainLabel: { color: Colors.brand },
  divider: {
    position: 'absolute',
    left: 0,
    width: StyleSheet.hairlineWidth,
    height: getPt(48),
    backgroundColor: Colors.divider.dividerGray
  }
})
