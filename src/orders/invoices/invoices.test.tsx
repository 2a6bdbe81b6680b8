/*
 * Checks the invoice code from its request numbers up to whole scenes. The first two tables call
 * applyRequestOf and blocksOf directly; the other tests render a page against the simulated
 * services and steer replies through world, by refusing, hanging, losing or replacing them. Counts
 * of recorded requests show whether a list was reloaded or an application sent twice.
 */
import { fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { shoppers } from '../../../simulator/services/shop/customers'
import { orderRecordOf } from '../../../simulator/services/shop/orderRecords'
import { orderOf } from '../../../simulator/services/shop/orders'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { blocksOf } from './invoiceBlocks'
import { applyRequestOf } from './invoiceRecords'

/**
 * Title and company differ so that the header shows which was taken; the empty tax number has to
 * arrive as null.
 */
const typed = { invoiceTitle: '抬头', companyName: '公司', taxPayerId: '' }

test.each([
  ['personal', { isElectType: true, isPersonalElectType: true, invoiceType: 1 }, 2, 1, '抬头'],
  ['company', { isElectType: true, isPersonalElectType: false, invoiceType: 1 }, 2, 2, '抬头'],
  ['VAT special', { isElectType: false, isPersonalElectType: true, invoiceType: 2 }, 1, 3, '公司']
])('a %s invoice is asked for in the service’s own numbers', (_name, kind, model, invoiceType, header) => {
  expect(applyRequestOf({ ...typed, ...kind }, 7)).toMatchObject({
    ...{ model, invoiceType, header },
    taxCode: null,
    orderIds: [7]
  })
})

// The columns are kind, model, expected lines and whether the invoice is mailed. A field left out
// of the detail shows as '--', such as the e-mail address in the first row. Model 9 and kind 9
// stand for values that the tables don't know.
test.each([
  [1, 2, ['电子发票', '个人', '云栖', '--'], false],
  [2, 9, ['电子发票', '公司', '云栖', '--', 'X1'], true],
  [3, 1, ['纸质发票', '增值税专用发票', '云栖', 'X1', '--', '--', '--', '6200'], true],
  [9, 2, ['--', '--'], false]
])('the lines of kind %i in model %i', (invoiceType, invoiceModel, lines, isMailed) => {
  const detail = { invoiceType, invoiceModel, header: '云栖', taxCoder: 'X1', bankAmount: '6200' }
  const { infoDetail, postInfo } = blocksOf(detail, {})
  expect(Object.values(infoDetail.value)).toEqual(lines)
  expect(Boolean(postInfo)).toBe(isMailed)
})

test('an order has a card for each application, and one without a button when it has none', async () => {
  const entry = (code: string, invoiceItemIdList: number[]) => ({
    order: orderRecordOf(orderOf(shoppers.member, code)),
    invoiceItemIdList
  })
  // The first order is drawn twice, for 11 and 12, and the second once: three cards with two
  // buttons.
  const list = [entry('LD8801000113', [11, 12]), entry('LD8801000106', [])]
  const { press, top, reports } = await renderScene('InvoiceListPage', {
    params: { index: 1 },
    // Both stores ask the same service; the status tells them apart, and it arrives as text.
    prepare: () =>
      world.replace(serve(api.INVOICE_LIST, ({ query }) => succeed({ list: query.invoiceStatus === '1' ? list : [] })))
  })
  expect(await screen.findAllByText('发票详情')).toHaveLength(2)
  expect(screen.getAllByText(/^共2件商品/)).toHaveLength(2)
  expect(screen.getAllByText(/^共1件商品/)).toHaveLength(1)
  // The detail's reply is held back, so the test needs no application 12 in the service.
  world.hang(api.INVOICE_DETAIL)
  await press('发票详情')
  await vi.waitFor(() => expect(top().params).toMatchObject({ applyId: 12, orderCode: 'LD8801000113' }))
  expect(reports.filter(({ category }) => category === categoryConf.INVOICE_DETAIL)).toHaveLength(1)
})

test('a refused application says why and keeps what was typed, and one is sent at a time', async () => {
  const { press, pressAll } = await renderScene('InvoiceListPage')
  await press('申请开票')
  fireEvent.change(screen.getByLabelText('发票抬头'), { target: { value: '林晓雨' } })
  fireEvent.change(screen.getByLabelText('邮箱地址'), { target: { value: 'lin@example.com' } })
  const applied = () => world.requests(api.INVOICE_APPLY).length
  const submit = () => pressAll('确定')
  // The empty desc brings out the store's own message, and once lets the next application through.
  world.refuse(api.INVOICE_APPLY, { code: 603, desc: '', once: true })
  await submit()
  await screen.findByText('申请失败，请联系客服')
  // The one list request is the first load: a refusal doesn't reload, and the tab with the
  // invoices wasn't opened.
  expect([world.requests(api.INVOICE_LIST).length, applied()]).toEqual([1, 1])
  expect(screen.getByLabelText<HTMLInputElement>('发票抬头').value).toBe('林晓雨')

  // While the reply is held, the second submit has to be dropped: one refused application and one
  // that was taken make 2.
  const answer = world.hang(api.INVOICE_APPLY)
  await submit()
  await submit()
  answer()
  await vi.waitFor(() => expect(screen.queryByLabelText('发票抬头')).toBeNull())
  expect(applied()).toBe(2)
})

test('an order whose application was taken is offered no more, also where the reply was lost', async () => {
  const { press, pressAll } = await renderScene('InvoiceListPage', { user: shoppers.regular.userId })
  const offers = (await screen.findAllByText('申请开票')).length
  await press('申请开票')
  fireEvent.change(screen.getByLabelText('发票抬头'), { target: { value: '陈家明' } })
  fireEvent.change(screen.getByLabelText('邮箱地址'), { target: { value: 'chen@example.com' } })
  world.loseReply(api.INVOICE_APPLY)
  await pressAll('确定')
  await vi.waitFor(() => expect(screen.queryAllByText('申请开票')).toHaveLength(offers - 1))
  // A lost reply doesn't count as an acceptance, so the editor stays open although the order has
  // left the list.
  expect(screen.getByLabelText<HTMLInputElement>('发票抬头').value).toBe('陈家明')
})

// Both rows end in the error view, the second because finish treats null as an error. Each reply
// is set up for one request, so the retry gets the service's own detail.
test.each([
  ['failed', () => world.fail(api.INVOICE_DETAIL, { once: true })],
  [
    'had no result',
    () =>
      world.replace(
        serve(api.INVOICE_DETAIL, () => succeed(null)),
        { once: true }
      )
  ]
])('a detail that %s can be loaded again; a paper invoice has a waybill and no document', async (_name, prepare) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('InvoiceDetailPage', {
    params: { applyId: 51_000_115 },
    prepare
  })
  await press('重新加载')
  await screen.findByText('复制')
  expect(screen.queryByText('查看发票')).toBeNull()
})
