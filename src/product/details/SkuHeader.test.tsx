/*
 * Renders the header alone and compares its whole text, so the order of the parts is checked as
 * well as their wording.
 */
import '../../../simulator/testHost'
import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { SkuHeader } from './SkuHeader'

const sku = { skuId: 1, specification: '翡翠绿', specificationImg: '', price: 199, salesNum: 8, stock: 1 }
const estimate = { estimatedText: '单价', estimatedPrice: 179 }

// A price of 0 must count as a newcomer price, and it hides the estimate although one is passed.
test.each([
  ['a newcomer who pays nothing', 0, '¥0新人价已售8已选：翡翠绿'],
  ['anybody else', undefined, '¥199已售8预估单价¥179起已选：翡翠绿']
])('the option sheet tells %s the price', (_name, newPrice, text) => {
  const { container } = render(<SkuHeader sku={sku} newPrice={newPrice} {...estimate} onPicturePress={() => {}} />)
  expect(container.textContent).toBe(text)
})
