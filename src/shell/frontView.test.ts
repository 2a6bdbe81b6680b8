/*
 * Checks which view took over last: each joined view writes its identifier into `inForce`, and the
 * tests note it between steps. Joined views live in the module and outlast a test, so the first
 * test releases what it joined.
 */
import { expect, test } from 'vitest'
import { EventNames } from '../foundation/bridge/EventNames'
import { deviceEvents } from '../toolkit/events'
import { joinViews } from './frontView'

test('what there is once per run belongs to the view in front', () => {
  let inForce = ''
  const own = (identifier: string) => joinViews(identifier, () => (inForce = identifier))
  const appear = (identifier: string) => deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier })
  const seen: string[] = []
  const releases = { home: own('home'), cart: own('cart') }
  seen.push(inForce)
  appear('home')
  seen.push(inForce)
  const closeDetails = own('details')
  seen.push(inForce)
  closeDetails()
  seen.push(inForce)
  releases.cart()
  // The cart has been released, so its report finds no view and home stays in force.
  appear('cart')
  seen.push(inForce)
  expect(seen).toEqual(['cart', 'home', 'details', 'home', 'home'])
  releases.home()
})

test('a view that is ready only after its shopper has gone stays behind', () => {
  let inForce = ''
  const own = (identifier: string) => joinViews(identifier, () => (inForce = identifier))
  const seen: string[] = []
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'slow' })
  // `fast` joins first, since a covered view goes behind only when another is there.
  for (const identifier of ['fast', 'slow']) {
    own(identifier)
    seen.push(inForce)
  }
  deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'slow' })
  expect([...seen, inForce]).toEqual(['fast', 'fast', 'slow'])
})
