/*
 * Runs the evaluation form and the detail page against simulated services and checks what is sent
 * and which page is left on show. Most tests hold back or fail a reply, act while it is
 * outstanding, and then let it through. The recorded requests are the main evidence, since a press
 * that must have no effect shows up only as a request that isn't there.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { goods } from '../../../simulator/services/samples/goods'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

const type = (value: string) => fireEvent.change(screen.getByLabelText('评价内容'), { target: { value } })
const litStars = () => screen.queryAllByRole('checkbox', { checked: true }).length
const sent = () => world.requests(api.SUBMIT_COMMENT).map(({ body }) => body)

test('what is sent is the text at the press, once, and never one of emoji only', async () => {
  const scene = await renderScene('CommentFormPage')
  const pop = vi.spyOn(NavigationHelper, 'pop').mockReturnValue()
  await screen.findByText(goods.aircon.name)
  type('不错')
  // Nothing may go out for the first press, as no star is lit yet. The second press on the fourth
  // star takes it back, which leaves three.
  await scene.pressAll('提交', '4星', '4星')
  expect(litStars()).toBe(3)
  type('😀😀')
  await scene.pressAll('提交')

  // With the reply held back, the second of the two presses below falls into the time when the
  // first is still being sent.
  const release = world.hang(api.SUBMIT_COMMENT)
  type('很')
  type('很安静😀')
  await scene.pressAll('提交', '提交')
  release()
  await screen.findByText('您已成功评价')
  // The array must match in length too, so this also proves that neither the early presses nor the
  // double one sent anything more.
  expect(sent()).toMatchObject([{ content: '很安静', score: 3, isAdditional: 0, picList: [] }])
  expect(pop).toHaveBeenCalledOnce()
})

test('stars chosen before the form knows of a first evaluation are not sent with the appended one', async () => {
  let release = () => {}
  const scene = await renderScene('CommentFormPage', {
    params: { orderCode: 'LD8801000118' },
    prepare: () => {
      // The stars have to be pressed before the stored evaluations arrive, while the form can't
      // know that this will be an appended one.
      release = world.hang(api.QUERY_ORDEREVALUATE_INFO)
    }
  })
  vi.spyOn(NavigationHelper, 'pop').mockReturnValue()
  await scene.pressAll('2星')
  type('还是很好')
  release()
  await screen.findByPlaceholderText('追加一下你的使用体验吧～')
  // Going back with text in the form asks first, and 取消 stays, so the text is still there to be
  // sent.
  await scene.pressAll('返回', '取消', '追加评价')
  await screen.findByText('您已成功评价')
  expect(sent()).toMatchObject([{ skuId: goods.microwave.skuId, content: '还是很好', score: 0, isAdditional: 1 }])
})

test('a line with both evaluations gives way to their detail', async () => {
  await renderScene('CommentFormPage', { params: { orderCode: 'LD8801000113' }, leadsTo: 'CommentDetailPage' })
  expect(await screen.findAllByText('澜朵回复：')).toHaveLength(2)
  // The form must be gone from the routes, not just covered, or going back from the detail would
  // lead to it again.
  expect(NavigationHelper.router?.navigation.routes.map(({ routeName }) => routeName)).not.toContain('CommentFormPage')
})

test.each([
  ['order', api.ORDER_DETAIL],
  ['stored evaluations', api.QUERY_ORDEREVALUATE_INFO]
])('a form whose %s could not be loaded keeps the text, and sends it after a retry', async (_name, endpoint) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  let release = () => {}
  const scene = await renderScene('CommentFormPage', {
    params: { orderCode: 'LD8801000118' },
    prepare: () => {
      release = world.hang(endpoint)
      // Only the first request fails. The retry then hangs until it is released, which gives the
      // test time to press submit in between.
      world.fail(endpoint, { once: true })
    }
  })
  vi.spyOn(NavigationHelper, 'pop').mockReturnValue()
  type('还是很好')
  await scene.pressAll('5星', '提交', '重新加载')
  await vi.waitFor(() => expect(world.requests(endpoint)).toHaveLength(2))
  await scene.pressAll('提交')
  // Until the retry is answered the form can't tell a first evaluation from an appended one, so
  // the press must send nothing.
  expect(sent()).toEqual([])
  release()
  await screen.findByPlaceholderText('追加一下你的使用体验吧～')
  await scene.pressAll('追加评价')
  await screen.findByText('您已成功评价')
  // The five stars chosen earlier are dropped because the line turns out to have a first
  // evaluation already. The text survives.
  expect(sent()).toMatchObject([{ content: '还是很好', score: 0, isAdditional: 1 }])
})

test('a line without a list of evaluations gets its first, whose form leaves only once it shows', async () => {
  const scene = await renderScene('CommentFormPage', {
    prepare: () => world.replace(serve(api.QUERY_ORDEREVALUATE_INFO, () => succeed(null)))
  })
  await screen.findByText(goods.aircon.name)
  type('不错')
  const release = world.hang(api.SUBMIT_COMMENT)
  await scene.pressAll('5星', '提交')
  // Another page now covers the form while its submission is still open. Leaving at once would
  // close that page instead of the form.
  act(() => NavigationHelper.open('MiddlePage'))
  await scene.opened('MiddlePage')
  release()
  await screen.findByText('您已成功评价')
  expect(scene.top().scene).toBe('MiddlePage')
  act(() => NavigationHelper.pop())
  // Once the covering page is gone the form is on top again and leaves by itself.
  await vi.waitFor(() => expect(scene.top().scene).not.toMatch(/MiddlePage|CommentFormPage/))
})

test('a form whose goods are not in the order sends nothing', async () => {
  const scene = await renderScene('CommentFormPage', { params: { skuId: goods.lock.skuId } })
  await vi.waitFor(() => expect(world.requests(api.ORDER_DETAIL)).toHaveLength(1))
  type('不错')
  await scene.pressAll('5星', '提交')
  // Without a matching line there are no ids, so neither the stored evaluations are asked for nor
  // anything submitted.
  expect([...sent(), ...world.requests(api.QUERY_ORDEREVALUATE_INFO)]).toEqual([])
})

test.each([
  ['is refused', () => world.refuse(api.QUERY_ORDEREVALUATE_INFO, { once: true })],
  [
    'has no result',
    () =>
      world.replace(
        serve(api.QUERY_ORDEREVALUATE_INFO, () => succeed(null)),
        { once: true }
      )
  ]
])('a detail without a first evaluation is empty, and one whose query %s is not', async (_name, prepare) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('CommentDetailPage', {
    params: { orderId: 1_000_106, skuId: goods.aircon.skuId },
    prepare
  })
  // The retry button shows that the first query counted as a failure. The second gets the ordinary
  // answer, which holds no first evaluation, and so ends in the empty view.
  await press('重新加载')
  await screen.findByTestId('status-empty')
})
