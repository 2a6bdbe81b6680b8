/*
 * Keeps the rules for using the balance in one list and gives them out in two forms: a single text
 * for a message dialog and a sheet that scrolls. Both take the number from the position in the
 * list, so a rule that is moved or inserted renumbers the others in both places.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { PanelHead } from '../../kit/modal/PanelHead'
import { ScrollView, StyleSheet, Text } from '../../toolkit'

export const RULES_TITLE = '余额使用规则'

/** They also stand in a message dialog, which has room for fifteen short lines. */
const rules = [
  '余额是购买指定商品获赠的专属权益，购买后在指定页面领取',
  '余额的金额与有效期因活动而异，以所参与活动的规则为准',
  '余额充足时，可在商城的畅思专区兑换任意商品的无门槛券',
  '无门槛券一经兑换不可撤销，无论是否使用，余额均不予退回',
  '无门槛券仅限对应商品使用，不与秒杀、拼团、澜币抵扣等优惠同享，每单限用一张',
  '余额发放与使用规则的最终解释权归品牌方所有'
]

/**
 * Gives lines such as `1.…;` and `2.…;`, with a line break between them and none after the last.
 */
export const rulesText = rules.map((rule, index) => `${index + 1}.${rule};`).join('\n')

/**
 * Holds no state: the cross and the button both just call `onClose`, and the owner takes the sheet
 * away. The rule's text is its key, so no two rules may read the same.
 */
export function BalanceRulesSheet({ onClose }: { onClose: () => void }) {
  return (
    <BottomPanel>
      <PanelHead title={RULES_TITLE} onClose={onClose} />
      <ScrollView style={styles.list} contentContainerStyle={styles.rules}>
        {rules.map((rule, index) => (
          <Text key={rule} style={styles.rule}>{`${index + 1}、${rule}`}</Text>
        ))}
      </ScrollView>
      <GradientButton desc="确定" containerStyle={styles.button} onPress={onClose} />
    </BottomPanel>
  )
}

const styles = StyleSheet.create({
  list: { width: getPt(750), maxHeight: getPt(640) },
  rules: { gap: getPt(20), paddingHorizontal: getPt(32) },
  rule: { fontSize: FontSizes.f28, lineHeight: getPt(42), color: Colors.text.contentGray },
  button: { margin: getPt(32) }
})
