/*
 * Checks the delivery row's wording for several sets of props, then what a press on it does with
 * and without addresses.
 */
import { render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop } from '../../../../simulator/renderScene'
import { addressStore } from '../../../orders/address/addressStore'
import { SpecDeliverySection } from './SpecDeliverySection'

const home = { id: 1, fullDivisionName: '上海市 浦东新区', address: '花木路 1号' }
const office = { id: 2, fullDivisionName: '杭州市 西湖区', address: '文三路 2号' }

// Stock is assumed unless `hasStock` is false, but a `disabledText` alone also reads 无货. In the
// last case the new region name replaces the old, the street is added and the stock is left out.
test.each([
  [{}, '北京市 东城区'],
  [{ defaultAddress: home }, '上海市 浦东新区有货'],
  [{ defaultAddress: home, hasStock: false }, '上海市 浦东新区无货'],
  [{ defaultAddress: home, disabledText: '该商品已下架' }, '上海市 浦东新区无货'],
  [
    { defaultAddress: { ...home, newFullDivisionName: '上海' }, isFullAddress: true, showStock: false },
    '上海花木路 1号'
  ]
])('with %o the row reads %s', async (props, text) => {
  await addressStore.fetchList()
  const { container } = render(<SpecDeliverySection isHideDescribe {...props} />)
  // Compares the whole text, so an extra word would fail too.
  expect(container.textContent).toBe(`送至${text}`)
})

test('the sheet marks the address in use and hands over the one that is pressed', async () => {
  const { press } = await startShop()
  const onAddressChange = vi.fn()
  // The address in use is the second one, so a mark on the first would be noticed.
  render(<SpecDeliverySection addressList={[home, office]} defaultAddress={office} onAddressChange={onAddressChange} />)
  await press('送至')
  expect((await screen.findByRole('radio', { checked: true })).textContent).toBe('杭州市西湖区文三路 2号')
  await press('上海市浦东新区花木路 1号')
  expect(onAddressChange).toHaveBeenCalledExactlyOnceWith(home)
  expect(screen.queryByText('配送至')).toBeNull()
})

// An empty list skips the sheet and goes straight to the picker.
test('without addresses a press asks for a region', async () => {
  const { press } = await startShop()
  const openAddrPicker = vi.fn()
  render(<SpecDeliverySection addressList={[]} openAddrPicker={openAddrPicker} />)
  await press('送至')
  expect(openAddrPicker).toHaveBeenCalledOnce()
  expect(screen.queryByText('配送至')).toBeNull()
})
