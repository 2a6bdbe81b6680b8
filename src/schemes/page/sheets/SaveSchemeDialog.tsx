import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { ClearableTextField } from '../../../kit/controls/ClearableTextField'
import { BaseModal, type BaseModalProps } from '../../../kit/modal/BaseModal'
import { BottomPanel } from '../../../kit/modal/BottomPanel'
import { PanelHead } from '../../../kit/modal/PanelHead'
import { StyleSheet, Text } from '../../../toolkit'
import type { Subscription } from '../../../toolkit/events'
import { keyboard } from '../../../toolkit/keyboard'
import { screen } from '../../../toolkit/screen'
import { downToEdge, SheetButtons } from './SheetButtons'

export interface NameQuestion {
  title: string
  subTitle: string
  /** Either is called after the dialog has closed. */
  onDecline?: () => void
  onSave: (name: string) => void
}

interface SaveSchemeState {
  question?: NameQuestion
  text: string
  /** Top edge of the soft keyboard on the screen while it is up. */
  keyboardScreenY?: number
}

const MAX_LENGTH = 8

/** Asks for the name of a new scheme. It rests on the keyboard. */
export class SaveSchemeDialog extends BaseModal<object, SaveSchemeState> {
  static override defaultProps = { ...BaseModal.defaultProps, canBackgroundDismiss: false }
  private subscriptions: Subscription[] = []

  constructor(props: BaseModalProps) {
    super(props)
    this.state = { ...this.state, text: '' }
  }

  override componentDidMount() {
    this.subscriptions = [
      keyboard.onShow(({ screenY }) => this.setState({ keyboardScreenY: screenY })),
      keyboard.onHide(() => this.setState({ keyboardScreenY: undefined }))
    ]
  }

  override componentWillUnmount() {
    for (const subscription of this.subscriptions) subscription.remove()
  }

  override show(question: NameQuestion) {
    this.setState({ question, text: '我的方案' })
    super.show()
  }

  private readonly type = (text: string) => this.setState({ text })

  private readonly decline = () => {
    this.hide()
    this.state.question?.onDecline?.()
  }

  private readonly save = () => {
    this.hide()
    // An input method may still be in the middle of a word.
    this.state.question?.onSave(this.state.text.slice(0, MAX_LENGTH))
  }

  override renderModalContent() {
    const { question, text, modalHeight, keyboardScreenY = modalHeight } = this.state
    // The room that the buttons leave for the home bar goes behind the keyboard.
    const lift = Math.max(modalHeight - keyboardScreenY - screen.bottomInset, 0)
    return (
      <BottomPanel style={[downToEdge, { marginBottom: lift }]}>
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
        <SheetButtons
          buttons={[
            { title: '不保存', onPress: this.decline },
            { title: '保存', disabled: text === '', onPress: this.save }
          ]}
        />
      </BottomPanel>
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
