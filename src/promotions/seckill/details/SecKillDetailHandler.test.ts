/*
 * Checks how SecKillDetailHandler picks the button, when it shows the wait for a further round,
 * and what a later reply leaves alone. The cases are changes to one running campaign, on sale from
 * 100 to 200 with the clock at 150. `getUIObj` runs before `getButtonObj`, which relies on the
 * status stored by it.
 */
import { expect, test } from 'vitest'
import { buttonType as type } from '../tables'
import type { SecKillCampaign } from './records'
import { SecKillDetailHandler } from './SecKillDetailHandler'

const commodity = { skuId: 1, skuName: '水壶', imgList: ['a.png'], price: 9.9, stock: 1 }
/**
 * `beginTime` equals `startTime`, so no earlier round is assumed unless a case sets one.
 */
const running = { campaignId: 7, commodity, beginTime: 100, startTime: 100, endTime: 200, currentTime: 150 }
const noStock = { commodity: { ...commodity, stock: 0 } }

const regular = { isNewUser: false, isMember: false }
const member = { isNewUser: false, isMember: true }
const visitor = { isNewUser: true, isMember: false }

// Several rows pin down precedence: a regular at time 1 gets ONLY_NEW and not WILL_BEGIN, and no
// stock beats a held qualification. An undefined type stands for a campaign that can't be judged,
// whose button must be disabled.
test.each<[string, Partial<SecKillCampaign>, typeof regular, number | undefined, boolean]>([
  ['just before the start', { currentTime: 99 }, regular, type.WILL_BEGIN, true],
  ['at the start', { currentTime: 100 }, regular, type.BUY, false],
  ['at the end', { currentTime: 200 }, regular, type.BUY, false],
  ['just after the end', { currentTime: 201 }, regular, type.END, true],
  ['without an end', { endTime: null }, regular, type.BUY, false],
  ['without stock', noStock, regular, type.SELLOUT, true],
  ['with a qualification', { hasSubmitQualification: 1 }, regular, type.UN_PAY, false],
  ['with an order', { hasSubmitQualification: 2 }, regular, type.UN_PAY, false],
  ['with a qualification that is no more', { hasSubmitQualification: 3 }, regular, type.BUY, false],
  ['with a qualification and no stock', { ...noStock, hasSubmitQualification: 1 }, regular, type.SELLOUT, true],
  ['for newcomers, to a visitor', { targetUserScope: 2 }, visitor, type.BUY, false],
  ['for newcomers, to a regular', { targetUserScope: 2, currentTime: 1 }, regular, type.ONLY_NEW, false],
  ['for members and over, to others', { targetUserScope: 3, currentTime: 201 }, visitor, type.ONLY_MEMBER, false],
  ['for members and over, to a member', { targetUserScope: 3, currentTime: 201 }, member, type.END, true],
  ['without a time', { currentTime: undefined }, regular, undefined, true],
  ['without a product', { commodity: null }, regular, undefined, true]
])('the button %s', (_name, change, identity, expected, disabled) => {
  // The handler keeps state between calls, so each row gets its own.
  const handler = new SecKillDetailHandler()
  handler.getUIObj({ ...running, ...change })
  expect(handler.getButtonObj(identity)).toMatchObject({ type: expected, disabled, hasPay: expected === type.UN_PAY })
})

// Both conditions are needed. At 50 the sale hasn't started, and 10 lies before the start at 100;
// with `beginTime` left at 100 there is no earlier round, and at 150 the wait is over.
test.each([
  [{ currentTime: 50, beginTime: 10 }, true],
  [{ currentTime: 50 }, false],
  [{ beginTime: 10 }, false]
])('with %j the wait for a further round is shown: %s', (change, expected) => {
  expect(new SecKillDetailHandler().getUIObj({ ...running, ...change })?.campaignObj.showBeginTime).toBe(expected)
})

test('a later reply leaves the button, the description, and whatever it lacks of product and share', () => {
  const handler = new SecKillDetailHandler()
  expect(() => handler.getButtonObj(regular)).toThrow('活动数据出错')
  handler.getUIObj({ ...running, rules: ['限购1件'], shareInfo: { shareTitle: '快来' } })
  handler.getButtonObj(regular)
  handler.getSecKillListTab(['long.png'])
  // This reply has a product but no `shareInfo`, so the earlier share title has to survive it. Its
  // missing `rules` empty the rules tab.
  handler.getUIObj(running)
  // At 201 the sale has ended, yet the button still says BUY because `getButtonObj` wasn't called
  // again. The empty `imgList` makes the handler keep the former product.
  expect(handler.getUIObj({ ...running, currentTime: 201, commodity: { skuId: 1, imgList: [] } })).toMatchObject({
    product: commodity,
    shareObj: { title: '快来', price: 9.9 },
    buttonObj: { type: type.BUY },
    secKillListTab: [{ imgs: ['long.png'] }, { list: [] }]
  })
})
