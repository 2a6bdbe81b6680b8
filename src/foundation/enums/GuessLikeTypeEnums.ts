/** Where a list of recommendations stands. */
export const BusinessType = {
  SHOPPING_CAR: 1,
  MINE: 2,
  HOME: 3,
  PRODUCT_DETAIL: 4,
  ORDER_SUCCESS: 5,
  DELIVERY: 6,
  GROUP_BUY: 7,
  SHUT_RECOMMEND: 8
} as const

/** The same places in statistics. */
export const BusinessTypeCode: Record<number, string> = {
  [BusinessType.SHOPPING_CAR]: 'shopping_car_page',
  [BusinessType.MINE]: 'mine_page',
  [BusinessType.HOME]: 'home_page',
  [BusinessType.PRODUCT_DETAIL]: 'product_detail_page',
  [BusinessType.ORDER_SUCCESS]: 'order_success_page',
  [BusinessType.DELIVERY]: 'delivery_page',
  [BusinessType.GROUP_BUY]: 'group_buying_page',
  [BusinessType.SHUT_RECOMMEND]: 'shut_recommend'
}
