/*
 * Tests the invoice rules directly through `findFault`, and then the editor dialog as a shopper
 * uses it. `openEditor` starts the simulated shop, shows the dialog and returns the `edit` mock,
 * whose calls are what the editor hands back. Address picking leaves the dialog through
 * `NavigationHelper.open`, so those tests replace it and call the `onSelectAddress` they find in
 * its parameters.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop } from '../../../simulator/renderScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { InvoiceEditorDialog, type InvoiceEditorDialogProps } from './InvoiceEditorDialog'
import { findFault, type InvoiceAddress, type InvoiceForm } from './invoiceForm'

/**
 * A complete form without a fault. The blank in the tax number is there on purpose: the check
 * drops blanks first, which leaves 18 characters.
 */
const vat: InvoiceForm = {
  isElectType: false,
  companyName: '云栖科技',
  taxPayerId: '91310115 MA1K3YJ12X',
  companyAddr: '海棠路1号',
  companyTel: '021-5550100',
  bankName: '城市银行',
  bankAccount: '6222 0001'
}
const personal = { isElectType: true, isPersonalElectType: true, invoiceTitle: '林晓雨' }
const home = {
  id: 1,
  name: '林晓雨',
  phone: '13800010001',
  fullDivisionName: '上海市 浦东新区',
  address: '海棠路 88号'
}
const office = { id: 2, name: '林建国', phone: '13800010011', fullDivisionName: '浙江省 杭州市', address: '桂雨路16号' }

// An empty value yields its hint plus whatever the format check says of empty text. That makes two
// messages for a blank tax number and three for the phone, but one for the email, whose check
// passes over empty text. The second row lacks all six fields and still names just the company, as
// the search stops at the first fault.
test.each<[InvoiceForm, string[] | undefined]>([
  [vat, undefined],
  [{ isElectType: false }, ['请输入公司名称']],
  [{ ...vat, taxPayerId: ' ' }, ['请输入纳税人识别码', '税号长度必须为15或18位英文字母或数字']],
  [{ ...vat, taxPayerId: '1234567890123456' }, ['税号长度必须为15或18位英文字母或数字']],
  [{ ...vat, companyTel: '' }, ['请输入电话号码', '请输入正确的电话号码', '电话号码格式不正确']],
  [{ ...vat, bankAccount: '62a' }, ['银行账号必须为1-30位']],
  [personal, ['请输入发票接收邮箱地址']],
  [{ ...personal, invoiceEmail: 'lin@' }, ['邮箱格式不正确']]
])('form %# is answered with its first fault', (form, messages) => expect(findFault(form)?.messages).toEqual(messages))

/**
 * The defaults suit a new order with a delivery address. `props` comes last in the dialog, so a
 * test can override them, for example with `currentAddress: null`.
 */
async function openEditor(props: Partial<InvoiceEditorDialogProps> = {}) {
  const shop = await startShop()
  const edit = vi.fn(() => true)
  act(() => showModal(<InvoiceEditorDialog currentAddress={home} editInvoiceForm={edit} {...props} />))
  const press = (name: string) => {
    // Moves the clock on by a second, so that successive presses don't fall at the same moment.
    vi.setSystemTime(Date.now() + 1000)
    return shop.press(name)
  }
  return { ...shop, press, edit }
}

const type = (title: string, value: string) => fireEvent.change(screen.getByLabelText(title), { target: { value } })

test('an empty saved form starts as a personal invoice, which is handed back once it is right', async () => {
  const { press, edit } = await openEditor({ invoiceObj: {} })
  // The emoji is filtered out while typing, but the blank inside the name stays, as the expected
  // form below shows.
  type('发票抬头', '林 晓雨😀')
  // This type and the personal kind are already chosen, so pressing them must not clear the title.
  await press('电子普通发票')
  await press('个人')
  await press('确定')
  screen.getByText('请输入发票接收邮箱地址')
  type('邮箱地址', 'lin@shop.example')
  await press('确定')
  const form = { ...personal, invoiceTitle: '林 晓雨', invoiceEmail: 'lin@shop.example', invoiceType: 1 }
  // The address type is 0, the goods receiver, and the id 1 is that of `home`.
  expect(edit.mock.calls).toEqual([[{ form, enableInvoice: true, invoiceAddressType: 0, otherAddressId: 1 }]])
  expect(screen.queryByText('发票须知：')).toBeNull()
})

test('another type starts empty, and without an invoice nothing is checked', async () => {
  const { press, edit } = await openEditor({ invoiceObj: personal })
  await press('增值税专用发票')
  await press('电子普通发票')
  expect(screen.getByLabelText<HTMLInputElement>('发票抬头').value).toBe('')
  fireEvent.click(screen.getByRole('switch'))
  await press('确定')
  expect(edit.mock.calls).toMatchObject([[{ enableInvoice: false }]])
})

test('a paper invoice goes to the address that was picked, and to no other', async () => {
  const { press, edit } = await openEditor({ invoiceObj: vat })
  const open = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
  // Plays the address page: it takes the callback from the latest `open` call and answers with an
  // address.
  const pick = (address: InvoiceAddress) => {
    const params = open.mock.lastCall?.[1] as { onSelectAddress: (address: InvoiceAddress) => void }
    act(() => params.onSelectAddress(address))
  }
  await press('其他地址')
  // Until an address has been picked there is none to change.
  expect(screen.queryByText('更改收票人')).toBeNull()
  pick(office)
  await press('商品收件人一致')
  // The blanks in both parts of the address are gone once they are joined.
  screen.getByText('上海市浦东新区海棠路88号')
  await press('其他地址')
  // Going back to the goods receiver dropped the first pick, so the office is picked again.
  pick(office)
  await press('更改收票人')
  await press('确定')
  const form = { ...vat, invoiceType: 2, invoiceReceiver: '林建国', invoiceAddress: '浙江省杭州市桂雨路16号' }
  expect(edit.mock.calls).toMatchObject([[{ form, invoiceAddressType: 1, otherAddressId: 2, address: office }]])
})

test('the invoice of an existing order needs a receiver, and its confirmation is reported', async () => {
  const { press, edit, reports } = await openEditor({
    invoiceObj: vat,
    currentAddress: null,
    orderId: 7,
    source: 'invoice'
  })
  const open = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
  await press('确定')
  // With neither a current address nor a picked one, confirming stops here. The order id reaches
  // `edit` after a receiver is chosen.
  screen.getByText('请选择收票人信息')
  await press('更改收票人')
  const [scene, params] = open.mock.lastCall as [string, { onSelectAddress: (address: InvoiceAddress) => void }]
  expect(scene).toBe('AddressManagerPage')
  act(() => params.onSelectAddress(office))
  await press('确定')
  expect(edit.mock.calls).toMatchObject([[{ orderId: 7 }]])
  expect(reports.at(-1)).toMatchObject({
    category: categoryConf.INVOICE_CONFIRM,
    value: { OrderID: 7, SubmitResults: 1 }
  })
})
