/*
 * Plays the member card inside a whole simulated ServicePage, for a PLUS member, an ordinary
 * shopper and a member whose membership request is refused at first. RouterMapper.jump is replaced
 * by a mock, so a press shows where it would lead without leaving the page.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { coinsText } from './cardMeasures'

test.each([
  ['10001', 'PLUS会员', '会员中心', '免费清洗', '已享有全部8项权益'],
  ['10003', '普通用户', '开通PLUS年卡', '新人礼包', '开通即回本 立得688元开卡大礼包']
])('the card of %s, %s, offers "%s" and the rights of their grade', async (user, grade, link, right, note) => {
  const { press, reports } = await renderScene('ServicePage', { user })
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  await screen.findByText(grade)
  screen.getByText(note)
  await press(link)
  await press(right)
  // Both presses, on the link and then on the right, must end at the same target for either grade.
  expect(jump.mock.calls).toEqual([[{ actionID: 113000 }], [{ actionID: 113000 }]])
  const place = { featurepage_id: 1002, module_name: '会员卡片' }
  await vi.waitFor(() =>
    expect(reports.filter(({ category }) => category.includes('widget-member'))).toMatchObject([
      { category: 'click-tovramall-widget-member-details', value: place },
      { category: 'click-tovramall-widget-member-icon', value: { ...place, box_name: right } }
    ])
  )
})

test('a member whose membership could not be read is led to the centre, not to the purchase', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // The refusal has to be in place before the page first asks, hence the prepare step. It hands
  // back the function that lifts it.
  let mend = () => {}
  const prepare = () => {
    mend = world.refuse(portable.GET_MEMBERSHIP_BASE_INFO)
  }
  const { press, reports } = await renderScene('ServicePage', { prepare })
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  await screen.findByText('--')
  // An unread membership must not pass for the ordinary grade. Once mended, the press itself
  // fetches it, so the card turns into that of a PLUS member.
  expect(screen.queryByText('普通用户')).toBeNull()
  mend()
  await press('开通PLUS年卡')
  await vi.waitFor(() => expect(jump.mock.calls).toEqual([[{ actionID: 113000 }]]))
  screen.getByText('PLUS会员')
  expect(reports.filter(({ category }) => category === categoryConf.MEMBER_CARD_DETAILS)).toHaveLength(1)
})

test('a balance is exact up to a hundred thousand', () => {
  expect([undefined, 0, 100000, 100001].map(coinsText)).toEqual(['--', '0', '100000', '10万+'])
})
