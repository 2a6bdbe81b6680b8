/*
 * Draws the line that leads to the rules of group buying, with an optional text at its right, and
 * the window in which the rules are listed. Whether the line reacts to a press depends on showRule
 * alone, not on whether there are rules.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import arrow from '../../../sources/icons/arrow-right.svg'
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { looks } from './looks'

interface GroupRuleNoticeProps {
  ruleList?: string[]
  /** The line can be pressed, and then shows the rules. */
  showRule?: boolean
  rightText?: string
  clickCb?: () => void
}

/**
 * Grows with its rules up to the screen's height less 160 units; a longer list scrolls inside.
 */
function RuleWindow({ ruleList }: { ruleList: string[] }) {
  return (
    <View style={styles.window}>
      <ScrollView contentContainerStyle={styles.rules}>
        {ruleList.map((rule, index) => (
          <Text key={index} style={styles.rule}>
            {rule}
          </Text>
        ))}
      </ScrollView>
    </View>
  )
}

export function GroupRuleNotice({ ruleList = [], showRule = false, rightText, clickCb }: GroupRuleNoticeProps) {
  // The callback runs first, and runs even when the list of rules is empty.
  const press = () => {
    clickCb?.()
    if (ruleList.length > 0) showModal(<RuleWindow ruleList={ruleList} />, { position: 'center' })
  }
  // Without showRule the line is disabled, so clickCb isn't called either, and the arrow is
  // missing. The label grows to fill the line, which pushes text and arrow to the right.
  return (
    <TouchableOpacity disabled={!showRule} style={[looks.line, styles.line]} onPress={press}>
      <Text style={[looks.label, styles.label]}>拼团须知</Text>
      {rightText ? <Text style={looks.note}>{rightText}</Text> : null}
      {showRule && <Image source={arrow} resizeMode="contain" style={looks.arrow} />}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  line: { gap: getPt(8) },
  label: { flexGrow: 1 },
  window: {
    width: screen.width - getPt(120),
    maxHeight: screen.height - getPt(160),
    padding: getPt(50),
    borderRadius: getPt(24),
    backgroundColor: Colors.white
  },
  rules: { gap: getPt(24) },
  rule: { fontSize: FontSizes.f30, lineHeight: getPt(40), color: Colors.text.contentGray }
})
