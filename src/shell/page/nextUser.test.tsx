import { screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'

test.each([
  ['an order', 'CommonOrderDetailPage', /^林晓雨/],
  ['a settlement', 'GroupPurchaseOrderPreview', /^林晓雨/],
  ['the wallet', 'MywalletPage', '1200.18']
] as const)('%s that stays open shows the next user nothing of the last', async (_what, scene, own) => {
  const { host } = await renderScene(scene)
  await screen.findByText(own)
  host.signIn('10003')
  await expect.poll(() => screen.queryByText(own)).toBeNull()
})
