import { screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { renderScene } from '../../../simulator/renderScene'
import { addressesOf } from '../../../simulator/services/shop/addresses'
import { shoppers } from '../../../simulator/services/shop/customers'

const { member, regular } = shoppers

test.each([
  ['an order', 'CommonOrderDetailPage', {}, /^林晓雨/, '订单不存在'],
  // The product page hands the chosen address on.
  ['a settlement', 'GroupPurchaseOrderPreview', { initialAddress: addressesOf(member)[1] }, /^林建国/, /^陈家明/],
  ['the wallet', 'MywalletPage', {}, '1200.18', '80.97']
] as const)('%s that stays open begins anew for the next user', async (_what, scene, params, last, next) => {
  // The settlement may still ask for its price with the last user's coupon.
  allowWarning(/^BaseStoreError/)
  const { host } = await renderScene(scene, { params })
  await screen.findByText(last)
  host.signIn(regular.userId)
  await screen.findAllByText(next)
  expect(screen.queryByText(last)).toBeNull()
})
