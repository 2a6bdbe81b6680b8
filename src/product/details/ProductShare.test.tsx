/*
 * Runs the whole details page against the simulated services and checks what sharing a product
 * produces. The first test follows the sharer's identity from the request for the mini code to the
 * card handed to the native share manager; the other two look at the poster. In the first two,
 * prepare alters the simulated answers that the page will meet.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { productOf } from '../../../simulator/services/routes/products'
import { goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { loginStore } from '../../shell/login/loginStore'

test('who signs in on the page shares in their own name, and without a marketing picture the card has the product’s', async () => {
  // Stands in for the native call, so the card can be inspected and nothing leaves the test.
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockReturnValue()
  const { skuId } = goods.fridge
  const sound = productOf({ skuId })
  // With no marketing pictures the card must fall back to the first of the product's own images,
  // which the last expectation checks.
  const spuTradeInfo = { ...sound.spuTradeInfo, marketingImgs: null }
  const prepare = () => world.replace(serve(api.PRODUCT_DETAIL, () => succeed({ ...sound, spuTradeInfo })))
  const { host, pressAll } = await renderScene('DetailsPage', { user: null, params: { skuId }, prepare })
  // The scenes in order of request: index 0 is that of the guest, index 1 that of the signed-in
  // user.
  const scenes = () => world.requests(api.GET_MINI_CODE).map(({ body }) => body.scene)
  const product = `sourceChannel=3&actionID=102016&skuId=${skuId}`

  await pressAll('分享')
  // A guest still gets a code: both sharer fields are present but empty.
  await vi.waitFor(() => expect(scenes()).toEqual([`sharedBy=&sharedUserId=&${product}`]))
  await pressAll('关闭')
  // The host changes the user first; checkLogin then lets the store notice it, inside act because
  // the page redraws.
  host.change({ userId: '10001' })
  await act(async () => void (await loginStore.checkLogin()))
  await pressAll('分享', '微信好友')
  const own = `sharedBy=U10001&sharedUserId=10001&${product}`
  await vi.waitFor(() => expect(shareCard).toHaveBeenCalled())
  expect(scenes()[1]).toBe(own)
  // The path carries the same scene as the code, so both ways in credit the same sharer.
  expect(shareCard.mock.lastCall?.[0]).toMatchObject({
    path: `pages/entryPage/entryPage?${own}`,
    hdImageUri: sound.spuTradeInfo.images?.[0]
  })
})

test('a poster tells the reduced price and the earnings, and is not saved without its code', async () => {
  // Keeps the warnings of this run out of the test output.
  vi.spyOn(console, 'warn').mockReturnValue()
  const { skuId, name, reduced, price } = goods.washer
  const prepare = () => {
    // Refusing the code leaves the poster without one, which is what makes saving fail below.
    world.refuse(api.GET_MINI_CODE)
    world.replace(serve(api.GET_PROFIT_DATA, () => succeed([{ skuId, profit: 12.5 }])))
  }
  const { pressAll } = await renderScene('DetailsPage', { params: { skuId }, prepare })
  await pressAll('分享')
  await screen.findByText('预估收益0～¥12.5，以购买者实付价格为准')
  // Two levels up from the hint is an element that also holds the name and both prices, reduced
  // price first.
  const poster = screen.getByText('长按识别查看商品').parentElement?.parentElement
  expect(poster?.textContent).toContain(`${name}¥${reduced}¥${price}`)
  await pressAll('保存到手机')
  await screen.findByText('保存失败，无效参数')
})

test('the poster of a pre-sale shows the picture of its card', async () => {
  const { skuId } = specialGoods.preSaleDeposit
  const { press } = await renderScene('DetailsPage', { params: { skuId } })
  await screen.findByText('立即预定')
  await press('分享')
  const dialog = await screen.findByRole('dialog')
  // A pre-sale poster has to fall back to this first marketing picture. The end of src is
  // compared, as the address may have something in front.
  const [picture] = productOf({ skuId }).spuTradeInfo.marketingImgs
  expect([...dialog.querySelectorAll('img')].some(({ src }) => src.endsWith(String(picture)))).toBe(true)
})
