/*
 * A bottom panel with the rules of an activity, either the built-in ones or those handed in as
 * props. It is opened from outside through `show()` on a ref, and both its head and its button
 * close it.
 */
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseModal } from '../../kit/modal/BaseModal'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { PanelHead } from '../../kit/modal/PanelHead'
import { ScrollView, StyleSheet } from '../../toolkit'
import { TextSection } from '../TextSection'
import { coinRules } from './coinRules'

interface LanCoinRulesModalProps {
  /** Shows `ruleInfo` in place of the shop's own rules. */
  customRuleInfo?: boolean
  ruleInfo?: string[]
}

/**
 * The titles double as React keys, so no two rules may share one.
 */
const renderOwnRules = () =>
  coinRules.map(({ title, text }) => <TextSection key={title} heading={title} paragraphs={text} />)

export class LanCoinRulesModal extends BaseModal<LanCoinRulesModalProps> {
  /**
   * An arrow function in a field keeps `this` bound when it is passed on as a handler.
   */
  private readonly close = () => this.hide()

  override renderModalContent() {
    const { customRuleInfo, ruleInfo } = this.props
    // Custom rules without a `ruleInfo` give undefined, and no panel is drawn; the built-in rules
    // don't step in. An empty array still passes and opens a panel without paragraphs.
    const rules = customRuleInfo ? ruleInfo && <TextSection paragraphs={ruleInfo} /> : renderOwnRules()
    if (!rules) return null
    return (
      <BottomPanel style={styles.sheet}>
        <PanelHead title="活动规则" onClose={this.close} />
        <ScrollView>{rules}</ScrollView>
        <GradientButton desc="确定" containerStyle={styles.button} onPress={this.close} />
      </BottomPanel>
    )
  }
}

const styles = StyleSheet.create({
  sheet: { height: getPt(890) },
  button: { marginHorizontal: getPt(32), marginVertical: getPt(16), borderRadius: getPt(44) }
})
