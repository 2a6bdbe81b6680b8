/** What the shopper did, for the advertisement that brought them. */
export const BehaviorList = {
  REPORT_ACTIVE: 0,
  REPORT_REGISTER: 1,
  REPORT_SUC_PAY: 2,
  REPORT_SUC_ORDER: 20,
  REPORT_CLICK_DETAIL: 179,
  REPORT_ADD_SHOPPINGCAR: 22,
  REPORT_ACTIVE_SECOND: 6
} as const
