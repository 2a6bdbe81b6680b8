/*
 * Holds the two pieces about loyalty coins that several sections share: a tag for what coins may
 * pay, and a line for what an order earns.
 */
import { PlusDeductLabel } from '../../../coupons/card/PlusDeductLabel'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { StyleSheet } from '../../../toolkit'
import { NoteLine } from '../../components/NoteLine'

/** What loyalty coins may pay, in yuan. */
export const DeductionTag = ({ amount }: { amount: number }) => (
  <PlusDeductLabel plusText={readable`澜币抵${amount}`} showPlusIcon={false} fontSize={getPt(22)} />
)

/**
 * The arrow is part of the line, so a row around it should not draw a second one, as
 * ActivitySection takes care of.
 */
export function FeedbackLine({ coins }: { coins: number }) {
  const label = <BaseImage source={pictures.plusPriceLabel} style={styles.label} />
  return <NoteLine hasArrow tag={label} text={readable`会员下单最高返${coins}澜币，1澜币可抵￥1`} />
}

const styles = StyleSheet.create({
  label: { width: getPt(72), height: getPt(28) }
})
