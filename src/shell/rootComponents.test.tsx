/*
 * Takes one root from registration to close while the test holds back the host's answer about the
 * user. The mocked AppRoot writes the announcements it hears into `heard`, which shows whether its
 * effect was already listening when the news went out.
 */
import { act, render, screen } from '@testing-library/react'
import { useEffect } from 'react'
import { expect, test, vi } from 'vitest'
import { View } from '../toolkit'
import { deviceEvents } from '../toolkit/events'
import { NativeModules } from '../toolkit/hostModules'
import { openRoot } from '../toolkit/roots'
import { registerRootComponents } from './rootComponents'

const heard: string[] = []

vi.mock('./AppRoot', () => ({
  AppRoot: ({ app, identifier }: { app?: string; identifier: string }) => {
    useEffect(() => {
      const listener = ({ result }: { result: string }) => heard.push(result)
      const subscription = deviceEvents.addListener('CHECK_LOGIN_STATE_RESULT', listener)
      return () => subscription.remove()
    }, [])
    return `${app} in ${identifier}`
  }
}))

test('a root draws once it is known who is signed in, and then hears the announcement', async () => {
  let answer = (_user: string) => {}
  const asked = new Promise<void>((resolve) => {
    // Keeping the callback instead of calling it leaves the login check open, so the empty root
    // and then the loading mark can be observed.
    NativeModules.DEZoduROR.getUserInfo = (_identifier, callback) => {
      answer = callback
      resolve()
    }
  })
  registerRootComponents(() => import('./AppRoot'))
  render(<View testID="phone" />)
  const place = screen.getByTestId('phone')
  const root = await act(async () => openRoot('RodizEdez_Home', place, { identifier: 'view-1' }))
  await asked
  expect(place.textContent).toBe('')
  // A host that answers late leaves no white screen.
  await screen.findByRole('status')

  // Has to listen before the answer is given, or the announcement could pass unheard and the await
  // would hang.
  const isAnnounced = new Promise((resolve) => deviceEvents.addListener('CHECK_LOGIN_STATE_RESULT', resolve))
  await act(async () => {
    answer('{"userId":"1","userCode":"A","token":"a"}')
    await isAnnounced
  })
  expect(place.textContent).toBe('RodizEdez_Home in view-1')
  expect(heard).toEqual(['CHANGE_TO_LOGIN'])
  await act(async () => root.close())
})
