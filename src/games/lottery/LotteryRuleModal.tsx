/*
 * Shows the rules of a campaign as a panel with a heading, lines that scroll and a button to
 * confirm. The head and the button share one handler, so both ways out do the same and nobody
 * learns which was used.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseModal } from '../../kit/modal/BaseModal'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { PanelHead } from '../../kit/modal/PanelHead'
import { ScrollView, StyleSheet, Text } from '../../toolkit'

interface LotteryRuleModalProps {
  title?: string
  ruleList?: string[]
}

/** The rules of a campaign, line by line. */
export class LotteryRuleModal extends BaseModal<LotteryRuleModalProps> {
  private readonly close = () => this.hide()

  override renderModalContent() {
    // The defaults step in for undefined only; an empty title stays empty. Without rules the panel
    // still opens, with nothing between head and button.
    const { title = '活动规则', ruleList = [] } = this.props
    return (
      <BottomPanel style={styles.sheet}>
        <PanelHead title={title} onClose={this.close} />
        <ScrollView style={styles.lines}>
          {ruleList.map((line, index) => (
            <Text key={index} style={styles.line}>
              {line}
            </Text>
          ))}
        </ScrollView>
        <CenterTouchable role="button" style={styles.bar} onPress={this.close}>
          <Text style={styles.confirm}>确定</Text>
        </CenterTouchable>
      </BottomPanel>
    )
  }
}

/**
 * The sheet wants 1060 design units but takes at most 90% of the height around it. `flex: 1`
 * leaves the lines what head and bar don't use, so a long list scrolls and the button stays in
 * view.
 */
const styles = StyleSheet.create({
  sheet: { height: getPt(1060), maxHeight: '90%', borderTopLeftRadius: getPt(20), borderTopRightRadius: getPt(20) },
  lines: { flex: 1 },
  line: {
    marginHorizontal: getPt(32),
    marginBottom: getPt(12),
    fontSize: FontSizes.f26,
    lineHeight: getPt(42),
    color: Colors.text.contentGrayLight
  },
  bar: { height: getPt(120), borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#E5E5E5' },
  confirm: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.brand }
})
