/*
 * Checks the rules of the address form and list by tables of cases, without rendering a screen.
 * One sample record runs through the tests, and each case lays a small change over it, so that a
 * result can be traced to that change.
 */
import '../../../simulator/testHost'
import { expect, test, vi } from 'vitest'
import { AddressListSelectHandler } from './AddressListSelectHandler'
import { AddressSubmitHandler } from './AddressSubmitHandler'
import { canSave, draftOf, hasChanges } from './addressDraft'
import { maskBlockPhone, maskListPhone, maskOrderPhone } from './phoneMasks'

const record = {
  id: 7,
  name: '林晓雨',
  phone: '13800010001',
  divisionCode: '310115',
  fullDivisionName: '上海市 上海市 浦东新区',
  address: '海棠路 88号',
  type: 1,
  status: 1
}

// The block and the order keep the first three characters and those from the eighth on:
// 021-58880000 ends in 80000, while 5888000 has nothing left there.
test.each([
  ['13800010001', '138****0001', '138****0001', '138****0001'],
  ['021-58880000', '021-58880000', '021****80000', '021****80000'],
  ['5888000', '5888000', '588****--', '588****'],
  [undefined, '', '****--', '--']
])('the phone %s reads %j in the list, %j in the block and %j in an order', (phone, ...masked) => {
  expect([maskListPhone, maskBlockPhone, maskOrderPhone].map((mask) => mask(phone))).toEqual(masked)
})

// Emoji alone leave a blank name, which can't be saved. In the last case the region is open for
// choosing, so its missing code blocks the save but isn't a change to ask about.
test.each([
  [{}, true, false],
  [{ isDefault: false }, true, false],
  [{ name: '林😀' }, true, true],
  [{ name: '❤️ 👩‍🍳' }, false, true],
  [{ address: '' }, false, true],
  [{ divisionCode: '310101' }, true, true],
  [{ divisionCode: '', isChooseArea: true }, false, false]
])('a form changed by %j can be saved: %s, and asks before it is left: %s', (change, ...expected) => {
  const draft = { ...draftOf(record), ...change }
  expect([canSave(draft), hasChanges(draft, record)]).toEqual(expected)
})

// Ids match as text or number. The unknown 9 falls back on address 7, while -100 marks none.
test.each([
  ['8', [8]],
  [9, [7]],
  [-100, []]
])('the selected id %j marks %j', (id, marked) => {
  const list = new AddressListSelectHandler().getInitData([record, { ...record, id: 8 }], id)
  expect(list.filter(({ selectType }) => selectType).map((one) => one.id)).toEqual(marked)
})

function editing(change: object) {
  const handler = new AddressSubmitHandler()
  handler.getInitInfoData({ ...record, ...change }, AddressSubmitHandler.initType.EDIT)
  return handler
}

test.each([
  [{ name: '', phone: '' }, '请输入姓名'],
  [{ name: '林'.repeat(16) }, '收货人姓名长度不能超过15个字符'],
  [{ phone: '' }, '请输入手机号'],
  [{ phone: '12800010001' }, '您的手机号输入错误'],
  [{ fullDivisionName: '' }, '请选择所在地区'],
  [{ address: '' }, '请输入如街道、小区、楼栋号、门牌号']
])('the submit handler refuses %j', (change, words) => {
  expect(() => editing(change).getSumbitObj()).toThrow(words)
})

test('the submit handler keeps the last of quick changes, and cuts the detail to its limit', () => {
  vi.useFakeTimers()
  const handler = editing({})
  const changed = vi.fn()
  for (const text of ['', '路', '路'.repeat(40)]) handler.setDetailAddress(text, changed)
  vi.advanceTimersByTime(300)
  vi.useRealTimers()
  // Three texts give two reports: the empty one disables the submit, the last enables it, and the
  // one between is dropped.
  expect(changed.mock.calls.map(([{ submitDisabled }]) => submitDisabled)).toEqual([true, false])
  expect(handler.getSumbitObj()).toMatchObject({ id: 7, type: 1, address: '路'.repeat(32) })
})
