/*
 * Drives the delay picker through the simulated shop and checks what its owner is told, what goes
 * to the order service and what the line shows. Each test calls start, draws the picker with some
 * props, presses texts by name and draws it again to play the owner whose props have changed. Told
 * records the owner's callback, and sent reads the days out of the recorded requests.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { DelayDeliveryPicker, type DelayDeliveryPickerProps } from './DelayDeliveryPicker'

async function start() {
  const shop = await startShop()
  const told = vi.fn()
  const days = { delayDeliveryBeginTime: '2031-03-05', delayDeliveryEndTime: '2031-04-20' }
  const draw = (props: DelayDeliveryPickerProps) =>
    act(() => showModal(<DelayDeliveryPicker {...days} onDeliverySelected={told} {...props} />))
  async function press(...names: string[]) {
    for (const name of names) {
      // Every press happens at least a second after the one before it on the mocked clock.
      vi.setSystemTime(Date.now() + 1000)
      await shop.press(name)
    }
  }
  return { draw, press, told }
}

const sent = () => world.requests(api.PUT_DELAY_DELIVERY_TIME).map(({ query }) => query.delayDeliverTime)

test('before there is an order the line tells its owner the local day and draws the owner’s choice', async () => {
  const { draw, press, told } = await start()
  draw({})
  await press('去选择', '完成')
  screen.getByText('去选择')
  // The picker keeps no choice of its own without an order code, so the line changes only once the
  // owner hands the day back.
  draw({ selectedTime: told.mock.lastCall?.[0] })
  await press('2031-03-05', '完成', '2031-03-05', '重置')
  // Months count from 0, so this is 5 March, the first day on offer. Accepting the same day again
  // adds no call: only the first choice and the reset are told.
  expect(told.mock.calls).toEqual([[new Date(2031, 2, 5)], [null]])
  expect(sent()).toEqual([])
})

test('the order’s own day replaces the accepted one once the order tells of a further change', async () => {
  const { draw, press } = await start()
  const order = { orderCode: 'LD8801000101', type: 2 }
  draw({ ...order, delayDeliverTimes: 0, delayDeliverCurrentTime: '2031-03-01' })
  await press('2031-03-01', '确认')
  await screen.findByText('2031-03-05')
  // The count going from 0 to 2 is what makes the picker drop its accepted 2031-03-05; a new
  // current day alone would stay hidden behind it.
  draw({ ...order, delayDeliverTimes: 2, delayDeliverCurrentTime: '2031-03-20' })
  screen.getByText('2031-03-20')
})

test('the last change of an order asks first, counts only when it is accepted, and locks the line', async () => {
  const { draw, press, told } = await start()
  // Two of three changes are used up, so the next one has to pass the extra question.
  draw({ orderCode: 'LD8801000101', type: 2, delayDeliverTimes: 2, delayDeliverCurrentTime: '2031-03-01' })
  await press('2031-03-01', '确认', '取消')
  world.refuse(api.PUT_DELAY_DELIVERY_TIME, { once: true })
  await press('2031-03-01', '确认', '确认')
  await screen.findByText('修改延迟发货时间失败，请联系客服！')
  await press('2031-03-01', '确认', '确认', '2031-03-05')
  expect(screen.queryByText('确认')).toBeNull()
  // The cancelled try sends nothing, while the refused and the accepted one each send a request.
  // Only the accepted one is told to the owner.
  expect([sent(), told.mock.calls.length]).toEqual([['2031-3-5', '2031-3-5'], 1])
})
