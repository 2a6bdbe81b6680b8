/*
 * Shows a panel where a membership code and an optional invitation code are typed, and hands both
 * to its owner. The two texts live in the modal's state and come back to the fields as their
 * values, so typing, clearing and submitting all go through setState. Focusing is a call of its
 * own, to be made once the panel has been shown, because it needs the mounted field. Neither
 * submitting nor the close button hides the panel here; both only tell the owner.
 */
import { createRef, type Ref, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseModal, type BaseModalProps } from '../../../kit/modal/BaseModal'
import { CloseButton } from '../../../kit/modal/CloseButton'
import { PanelOnKeyboard } from '../../../kit/modal/PanelOnKeyboard'
import { pictures } from '../../../settings'
import clearIcon from '../../../sources/icons/clear.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { runAfterInteractions } from '../../../toolkit/interactions'
import { keepsFieldFocused, TextInput, type TextInputRef } from '../../../toolkit/TextInput'
import type { MemberCodeEntry } from './NewPlusMemberCenterStore'
import { PlusButton } from './PlusButton'

interface CodeLineProps {
  label: string
  placeholder: string
  isRequired?: boolean
  value: string
  onChangeText: (text: string) => void
  /**
   * Arrives as an ordinary prop, with no forwardRef, so it depends on a React that passes ref to
   * function components this way.
   */
  ref?: Ref<TextInputRef>
}

/**
 * What is not taken out here, the ref included, goes on to the TextInput, so focusing through the
 * ref reaches the input itself. The clear button reports an empty text through onChangeText, which
 * leaves the parent's state as the one place where the text is kept.
 */
function CodeLine({ label, isRequired, ...input }: CodeLineProps) {
  const [isFocused, setFocused] = useState(false)
  return (
    <View style={styles.line}>
      <Text style={styles.star}>{isRequired && '*'}</Text>
      <Text style={styles.text}>{label}</Text>
      <View style={[styles.field, isFocused && styles.focused]}>
        <TextInput
          {...input}
          autoCapitalize="none"
          autoCorrect={false}
          style={[styles.text, styles.input]}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
        />
        {input.value !== '' && (
          <TouchableOpacity
            {...keepsFieldFocused}
            accessibilityLabel={`清除${label}`}
            hitSlop={getPt(20)}
            onPress={() => input.onChangeText('')}
          >
            <Image source={clearIcon} style={styles.clear} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  )
}

interface ExchangeCodeModalProps {
  /**
   * The text is never empty here, while text2 may be.
   */
  onSubmit: (entry: MemberCodeEntry) => void
  onClose: () => void
}

/**
 * Serves as both the starting state and the reset. Empty strings, not undefined, keep the fields
 * controlled and the clear buttons hidden.
 */
const NO_CODES: MemberCodeEntry = { text: '', text2: '' }

/** Takes a membership code. What is typed stays while it is hidden. */
export class ExchangeCodeModal extends BaseModal<ExchangeCodeModalProps, MemberCodeEntry> {
  private readonly codeField = createRef<TextInputRef>()

  constructor(props: BaseModalProps & ExchangeCodeModalProps) {
    super(props)
    // Spreading the existing state first keeps what BaseModal has put there; NO_CODES alone would
    // replace it.
    this.state = { ...this.state, ...NO_CODES }
  }

  callKeyboard() {
    // The ref is read when the callback runs, not when it is scheduled, so a field mounted in the
    // meantime is found. If there is none, nothing happens.
    runAfterInteractions(() => this.codeField.current?.focus())
  }

  private readonly submit = () => {
    const { text, text2 } = this.state
    // Without a code the press does nothing and the invitation code stays. With "A1" and no
    // invitation code, the owner gets { text: "A1", text2: "" }, and both fields are emptied
    // without waiting for the outcome.
    if (!text) return
    this.props.onSubmit({ text, text2 })
    this.setState(NO_CODES)
  }

  override renderModalContent() {
    return (
      <PanelOnKeyboard>
        <Image source={pictures.redeemGround} style={styles.ground} />
        <View style={styles.content}>
          <Text style={styles.title}>兑换会员</Text>
          <CodeLine
            ref={this.codeField}
            label="兑换码"
            isRequired
            placeholder="请输入会员兑换码"
            value={this.state.text}
            onChangeText={(text) => this.setState({ text })}
          />
          <CodeLine
            label="邀请码"
            placeholder="请输入师傅邀请码（非必填）"
            value={this.state.text2}
            onChangeText={(text2) => this.setState({ text2 })}
          />
          <PlusButton text="兑换" style={styles.button} onPress={this.submit} />
          <Text style={styles.tip}>会员实际发放可能存在延迟，请耐心等待～</Text>
        </View>
        <CloseButton onPress={this.props.onClose} />
      </PanelOnKeyboard>
    )
  }
}

/**
 * The star's column has a fixed width even when it is empty, which keeps the labels of both lines
 * aligned. A focused field makes its border transparent instead of removing it, so the field's
 * contents do not shift.
 */
const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, width: '100%', height: getPt(538) },
  content: { minHeight: getPt(544), paddingHorizontal: getPt(48) },
  title: {
    margin: getPt(34),
    fontSize: FontSizes.f34,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  line: { flexDirection: 'row', alignItems: 'center', marginTop: getPt(16) },
  star: { width: getPt(20), fontSize: FontSizes.f28, color: Colors.priceRed },
  text: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(16),
    height: getPt(80),
    marginLeft: getPt(28),
    paddingHorizontal: getPt(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineBorder
  },
  focused: { borderColor: 'transparent', borderRadius: getPt(8), backgroundColor: Colors.white },
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0 },
  clear: { width: getPt(32), height: getPt(32) },
  button: { marginTop: getPt(52) },
  tip: { marginVertical: getPt(28), fontSize: FontSizes.f22, textAlign: 'center', color: Colors.text.tipsGray }
})
