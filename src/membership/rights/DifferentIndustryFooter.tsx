/*
 * Draws the bottom bar of a right's page: status 1 gets a working exchange button, such as
 * 20澜币+8元兑换 for 20 coins and a price of 8, and any other status a grey one without a handler.
 */
import { readable } from '../../foundation/util/unreadable'
import { ServiceBar, ShiningButton } from '../../product/campaign/ServiceBar'
import type { DifferentRightInfo } from './records'

interface FooterProps extends Pick<DifferentRightInfo, 'plusPoints' | 'price' | 'status'> {
  /** The exchange button was pressed. */
  btns: () => void
  onlineService: () => void
}

export function DifferentIndustryFooter({ plusPoints, price, status, btns, onlineService }: FooterProps) {
  return (
    <ServiceBar onlineService={onlineService}>
      {status === 1 ? (
        <ShiningButton text={readable`${plusPoints}澜币+${price}元兑换`} onPress={btns} />
      ) : (
        <ShiningButton isGrey text="已下架" />
      )}
    </ServiceBar>
  )
}
