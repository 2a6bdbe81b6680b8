import { checkoutOrderType } from '../../checkout/purchase'
import { goodsTypes, PRE_SALE_ORDER_TIP } from '../../foundation/enums/OrderEnums'

// Orders have the codes of their goods.
const { SERVICE, EXT_WARRANTY, VIP_CARD, POINT_CARD, TELEPHONE_CHARGE } = goodsTypes
const virtualTypes: unknown[] = [SERVICE, EXT_WARRANTY, VIP_CARD, POINT_CARD, TELEPHONE_CHARGE]

const balanceTips: unknown[] = Object.values(PRE_SALE_ORDER_TIP).filter(
  (tip) => tip !== PRE_SALE_ORDER_TIP.DEPOSIT_AMOUNT_WAIT_PAY
)

export class OrderTypeUtil {
  static isVirtualOrder = (orderType?: number) => virtualTypes.includes(orderType)

  static isVirtualGoods = (goodsType?: number) => virtualTypes.includes(goodsType)

  /** A partner's top-up or card, bought with coins and cash. */
  static isRecharge = ({ orderTypeEnum }: { orderTypeEnum?: number }) =>
    orderTypeEnum === checkoutOrderType.THIRD_CHARGE_ORDER

  static showBalanceAmountCouponTip = (presaleOrderTip?: number) => balanceTips.includes(presaleOrderTip)

  /** No part of the address is missing. */
  static needShowAddressInfo(address: unknown) {
    return (
      typeof address === 'object' &&
      address !== null &&
      !Array.isArray(address) &&
      Object.values(address).every(Boolean)
    )
  }
}
