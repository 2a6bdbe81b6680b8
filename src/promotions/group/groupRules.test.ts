/*
 * Calls the handlers and reading functions of group purchases directly with small hand-made
 * replies, and compares the texts and states that come out. Nothing is rendered or fetched. An
 * order's headline is tested along its real path: `readGroupOrder` first turns the reply into a
 * view, then `getOrderDealStatusDesc` words it. Times come from `at` and a basic group from
 * `groupInfo`, so the expected clock times follow from the hours passed in.
 */
import { describe, expect, test } from 'vitest'
import { readGroup } from './detail/groupView'
import type { GroupPurchaseCampaign, GroupPurchaseOrderItem } from './groupRecords'
import { rowTimeText, timeLeftText } from './groupTexts'
import { getOrderDealStatusDesc, readGroupOrder } from './orders/detail/orderView'
import { GroupPurchaseListsHandler } from './orders/list/GroupPurchaseListsHandler'
import { GroupPurchaseProductDetailHandler } from './product/GroupPurchaseProductDetailHandler'

describe('the product', () => {
  // The person count is the id plus one, so an expected count tells which campaign was picked.
  const campaign = (campaignId: number, currentPrice: number, grouponType = '01'): GroupPurchaseCampaign => ({
    ...{ campaignId, currentPrice, grouponType, groupPersonCount: campaignId + 1 },
    ...{ name: '加湿器', originalPrice: 399, beginTime: 1000, endTime: 2000 }
  })

  // The campaign runs from 1000 up to but not including 2000: 1000 and 1999 give status 1, 2000
  // gives status 2. Only type 01 shows the number of people on the left, and only its ended
  // campaign has nothing on the right.
  test.each([
    [999, '01', 0, { hasCount: true, disable: true }, '5人在拼团', '查看更多'],
    [1000, '01', 1, { hasCount: false, disable: false }, '5人在拼团', '查看更多'],
    [2000, '01', 2, { hasCount: false, disable: true }, '5人在拼团', null],
    [2000, '02', 2, { hasCount: false, disable: true }, '我的拼团', '查看更多'],
    [1999, '03', 1, { hasCount: false, disable: false }, '我的拼团', '查看更多'],
    [2000, '03', 2, { hasCount: false, disable: true }, '中奖名单', '查看更多']
  ])(
    'at %i a campaign of type %s has status %i',
    (currentTime, type, campaignStatus, button, groupLeft, groupRight) => {
      const reply = { currentTime, spellingPersonCount: 5, grouponDefinitionList: [campaign(1, 99, type)] }
      const view = new GroupPurchaseProductDetailHandler().handleGroupInit(reply)
      expect(view).toMatchObject({ campaignStatus, bottomGroupButton: button, groupLeft, groupRight })
    }
  )

  // Of 99, 59, 59 the second campaign wins with its 3 people; the equal third one would give 4. A
  // price of 0 counts as the lowest and isn't taken for a missing one. The current campaign
  // remains the first in both cases.
  test.each([
    [[99, 59, 59], 59, 3],
    [[0, 5], 0, 2]
  ])('of the prices %j the first lowest one is shown', (prices, lowestPrice, lowestPriceGroupPersonCount) => {
    const grouponDefinitionList = prices.map((price, index) => campaign(index + 1, price))
    const view = new GroupPurchaseProductDetailHandler().handleGroupInit({ currentTime: 0, grouponDefinitionList })
    expect(view).toMatchObject({ lowestPrice, lowestPriceGroupPersonCount, currentCampaign: { campaignId: 1 } })
  })

  test('every load returns to the size that the page was opened with', () => {
    const reply = { currentTime: 0, grouponDefinitionList: [campaign(1, 99), campaign(2, 59)] }
    const handler = new GroupPurchaseProductDetailHandler()
    handler.setCampaignId(2)
    handler.handleGroupInit(reply)
    // The answer tells whether the choice changed: size 2 is already current, size 1 is new.
    expect([campaign(2, 59), campaign(1, 99)].map((option) => handler.setCurrentCampaign(option))).toEqual([
      false,
      true
    ])
    expect(handler.getCurrentCampaignId()).toBe(1)
    expect(handler.handleGroupInit(reply).currentCampaign?.campaignId).toBe(2)
  })
})

test.each([
  [{ d: 0, h: 0, m: 5, s: 9 }, '剩余05:09', '00:05:09'],
  [{ d: 0, h: 1, m: 5, s: 9 }, '剩余01:05:09', '01:05:09'],
  [{ d: 1, h: 0, m: 5, s: 9 }, '剩余1天:00:05:09', '1天00:05:09']
])('%j reads %s in a row and %s elsewhere', (left, inRow, elsewhere) => {
  expect([rowTimeText(left), timeLeftText(left)]).toEqual([inRow, elsewhere])
})

/**
 * Months count from 0, so this is 5 March, at 4 minutes and 9 seconds past the given hour.
 */
const at = (hour: number) => new Date(2024, 2, 5, hour, 4, 9).getTime()
const groupInfo = { campaignId: 7, groupStatus: 0, remainingNumber: 2, endTime: at(23), successTime: at(9) }

test('a group keeps what a later reply leaves out, but not its share and its lottery', () => {
  const grouponDefinition = { grouponType: '03', rule: ['规则'] }
  const first = readGroup({ currentTime: 1, groupInfo, grouponDefinition, lotteryId: 4, shareInfoBean: {} }, null)
  const later = readGroup({ currentTime: 2, grouponDefinition: { grouponType: '01', rule: [] } }, first)
  // The second reply has no `groupInfo` and an empty rule list, so the group's fields and the rule
  // of the first remain. Lottery and share are taken from the latest reply alone and become null.
  expect(later).toEqual({ ...first, currentServerTime: 2, lotteryId: null, shareObj: null })
  // Values of the wrong kind where lists belong must read as empty lists, as the screens go
  // through them.
  const nonsense = { recommendList: true, memberInfoList: {}, grouponDefinition: { rule: 'abc' } } as never
  expect(readGroup(nonsense, null)).toMatchObject({ recommendList: [], groupMemberList: [], groupRule: [] })
})

const SUCCEEDED = '拼团时间：2024-03-05 09:04:09'
/**
 * The order is created at 08:04:09, and the five minutes allowed for paying make it 08:09:09.
 */
const FAILED = '失败时间：2024-03-05 08:09:09'

// Phase 9 in a complete group of type 03 awaits the lottery, while phase 21 of the same type
// awaits delivery. Phase 29 has no title of its own and falls back to the shipped one, but with
// the time of success. Codes 7 and 55 are both unknown and must still give a readable title.
test.each([
  [0, 9, '01', { title: '拼团中，还差2人', hint: '邀请好友拼团，提高成功率！' }],
  [0, 1, '01', { title: '拼团中', hint: '邀请好友拼团，提高成功率！' }],
  [1, 9, '01', { title: '拼团成功，待发货', hint: SUCCEEDED }],
  [1, 9, '03', { title: '拼团成功，待抽奖', hint: SUCCEEDED }],
  [1, 21, '03', { title: '拼团成功，待发货', hint: SUCCEEDED }],
  [1, 22, '01', { title: '拼团成功，已发货', hint: '发货时间：2024-03-05 10:04:09' }],
  [1, 29, '01', { title: '拼团成功，已发货', hint: SUCCEEDED }],
  [1, -3, '01', { title: '拼团成功，退款中', hint: SUCCEEDED }],
  [1, -4, '02', { title: '拼团成功，已退款', hint: SUCCEEDED }],
  [1, -99, '01', { title: '拼团成功，已退款', hint: SUCCEEDED }],
  [-1, -1, '01', { title: '拼团失败：支付失败', hint: FAILED }],
  [-1, -3, '01', { title: '拼团失败，退款中', hint: FAILED }],
  [-1, -99, '01', { title: '拼团失败，已退款', hint: FAILED }],
  [-1, -4, '01', { title: '拼团失败', hint: FAILED }],
  [2, 1, '01', { title: '待支付，离成功开团只差一步', countsDown: true }],
  [2, -6, '01', { title: '用户取消' }],
  [7, 55, '01', { title: '无法识别' }]
])('group status %i with an order in phase %i (type %s)', (groupStatus, dealPhase, grouponType, expected) => {
  const reply = {
    currentTime: at(11),
    sentTime: at(10),
    groupInfo: { ...groupInfo, groupStatus },
    grouponDefinition: { grouponType },
    orderInfo: { dealPhase, createdTime: at(8) } as never
  }
  expect(getOrderDealStatusDesc(readGroupOrder(reply, null))).toEqual(expected)
})

describe('the cards of my orders', () => {
  const item = (change: Partial<GroupPurchaseOrderItem>) => ({ groupId: 8, orderCode: 'A', ...change })

  // A price of 0 is written out as 0.00, whereas a fee of 0 or none reads as free delivery. The
  // unknown status 77 leaves its text empty, hence the leading space, and gives no button.
  test.each([
    [{ userGroupStatus: 1, price: 9.5, deliveryFee: 9.5 }, '未支付 应付金额¥9.50（运费9.5元）去支付'],
    [{ userGroupStatus: 2, price: 0, deliveryFee: 0 }, '拼团中 实付金额¥0.00（免运费）邀请好友拼团'],
    [{ userGroupStatus: 3, price: 1, grouponType: '02' }, '拼团成功 实付金额¥1.00（免运费）查看物流'],
    [{ userGroupStatus: 3, price: 1, grouponType: '03' }, '拼团成功 实付金额¥1.00（免运费）'],
    [{ userGroupStatus: 77, price: 1 }, ' 实付金额¥1.00（免运费）']
  ])('%j', (change, expected) => {
    const texts = new GroupPurchaseListsHandler()
      .getPurchaseLists({ list: [item(change)] })
      .map((row) => `${row.status} ${row.costName}¥${row.price}${row.deliveryFee}${row.buttonList[0]?.desc ?? ''}`)
    expect(texts).toEqual([expected])
  })

  test('two orders of one group that stand alike each open their own', () => {
    const handler = new GroupPurchaseListsHandler()
    const list = ['A', 'B'].map((orderCode) => item({ orderCode, userGroupStatus: 4 }))
    // Group and status are the same for both, so only the order code keeps their keys apart.
    // Without it the second entry would replace the first and both cards would open B.
    expect(handler.getPurchaseLists({ list }).map(({ key }) => handler.getLogicObj(key)?.orderCode)).toEqual(['A', 'B'])
  })
})
