/*
 * Checks the member block in its self-loading mode against a simulated shop, and then its store
 * alone. The first test renders the block and follows a press to the jump and the handlers; the
 * second forces a late reply and a refusal and looks at what the store still holds.
 */
import { render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { PlusVipTypeEnum } from '../../foundation/enums/WidgetEnums'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { PlusVipWidget } from './PlusVipWidget'
import { PlusVipWidgetStore } from './PlusVipWidgetStore'

test('a member block loads the content of its labels, opens it itself and has the press told', async () => {
  const { press } = await startShop()
  // The jump is replaced, so the test sees its arguments without leaving the block.
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  const [onItemPress, onHeaderItemPress] = [vi.fn(), vi.fn()]
  const labelIds = [12]
  render(
    <PlusVipWidget
      cardType={PlusVipTypeEnum.GOODS_MODE}
      moduleName="妙招"
      {...{ labelIds, onItemPress, onHeaderItemPress }}
    />
  )
  // No subTitle is passed, so the default text has to appear; getByText throws if it does not.
  screen.getByText('副标题')

  await press('养猫家庭的地面，我只做这三步')
  expect(jump.mock.calls).toEqual([[{ actionID: 120002, source: 1, labelIds, articleId: 5102 }]])
  expect(onItemPress.mock.calls).toEqual([[{ moduleName: '妙招', content_info: { id: 5102, type: 2, labelIds } }]])
  // The card lies inside the block's own press area, and its press must not count as one on the
  // header.
  expect(onHeaderItemPress).not.toHaveBeenCalled()
})

test('its content survives a failure and a late reply', async () => {
  await startShop()
  vi.spyOn(console, 'warn').mockReturnValue()
  const store = new PlusVipWidgetStore()
  // Only the first request hangs, so the one for label 12 is answered before the one for label 11.
  const release = world.hang(portable.PLUS_VIP_RECOMMEND, { once: true })
  const late = store.fetchcontentListData([11])
  await store.fetchcontentListData([12])
  release()
  await late
  world.refuse(portable.PLUS_VIP_RECOMMEND)
  // Called without labels, the store asks again for the last ones, [12].
  await store.fetchcontentListData()
  // Label 12 alone shows both things: the late reply for 11 was dropped, and the refusal did not
  // empty the list.
  expect(new Set(store.contentList.map(({ labels }) => labels?.[0]?.id))).toEqual(new Set([12]))
  expect(store.errorMsg).not.toBeNull()
})
