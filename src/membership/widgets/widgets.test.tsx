/*
 * Opens a whole page in the simulator and checks its coin widgets from outside: the texts that
 * appear, the jumps they ask for and the events they report. `RouterMapper.jump` is replaced by a
 * mock, so that a press leaves the page in place and its arguments can be read.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { couponKinds } from '../../../simulator/services/samples/couponKinds'
import { partnerRights } from '../../../simulator/services/samples/partnerRights'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'

/**
 * Goes in as the page's parameter and is expected back as `featurepage_id` in the reports.
 */
const layoutId = 10869

/**
 * A null user opens the page as a visitor.
 */
const open = (user: string | null) => renderScene('SpecialPage', { user, params: { layoutId } })
const sees = (text: string) => screen.findByText(text)

test('a visitor is invited in place of a balance, and reaches the link after signing in', async () => {
  const { press } = await open(null)
  await sees('我的澜币')
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  await press('我的澜币')
  await sees('陈家明')
  // The first press has only brought up the sign-in. The jump may come only after an account has
  // been picked.
  expect(jump).not.toHaveBeenCalled()
  await press('陈家明')
  await sees('120')
  expect(jump.mock.calls).toMatchObject([[{ actionID: 113003 }]])
})

test('coupons and rights report that they were seen, and which of them was pressed', async () => {
  const { press, reports } = await open('10001')
  const reported = (key: string) => reports.filter(({ category }) => category === key).map(({ value }) => value)
  await sees('3680')
  await sees('今日剩余200')
  await sees('20+¥8')
  // The exposure is sent by a timer, so it has to be waited for. Exactly one is expected.
  await vi.waitFor(() => expect(reported(categoryConf.EXPOSE_TOVROMALL_EQUITY_EXCHANGE)).toHaveLength(1))
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  const { soldOut, topUp } = partnerRights
  // Pressed one after another. The sold-out right stands in the middle and must leave neither a
  // jump nor a click in the lists below.
  for (const { name } of [couponKinds.forCoins, soldOut.good, topUp.good]) await press(name)

  // The samples hold numbers where the widgets pass strings.
  const [couponDefId, campaignId] = [couponKinds.forCoins.cmpnId, topUp.campaignId].map(String)
  expect(jump.mock.calls).toMatchObject([
    [{ actionID: 103006, couponDefId, layoutId }],
    [{ actionID: 103007, campaignId, layoutId }]
  ])
  const place = { featurepage_id: layoutId }
  expect(reported(categoryConf.SHOW_LAN_COIN_EXCHANGE)).toEqual([place])
  expect(reported(categoryConf.CLICK_LAN_COIN_EXCHANGE)).toEqual([{ ...place, prize_type: 1, prize_id: couponDefId }])
  expect(reported(categoryConf.CLICK_TOVROMALL_EQUITY_EXCHANGE_PRICE)).toEqual([
    { ...place, equity_id: campaignId, membership: 3 }
  ])
})
