/*
 * Runs a scene with onFridge imported first, so that the shop loads as the refrigerator's.
 */
import './onFridge'
import { expect, test } from 'vitest'
import { renderScene } from './renderScene'

test('a test file can run on the refrigerator', async () => {
  await renderScene('ServicePage')
  expect([appConf.sourceChannel, deviceWidth]).toEqual([9, 600])
})
