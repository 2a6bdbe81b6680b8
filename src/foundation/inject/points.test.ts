/*
 * Checks the slot's life in order, as the module keeps its state: empty, filled, replaced.
 */
import { expect, test } from 'vitest'
import { AbstractHttp, HttpInjector, injected } from './points'

const answering = (reply: string) =>
  class extends AbstractHttp {
    static override fetch = async () => reply as never
  }

test('an empty point answers nothing, and a filled one through what was injected last', async () => {
  // Reads the slot anew at each call; a class kept from before would miss the later injection.
  const ask = () => injected.http.fetch({ url: 'https://shop.example/' })
  expect(await ask()).toBeUndefined()
  HttpInjector.inject(answering('first'))
  expect(await ask()).toBe('first')
  HttpInjector.inject(answering('second'))
  expect(await ask()).toBe('second')
})
