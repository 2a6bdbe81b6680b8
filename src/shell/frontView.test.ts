import { expect, test } from 'vitest'
import { EventNames } from '../foundation/bridge/EventNames'
import { deviceEvents } from '../toolkit/events'
import { installWithView } from './frontView'

test('what there is once per run belongs to the view in front', () => {
  let modalHost = ''
  const own = (identifier: string) => installWithView(identifier, () => (modalHost = identifier))
  const appear = (identifier: string) => deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier })
  const seen: string[] = []
  const releases = { home: own('home'), cart: own('cart') }
  seen.push(modalHost)
  appear('home')
  seen.push(modalHost)
  const closeDetails = own('details')
  seen.push(modalHost)
  closeDetails()
  seen.push(modalHost)
  releases.cart()
  appear('cart')
  seen.push(modalHost)
  expect(seen).toEqual(['cart', 'home', 'details', 'home', 'home'])
  releases.home()
})

test('a view that is ready only after its shopper has gone stays behind', () => {
  let modalHost = ''
  const own = (identifier: string) => installWithView(identifier, () => (modalHost = identifier))
  const seen: string[] = []
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'slow' })
  for (const identifier of ['fast', 'slow']) {
    own(identifier)
    seen.push(modalHost)
  }
  deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'slow' })
  expect([...seen, modalHost]).toEqual(['fast', 'fast', 'slow'])
})
