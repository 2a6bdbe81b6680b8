/*
 * Draws the single rows for open groups and lottery winners. Two group rows, one for the section
 * and one for the window, share their props, the countdown and the shortened name, and differ in
 * layout and button text. The rows keep no state; a tap and the end of a countdown go back to the
 * owner through callbacks.
 */
import { Colors } from '../../../../foundation/theme/Colors'
import { FontSizes } from '../../../../foundation/theme/FontSizes'
import { getPt } from '../../../../foundation/theme/Theme'
import type { Duration } from '../../../../foundation/util/time'
import { readable } from '../../../../foundation/util/unreadable'
import { CountdownTimer } from '../../../../kit/countdown/CountdownTimer'
import { StyleSheet, Text, View } from '../../../../toolkit'
import { rowTimeText } from '../../groupTexts'
import { Avatar } from '../../parts/Avatar'
import { RedButton } from '../../parts/buttons'
import { INSET, looks } from '../../parts/looks'

/**
 * Also the height that the window's list reckons with, and the unit for the height of that list,
 * so a row must not grow beyond it.
 */
export const ROW_HEIGHT = getPt(155)

interface PersonProps {
  icon?: string
  name?: string
}

interface GroupRowProps extends PersonProps {
  lackPerson: number
  /** When the group closes. */
  endTime?: number
  onTimeCountEnd: () => void
  onButtonPress: () => void
}

/**
 * Defined once outside the rows, so the countdown gets the same function at every render.
 */
const drawTime = (left: Duration) => <Text style={[styles.time, looks.digits]}>{rowTimeText(left)}</Text>

/**
 * A group without an end time gets no countdown, and then onTimeCountEnd is never called from its
 * row.
 */
const TimeLeft = ({ endTime, onTimeCountEnd }: GroupRowProps) =>
  endTime && <CountdownTimer endTime={endTime} onInterval={drawTime} onTimeEnd={onTimeCountEnd} />

/**
 * The maxWidth is given in design units and goes through getPt here, so callers pass plain numbers
 * such as 170. A longer name is cut to one line, which leaves room for the rest of the row.
 */
const Name = ({ name, maxWidth }: PersonProps & { maxWidth: number }) => (
  <Text numberOfLines={1} style={[styles.text, { flexShrink: 1, maxWidth: getPt(maxWidth) }]}>
    {name}
  </Text>
)

export function GroupPurchasePersonItem(props: GroupRowProps & { buttonText: string }) {
  // The button text comes from the caller, because not every campaign type lets the shopper join
  // from here.
  const { icon, name, lackPerson, buttonText, onButtonPress } = props
  return (
    <View testID="group" style={styles.row}>
      <Avatar source={icon} />
      <Name name={name} maxWidth={170} />
      <View style={[styles.lines, styles.right]}>
        <Text style={styles.text}>
          还差<Text style={styles.red}>{lackPerson}</Text>人成功
        </Text>
        <TimeLeft {...props} />
      </View>
      <RedButton title={buttonText} onPress={onButtonPress} />
    </View>
  )
}

/**
 * Has a fixed button text, unlike the row of the section. The name may shrink while the number of
 * missing people keeps its width, so a long name can't push that number out.
 */
export function GroupPurchasePersonModalItem(props: GroupRowProps) {
  const { icon, name, lackPerson, onButtonPress } = props
  return (
    <View testID="group" style={styles.row}>
      <Avatar source={icon} />
      <View style={styles.lines}>
        <View style={styles.nameLine}>
          <Name name={name} maxWidth={230} />
          <Text style={[styles.text, styles.red, styles.lack]}>{readable` 还差${lackPerson}人`}</Text>
        </View>
        <TimeLeft {...props} />
      </View>
      <RedButton title="去拼团" onPress={onButtonPress} />
    </View>
  )
}

export function LotteryWinnerItem({ icon, name, prizeName }: PersonProps & { prizeName?: string }) {
  // The name is kept narrow, at 100, to leave the prize up to two lines on the right.
  return (
    <View style={styles.row}>
      <Avatar source={icon} />
      <Name name={name} maxWidth={100} />
      <Text numberOfLines={2} style={[styles.text, styles.prize]}>
        {prizeName}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: ROW_HEIGHT, paddingHorizontal: INSET },
  lines: { flex: 1, gap: getPt(6) },
  right: { alignItems: 'flex-end', minWidth: getPt(196) },
  nameLine: { flexDirection: 'row' },
  lack: { flexShrink: 0 },
  text: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  red: { color: Colors.priceRed },
  time: { fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  prize: { flex: 1, maxWidth: getPt(450), marginLeft: 'auto', textAlign: 'right', color: Colors.text.contentGrayLight }
})
