/*
 * Shows a sheet with a code field, a cancel button and a confirm button. The sheet holds the text
 * in its own state and passes it to the field, whose built-in button is switched off. Confirm
 * calls the field's `submit`, which leaves the field and hands the code back to the sheet's
 * guarded `submit`, and that calls the owner's `submitFunc`. The sheet doesn't close itself after
 * a code; only cancel hides it from here.
 */
import { createRef } from 'react'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseModal, type BaseModalProps } from '../../kit/modal/BaseModal'
import { PanelOnKeyboard } from '../../kit/modal/PanelOnKeyboard'
import { StyleSheet, Text, View } from '../../toolkit'
import { runAfterInteractions } from '../../toolkit/interactions'
import { CouponCodeInput, type CouponCodeInputRef } from './CouponCodeInput'

interface CouponExchangeModalProps {
  /** The sheet takes no further code until what this returns has settled. */
  submitFunc: (code: string) => unknown
}

/** Asks for a coupon's code. What was typed stays until the owner clears it. */
export class CouponExchangeModal extends BaseModal<CouponExchangeModalProps, { text: string }> {
  /**
   * Null while the content isn't drawn, hence the optional calls on it.
   */
  private readonly input = createRef<CouponCodeInputRef>()

  constructor(props: BaseModalProps & CouponExchangeModalProps) {
    super(props)
    // The state set up by `BaseModal` is spread first; leaving it out would lose what the base
    // keeps there.
    this.state = { ...this.state, text: '' }
  }

  /**
   * Waits for the running interactions to end before it takes the focus, so the keyboard doesn't
   * come up in the middle of them.
   */
  override afterShow() {
    runAfterInteractions(() => this.input.current?.focus())
  }

  /**
   * For the owner to call, for instance once a code was accepted. Hiding the sheet doesn't do it.
   */
  clearInputText() {
    this.setState({ text: '' })
  }

  /**
   * The keyboard's key and the confirm button both end here, so one guard covers both, even when
   * they come in the same turn. The props are read at the call, so a new `submitFunc` is used at
   * once.
   */
  private readonly submit = oneAtATime((code: string) => this.props.submitFunc(code))

  /**
   * Confirm is faint and disabled while there is no text or a code is under way. That is a sign to
   * the shopper; the refusals themselves are made by the field, for an empty text, and by
   * `submit`, for a second code.
   */
  override renderModalContent() {
    const canPress = this.state.text !== '' && !this.submit.isRunning
    return (
      <PanelOnKeyboard>
        <View style={styles.sheet}>
          <Text style={styles.title}>兑换优惠券</Text>
          <CouponCodeInput
            ref={this.input}
            text={this.state.text}
            placeholder="请输券码"
            needSubmitButton={false}
            style={styles.input}
            onChangeText={(text) => this.setState({ text })}
            onSubmit={this.submit}
          />
          <View style={styles.buttons}>
            <CenterTouchable style={styles.button} onPress={() => this.hide()}>
              <Text style={styles.cancel}>取消</Text>
            </CenterTouchable>
            <View style={styles.divider} />
            <CenterTouchable
              disabled={!canPress}
              style={[styles.button, !canPress && styles.faint]}
              onPress={() => this.input.current?.submit()}
            >
              <Text style={styles.confirm}>确定</Text>
            </CenterTouchable>
          </View>
        </View>
      </PanelOnKeyboard>
    )
  }
}

const styles = StyleSheet.create({
  sheet: { justifyContent: 'space-between', height: getPt(458), paddingTop: getPt(56) },
  title: { fontSize: FontSizes.f34, fontWeight: '500', textAlign: 'center', color: Colors.text.titleGray },
  input: { marginHorizontal: getPt(48) },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  button: { flex: 1, height: getPt(112) },
  faint: { opacity: 0.5 },
  divider: { width: StyleSheet.hairlineWidth, height: getPt(40), backgroundColor: Colors.divider.dividerGray },
  cancel: { fontSize: FontSizes.f32, color: Colors.text.contentGrayLight },
  confirm: { fontSize: FontSizes.f32, color: Colors.brand }
})
