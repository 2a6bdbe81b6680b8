/*
 * Checks the price protection form, the rows made from application records, and the sending of an
 * application. The form tests work on a bare PriceProtectForm built by `filledForm`, with no
 * screen around it. The last test renders the whole scene and replaces the choice and upload of
 * pictures, so that only the apply request and its timing matter.
 */
import { fireEvent, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { ImageUploadImpl } from '../../foundation/inject/ImageUploadImpl'
import { VoucherImageUploader } from '../../orders/aftersales/VoucherImageUploader'
import { Toast } from '../../shell/overlay/Toast'
import type { PriceProtectApplyRecord } from './applications'
import { applyItemOf } from './applyItems'
import { normalisePrice, PriceProtectForm } from './PriceProtectForm'

/**
 * Gives a form that lacks only its price: 100 was paid for each of 3 pieces, and one picture
 * counts as uploaded.
 */
function filledForm() {
  const form = new PriceProtectForm({
    ...{ skuId: 1, skuName: '', imgUrl: '', paymentPrice: 100, quantity: 3, orderCode: 'LD1' },
    ...{ receiptAccount: 'lin', receiptAccountName: '林', remark: '降价' }
  })
  form.change({ uploadImgLength: 1 })
  return form
}

// Further decimals are cut off, not rounded, so 88.567 gives 88.56. A zero may stand while more
// digits can still follow, but 0.00 has no room left and is emptied.
test.each([
  ['88.567', '88.56'],
  ['¥8a8.', '88.'],
  ['1.2.3', '1.2'],
  ['0', '0'],
  ['0.', '0.'],
  ['0.0', '0.0'],
  ['0.05', '0.05'],
  ['0.00', ''],
  ['0.001', ''],
  ['.', ''],
  ['-5', '']
])('the entry "%s" stays as "%s"', (typed, kept) => expect(normalisePrice(typed)).toBe(kept))

test('the difference is exact, and neither a late price nor the beginning of one is claimed', () => {
  const form = filledForm()
  expect(form).toMatchObject({ applyAmountText: '', showBottomTip: false })
  form.enterPrice('99.9')
  form.offerPrice(80)
  expect(form.canSumbit).toBe(true)
  // The typed 99.9 wins over the 80 offered later: (100 - 99.9) * 3 is 0.3. Plain floating point
  // would give 0.29999… and fail here.
  expect(form.request).toMatchObject({ actualCampaignPrice: 99.9, applyAmount: 0.3 })
  form.enterPrice('0.0')
  expect(form).toMatchObject({ applyAmount: '0.0', applyAmountText: '¥0', canSumbit: false, fault: undefined })
})

test('too high a price turns into the price paid, unless the shopper goes on typing', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const toast = vi.spyOn(Toast, 'show').mockReturnValue(undefined as never)
  const form = filledForm()
  form.enterPrice('120')
  expect(toast).toHaveBeenCalledWith('请输入0-100之间的两位小数单价')
  expect(form.applyAmount).toBe('')
  vi.advanceTimersByTime(300)
  expect(form).toMatchObject({ applyAmount: '100', showBottomTip: true, fault: '补偿总额需要大于0' })

  // The 8 arrives before the 300 ms of the 1000 are over, so the pending replacement by 100 must
  // not happen: (100 - 8) * 3 is 276.
  form.enterPrice('1000')
  form.enterPrice('8')
  vi.advanceTimersByTime(300)
  expect(form.applyAmountText).toBe('¥276')
})

// Every record carries a reason, but only the refused one is expected to show it. State 77 stands
// for an unknown state, which must give an empty text and not throw.
test.each([
  [31, { statusText: '审核中', statusTextColor: '#EE3333' }],
  [21, { isFinished: true }],
  [-20, { statusText: '不通过', statusTextColor: '#666666', tip: '抱歉~审核不通过，可尝试重新申请。原因：无截图' }],
  [77, { statusText: '', product: undefined }]
])('an application in state %i', (status, shown) => {
  const record = { status, auditDisagreeReason: '无截图' } as PriceProtectApplyRecord
  expect(applyItemOf(record)).toMatchObject(shown)
})

test('an application is sent once, however often the button is pressed before the list comes', async () => {
  const { press, pressAll, opened } = await renderScene('PriceProtectListFromPage', {
    params: { receiptAccount: 'lin', receiptAccountName: '林', remark: '降价' }
  })
  const picture = { filePath: 'shot.png', type: 'Image/png', width: 1, height: 1 }
  vi.spyOn(ImageUploadImpl, 'choose').mockImplementation(async ({ succCallBack }) => succCallBack?.([picture]))
  vi.spyOn(VoucherImageUploader.prototype, 'uploadImageBatch').mockResolvedValue([7])
  await press('添加图片')
  fireEvent.change(screen.getByLabelText('当前活动价'), { target: { value: '0.5' } })
  // The request stays unanswered until `release`, so both presses fall into the time when the
  // first one is still under way.
  const release = world.hang(api.ORDER_PRICE_PROTECT_APPLY)
  await pressAll('确认提交', '确认提交')
  release()
  await screen.findByText('提交成功')
  // This press comes after the success but before the list has opened, a gap that a mere "is
  // sending" flag would leave open.
  await pressAll('确认提交')
  await opened('PriceProtectListPage')
  expect(world.requests(api.ORDER_PRICE_PROTECT_APPLY)).toMatchObject([{ body: { actualCampaignPrice: 0.5 } }])
})
