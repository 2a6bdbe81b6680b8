/*
 * Offers to pay part of the order with coins, worded as a possibility until it is ticked and as a
 * deduction afterwards.
 */
import { twoDecimals } from '../../../foundation/util/money'
import { readable } from '../../../foundation/util/unreadable'
import { pictures } from '../../../settings'
import { Text } from '../../../toolkit'
import { Row, Tick, texts } from './parts'

interface CoinDeductionRowProps {
  /** Coins, and as many yuan. */
  amount: number
  selected: boolean
  onChange: (selected: boolean) => void
}

/**
 * With an amount of 5, the unticked row says 5 coins can take off 5 yuan; ticking it swaps that
 * for a negative price built by `twoDecimals`.
 */
export function CoinDeductionRow({ amount, selected, onChange }: CoinDeductionRowProps) {
  return (
    <Row icon={pictures.orderCoin} label={readable`可使用澜币${amount}个`}>
      <Text style={texts.red}>{selected ? `-¥${twoDecimals(amount)}` : readable`可抵扣${amount}元`}</Text>
      <Tick label="使用澜币" isOn={selected} onPress={() => onChange(!selected)} />
    </Row>
  )
}
