import { beforeEach, expect, test, vi } from 'vitest'
import { httpClient } from '../../foundation/net/httpClient'
import type { LoginResult } from '../../foundation/types'
import { loginStore } from '../../shell/login/loginStore'
import { shoppingCartCountStore as store } from './shoppingCartCountStore'

let answer: (count: number | null) => void
let isLogin = true

beforeEach(() => {
  isLogin = true
  vi.spyOn(loginStore, 'checkLogin').mockImplementation(async () => ({ isLogin }) as LoginResult)
  vi.spyOn(httpClient, 'get').mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = (result) => resolve({ mobBaseRes: { code: 100, result } })
      })
  )
})

const settle = () => new Promise((resolve) => setImmediate(resolve))

test('impatient pages ask once, and what was counted for a shopper is not shown to a visitor', async () => {
  const first = store.getCount()
  await settle()
  await store.getCount()
  answer(120)
  await first
  expect([store.count, vi.mocked(httpClient.get).mock.calls.length]).toEqual([120, 1])

  const late = store.getCount()
  await settle()
  isLogin = false
  await store.getCount()
  answer(7)
  await late
  expect(store.count).toBe(0)
})
