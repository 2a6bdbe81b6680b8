/*
 * Asks for a name in a dialog and answers through the callbacks of the question given to `show`.
 * The question and the text live in state, beside what the base class keeps there. Either button
 * hides the dialog first and then calls back. A press on the background is switched off as a way
 * out.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { ClearableTextField } from '../../../kit/controls/ClearableTextField'
import { BaseModal, type BaseModalProps } from '../../../kit/modal/BaseModal'
import { ButtonBand, downToEdge } from '../../../kit/modal/ButtonBand'
import { PanelHead } from '../../../kit/modal/PanelHead'
import { PanelOnKeyboard } from '../../../kit/modal/PanelOnKeyboard'
import { StyleSheet, Text } from '../../../toolkit'

interface NameQuestion {
  title: string
  subTitle: string
  /** Either is called after the dialog has closed. */
  onDecline?: () => void
  onSave: (name: string) => void
}

/**
 * `question` is undefined until the first `show`, which is why the handlers and the rendering
 * reach it through `?.`.
 */
interface SaveSchemeState {
  question?: NameQuestion
  text: string
}

/**
 * Applied twice: by the field during typing, and by `slice` on saving.
 */
const MAX_LENGTH = 8

/** Asks for the name of a new scheme. It rests on the keyboard. */
export class SaveSchemeDialog extends BaseModal<object, SaveSchemeState> {
  static override defaultProps = { ...BaseModal.defaultProps, canBackgroundDismiss: false }

  constructor(props: BaseModalProps) {
    super(props)
    // The spread keeps the state that the base constructor has set; a bare assignment would lose
    // it.
    this.state = { ...this.state, text: '' }
  }

  override show(question: NameQuestion) {
    // Both are set together, so each opening begins with the default name and not with what was
    // typed the last time.
    this.setState({ question, text: '我的方案' })
    super.show()
  }

  private readonly type = (text: string) => this.setState({ text })

  /**
   * A question without `onDecline` just closes.
   */
  private readonly decline = () => {
    this.hide()
    this.state.question?.onDecline?.()
  }

  /**
   * Ten characters in the state are handed on as the first eight.
   */
  private readonly save = () => {
    this.hide()
    // An input method may still be in the middle of a word.
    this.state.question?.onSave(this.state.text.slice(0, MAX_LENGTH))
  }

  /**
   * The save button is off while the field is empty, and declining stays possible.
   */
  override renderModalContent() {
    const { question, text } = this.state
    return (
      <PanelOnKeyboard style={downToEdge}>
        <PanelHead title={question?.title} />
        <ClearableTextField
          value={text}
          maxLength={MAX_LENGTH}
          accessibilityLabel="方案名称"
          placeholder="请输入方案名称"
          placeholderTextColor={Colors.color_C8C8C8}
          containerStyle={styles.field}
          style={styles.name}
          onChangeText={this.type}
        />
        <Text style={styles.subTitle}>{question?.subTitle}</Text>
        <ButtonBand
          buttons={[
            { title: '不保存', onPress: this.decline },
            { title: '保存', disabled: text === '', onPress: this.save }
          ]}
        />
      </PanelOnKeyboard>
    )
  }
}

const styles = StyleSheet.create({
  field: {
    flexBasis: getPt(88),
    marginHorizontal: getPt(60),
    paddingHorizontal: getPt(24),
    borderRadius: getPt(8),
    backgroundColor: Colors.background
  },
  name: { fontSize: FontSizes.f30 },
  subTitle: {
    marginTop: getPt(20),
    marginBottom: getPt(48),
    marginHorizontal: getPt(60),
    fontSize: FontSizes.f24,
    color: Colors.text.tipsGray
  }
})
