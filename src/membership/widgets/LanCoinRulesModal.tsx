import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseModal } from '../../kit/modal/BaseModal'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { PanelHead } from '../../kit/modal/PanelHead'
import { ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { coinRules } from './coinRules'

interface LanCoinRulesModalProps {
  /** Shows `ruleInfo` in place of the shop's own rules. */
  customRuleInfo?: boolean
  ruleInfo?: string[]
}

const renderParagraphs = (lines: string[]) =>
  lines.map((line, place) => (
    <Text key={place} style={styles.paragraph}>
      {line}
    </Text>
  ))

const renderOwnRules = () =>
  coinRules.map(({ title, text }) => (
    <View key={title}>
      <Text style={styles.title}>{title}</Text>
      {renderParagraphs(text)}
    </View>
  ))

export class LanCoinRulesModal extends BaseModal<LanCoinRulesModalProps> {
  private readonly close = () => this.hide()

  override renderModalContent() {
    const { customRuleInfo, ruleInfo } = this.props
    const rules = customRuleInfo ? ruleInfo && renderParagraphs(ruleInfo) : renderOwnRules()
    if (!rules) return null
    return (
      <BottomPanel style={styles.sheet}>
        <PanelHead title="活动规则" onClose={this.close} />
        <ScrollView contentContainerStyle={styles.rules}>{rules}</ScrollView>
        <GradientButton desc="确定" containerStyle={styles.button} onPress={this.close} />
      </BottomPanel>
    )
  }
}

const styles = StyleSheet.create({
  sheet: { height: getPt(890) },
  rules: { paddingHorizontal: getPt(40) },
  title: { marginBottom: getPt(8), fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  paragraph: {
    marginBottom: getPt(20),
    fontSize: FontSizes.f26,
    lineHeight: getPt(42),
    color: Colors.text.contentGrayLight
  },
  button: { marginHorizontal: getPt(32), marginVertical: getPt(16), borderRadius: getPt(44) }
})
