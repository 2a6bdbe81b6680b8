import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { coinsText } from './cardMeasures'

test.each([
  ['10001', '会员中心', '免费清洗', '已享有全部8项权益'],
  ['10003', '开通PLUS年卡', '新人礼包', '开通即回本 立得688元开卡大礼包']
])('the card of %s offers "%s" and the rights of their grade', async (user, link, right, note) => {
  const { press, reports } = await renderScene('ServicePage', { user })
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  await screen.findByText(note)
  await press(link)
  await press(right)
  expect(jump.mock.calls).toEqual([[{ actionID: 113000 }], [{ actionID: 113000 }]])
  const place = { featurepage_id: 1002, module_name: '会员卡片' }
  await vi.waitFor(() =>
    expect(reports.filter(({ category }) => category.includes('widget-member'))).toMatchObject([
      { category: 'click-tovramall-widget-member-details', value: place },
      { category: 'click-tovramall-widget-member-icon', value: { ...place, box_name: right } }
    ])
  )
})

test('a balance is exact up to a hundred thousand', () => {
  expect([undefined, 100000, 100001].map(coinsText)).toEqual(['0', '100000', '10万+'])
})
