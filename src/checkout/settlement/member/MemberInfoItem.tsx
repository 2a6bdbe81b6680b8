/*
 * Draws a price line for a member's benefit, and the label that advertises the card on such lines.
 * The row holds no state: the caller says which marks to show, and a press on the tick is passed
 * back for the caller to change useMemberCoin.
 */
import { PlusDeductLabel } from '../../../coupons/card/PlusDeductLabel'
import { getPt } from '../../../foundation/theme/Theme'
import { twoDecimals } from '../../../foundation/util/money'
import { readable } from '../../../foundation/util/unreadable'
import { StyleSheet, Text } from '../../../toolkit'
import { Arrow, MemberMark, Row, Tick, texts } from '../rows/parts'
import { memberOpenCardStatusConfig } from '../store/CheckoutMemberHandler'

/** What opening the card would bring, while it is offered and not chosen. */
export function OfferLabel({ status, text }: { status?: number; text?: string }) {
  // The label needs both the one status in which the card is offered but unchosen, and a text that
  // isn't empty.
  if (status !== memberOpenCardStatusConfig.SHOW_UN_SELECT || !text) return null
  return <PlusDeductLabel plusText={text} fontSize={getPt(20)} imageStyle={styles.mark} />
}

interface MemberInfoItemProps {
  name: string
  showMemberOpenCardStatus: number
  leftLabel?: string
  /** The reduction in yuan. */
  rightLabel: number | null
  showPlusIcon?: boolean
  showMoreIcon?: boolean
  showCheckIcon?: boolean
  useMemberCoin?: boolean
  /** "暂无可用" stands in place of amount and tick. */
  showNoUse?: boolean
  onSelectChange?: () => void
}

/** A member's benefit among the price lines. */
export function MemberInfoItem(props: MemberInfoItemProps) {
  // showNoUse overrides the member mark, the amount and the tick, but not the arrow. The tick's
  // label is built from the name: with 澜币 it reads "使用澜币", the text by which the tests press it.
  // Without onSelectChange a press does nothing.
  const { name, showNoUse, showCheckIcon, useMemberCoin = false, onSelectChange } = props
  return (
    <Row label={name} tag={<OfferLabel status={props.showMemberOpenCardStatus} text={props.leftLabel} />}>
      {props.showPlusIcon && !showNoUse && <MemberMark />}
      {showNoUse ? (
        <Text style={texts.grey}>暂无可用</Text>
      ) : (
        <Text style={texts.red}>{readable`-¥${twoDecimals(props.rightLabel)}`}</Text>
      )}
      {props.showMoreIcon && <Arrow />}
      {showCheckIcon && !showNoUse && (
        <Tick label={readable`使用${name}`} isOn={useMemberCoin} onPress={() => onSelectChange?.()} />
      )}
    </Row>
  )
}

const styles = StyleSheet.create({ mark: { width: getPt(64), height: getPt(32) } })
