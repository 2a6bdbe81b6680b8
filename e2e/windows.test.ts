import { expect, test } from 'vitest'
import { goods } from '../simulator/services/samples/goods'
import { openDesk } from './phone'

/** A message opens the search over the open window; the back key leads back to it. */
async function interrupt({ phone, press, runAction }: Awaited<ReturnType<typeof openDesk>>) {
  const window = phone.getByRole('dialog')
  await window.waitFor()
  await runAction({ actionID: 102003 })
  await phone.getByText('热门推荐').waitFor()
  await window.waitFor({ state: 'hidden' })
  await press('返回键')
  await window.waitFor()
  expect(await window.evaluate((box) => box.contains(document.activeElement)), 'the keyboard is back too').toBe(true)
}

test('a sheet makes room for the screen that a message opens, and is back with what was typed', async () => {
  const desk = await openDesk()
  await desk.runAction({ actionID: 108002 })
  await desk.phone.getByText('兑换优惠券').click()
  const field = desk.phone.getByPlaceholder('请输券码')
  await field.fill('LD2026')
  await interrupt(desk)
  expect(await field.inputValue()).toBe('LD2026')
})

test('so does a video over the whole screen', async () => {
  const desk = await openDesk()
  await desk.runAction({ actionID: 102001, skuId: goods.frenchFridge.skuId })
  const video = desk.phone.locator('video')
  // On a slow machine its end would close it before the press.
  await video.evaluate((element: HTMLVideoElement) => {
    element.loop = true
  })
  await video.click()
  await interrupt(desk)
})
