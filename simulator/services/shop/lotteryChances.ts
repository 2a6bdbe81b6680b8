import { perCustomer, shoppers } from './customers'

export const DEVICE_LOTTERY = {
  campaignId: 8201,
  campaignName: '绑定设备抽好礼',
  url: JSON.stringify({ actionID: 121002 })
}

/** The draws that adding devices has earned. `isNews`: the customer hasn't been told of the last one. */
export const deviceDrawsOf = perCustomer(({ userId }) => ({
  count: userId === shoppers.member.userId ? 3 : 0,
  isNews: false
}))
