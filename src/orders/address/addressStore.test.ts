/*
 * Puts the address store through slow, refused, lost and outdated replies, and checks which list
 * it shows afterwards. `start` gives each test a signed-in shop and a new store, and the simulated
 * service counts the loads, which tells a reply from the copy on the device. Where a second store
 * is made in the same test, it plays the next run of the app: it shares the device's storage but
 * has nothing in memory. Time is moved by setting the clock.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { changeAddress } from '../../../simulator/services/shop/addresses'
import { shoppers } from '../../../simulator/services/shop/customers'
import { loginStore } from '../../shell/login/loginStore'
import { AddressStore } from './addressStore'

const DAY = 24 * 60 * 60 * 1000
/**
 * A count that stays the same shows that the copy on the device was used.
 */
const loads = () => world.requests(portable.ADDRESS_LIST_MS).length
const namesIn = (store: AddressStore) => store.addressList.map(({ name }) => name)

async function start() {
  const { host } = await startShop()
  return { host, store: new AddressStore() }
}

test('the copy on the device serves for 15 days, also after a refused reload', async () => {
  const { store } = await start()
  await store.fetchList()
  // The refused reload must neither empty the list nor remove the copy that the first load has
  // stored.
  world.refuse(portable.ADDRESS_LIST_MS, { once: true })
  await store.fetchList(true)
  expect(namesIn(store)).toEqual(['林晓雨', '林建国', '林晓峰'])

  vi.setSystemTime(Date.now() + 14 * DAY)
  await store.fetchList()
  // Two loads are the first and the refused one: on day 14 the copy still serves.
  expect([loads(), store.defaultAddress?.name]).toEqual([2, '林晓雨'])
  // The clock was moved already, so this is day 30 after the load, well past the 15 days.
  vi.setSystemTime(Date.now() + 16 * DAY)
  await store.fetchList()
  expect(loads()).toBe(3)
})

test('the default is the marked address, else the first, and a region that the tree has lost is out of date', async () => {
  const { store } = await start()
  // The service sends an old region name with a code that the tree knows, so the current name
  // replaces it. The code below is unknown to the tree: that address keeps its name and counts as
  // out of date, like the id 7, which isn't in the list.
  changeAddress(shoppers.member, 100011, { isDefault: true, fullDivisionName: '旧名' })
  changeAddress(shoppers.member, 100012, { divisionCode: '540199' })
  await store.fetchList()
  expect(store.defaultAddress).toMatchObject({ id: 100011, fullDivisionName: '浙江省 杭州市 西湖区' })
  expect(store.getAddressById(100012)?.fullDivisionName).toBe('西藏自治区 拉萨市 城关区')
  expect([100011, 100012, 7].map((id) => store.isUpdateAddress(id))).toEqual([true, false, false])

  // Now no address is marked, and the first in the service's order, 100010, stands in.
  changeAddress(shoppers.member, 100011, { isDefault: false })
  await store.fetchList(true)
  expect(store.defaultAddress?.id).toBe(100010)
})

test('the next user never gets the addresses of the last, not from a late reply either', async () => {
  const { host, store } = await start()
  // Leaves a recent change in the store. It would be laid over the next user's list if the change
  // of user didn't clear it.
  await store.addAddress(newAddress)
  const release = world.hang(portable.ADDRESS_LIST_MS, { once: true })
  const late = store.fetchList(true)
  await vi.waitFor(() => expect(loads()).toBe(2))

  host.change({ userId: '10002' })
  await loginStore.checkLogin()
  expect([store.addressList, store.addressListObj]).toEqual([[], {}])
  // Only the first request is held back, so the new user's list arrives before the old user's
  // reply is released. That one is dropped because its user is no longer the current one.
  await store.fetchList(true)
  release()
  await late
  expect(namesIn(store)).toEqual(['陈家明'])

  host.change({ userId: '' })
  await store.fetchList()
  expect(namesIn(store)).toEqual([])
  // Without a user the store rejects with undefined before it sends anything, so the one request
  // counted below is the one from the start of the test.
  await expect(store.addAddress(newAddress)).rejects.toBeUndefined()
  expect(world.requests(portable.ADD_ADDRESS_MS)).toHaveLength(1)
})

const newAddress = {
  name: '甲',
  phone: '13800010009',
  divisionCode: '310115',
  fullDivisionName: '',
  address: '乙',
  type: 2
}

test('an address added while the list loads stays, also where the reload fails', async () => {
  const { store } = await start()
  // The held load was asked for before the address was added. The change makes its reply outdated,
  // so it can't replace the list that came with the reload.
  const release = world.hang(portable.ADDRESS_LIST_MS, { once: true })
  const late = store.fetchList()
  await vi.waitFor(() => expect(loads()).toBe(1))
  await store.addAddress(newAddress)
  release()
  await late
  expect(namesIn(store)).toContain('甲')

  world.refuse(portable.ADDRESS_LIST_MS, { once: true })
  await store.addAddress({ ...newAddress, name: '丙' })
  // The change has removed the copy on the device and the refused reload has stored none, so this
  // asks the service, which knows both addresses.
  await store.fetchList()
  expect(namesIn(store)).toEqual(expect.arrayContaining(['甲', '丙']))
})

test('a change counts at once, also where the reload fails, and the copy from before is gone', async () => {
  const { host, store } = await start()
  await store.fetchList()
  const [home, other] = store.addressList
  if (!home || !other) throw new Error('The sample member has addresses')
  // From here on no load succeeds, so what the list shows comes from the store's own changes: the
  // second address takes over the default, then the first is deleted.
  world.fail(portable.ADDRESS_LIST_MS)
  vi.spyOn(console, 'warn').mockReturnValue()
  await store.editAddress({ ...other, address: '桂雨路61号', type: 1 })
  await store.editAddress({ ...home, status: 0 })
  expect(store.addressList.map(({ address, type }) => [address, type])).toEqual([
    ['桂雨路61号', 1],
    ['雪莲路9号', 2]
  ])

  // Switching users and back empties the memory. With the device's copy removed and the load
  // failing, the list is empty but unknown, so `isEmpty` must stay false.
  host.change({ userId: '10002' })
  await loginStore.checkLogin()
  host.change({ userId: '10001' })
  await store.fetchList()
  expect([namesIn(store), store.isEmpty]).toEqual([[], false])
})

test('for ten seconds a list from before a change brings no old address back, nor keeps one on the device', async () => {
  const { store } = await start()
  await store.fetchList()
  const before = store.addressList
  const [home, other] = before
  if (!home || !other) throw new Error('The sample member has addresses')
  // From now on each reload answers with the list from before the changes, until `learn` ends
  // that.
  const learn = world.replace(serve(portable.ADDRESS_LIST_MS, () => succeed(before)))
  const streets = (of: AddressStore) => of.addressList.map(({ address, type }) => [address, type])

  await store.editAddress({ ...home, address: '桂雨路61号' })
  await store.editAddress({ ...other, status: 0 })
  // Being a default, the new address takes the mark from the first one, which is why that ends
  // with type 2.
  const added = await store.addAddress({ ...newAddress, type: 1 })
  await store.editAddress({ ...added, address: '丁' })
  const changed = [
    ['桂雨路61号', 2],
    ['雪莲路9号', 2],
    ['丁', 1]
  ]
  expect(streets(store)).toEqual(changed)
  const nextRun = new AddressStore()
  await nextRun.fetchList()
  // One load at the start and one after each of the four changes make five. The new store adds
  // none: it finds the changed list on the device, not the old reply.
  expect([loads(), streets(nextRun)]).toEqual([5, changed])

  learn()
  // The reply now contains the changes, and they are laid over it once more. That must not list
  // the added address twice.
  await store.fetchList(true)
  expect(streets(store)).toEqual(changed)
  // Both added addresses claim the default. The changes are laid on in their order, so the later
  // one wins.
  await store.addAddress({ ...newAddress, type: 1 })
  expect(store.defaultAddress?.address).toBe('乙')

  changeAddress(shoppers.member, home.id, { address: '别处' })
  // A change counts while the time is below its limit, so after the full ten seconds it has ended,
  // and the service's own word stands.
  vi.setSystemTime(Date.now() + 10_000)
  await store.fetchList(true)
  expect(store.getAddressById(home.id)?.address).toBe('别处')
})

test('the default that the service names after a deletion counts, also an address that was added just before', async () => {
  const { store } = await start()
  await store.fetchList()
  const [home, other] = store.addressList
  if (!home || !other) throw new Error('The sample member has addresses')
  await store.editAddress({ ...home, address: '桂雨路61号' })
  const added = await store.addAddress(newAddress)
  // This reply no longer has the deleted address, so it is newer than the changes before. Laying
  // the addition over it again would turn the new address back to type 2, and the default would
  // fall to the first in the list.
  world.replace(serve(portable.ADDRESS_LIST_MS, () => succeed([other, { ...added, type: 1 }])))
  await store.editAddress({ ...home, status: 0 })
  expect(store.defaultAddress?.id).toBe(added.id)
})

test('after a change whose reply was lost the addresses are asked for again, and a load from before ends', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { store } = await start()
  await store.fetchList()
  const [home] = store.addressList
  if (home) await store.editAddress({ ...home, address: '桂雨路61号' })
  const release = world.hang(portable.ADDRESS_LIST_MS, { once: true })
  const late = store.fetchList(true)
  await vi.waitFor(() => expect(loads()).toBe(3))
  // The service carries out the change, but the store can't know. It therefore forgets its recent
  // changes, drops the load under way and removes the device's copy, so that the plain `fetchList`
  // below has to ask.
  world.loseReply(portable.EDIT_ADDRESS_MS)
  if (home) await expect(store.editAddress({ ...home, address: '别处' })).rejects.toBeDefined()
  release()
  await late
  expect(store.isLoading).toBe(false)
  await store.fetchList()
  expect(store.defaultAddress?.address).toBe('别处')
})

test('a list that comes after a later load has failed is better than none', async () => {
  const { store } = await start()
  const release = world.hang(portable.ADDRESS_LIST_MS, { once: true })
  const slow = store.fetchList()
  await vi.waitFor(() => expect(loads()).toBe(1))
  // The later load brings nothing, so it doesn't make the earlier one outdated, and the slow list
  // may still be shown.
  world.refuse(portable.ADDRESS_LIST_MS, { once: true })
  await store.fetchList()
  release()
  await slow
  expect(namesIn(store)).toContain('林晓雨')
})

test('a list that is on its way takes the place of the copy on the device, also where that was read later', async () => {
  const { store } = await start()
  await store.fetchList()
  changeAddress(shoppers.member, 100010, { address: '别处' })
  const release = world.hang(portable.ADDRESS_LIST_MS, { once: true })
  const nextRun = new AddressStore()
  const late = nextRun.fetchList(true)
  await vi.waitFor(() => expect(loads()).toBe(2))
  // The copy fills the gap while the load is under way. It doesn't count as a newer reply,
  // although it was read later, or the fresh address would be lost.
  await nextRun.fetchList()
  expect(nextRun.defaultAddress?.address).toBe('海棠路88弄6号1202室')
  release()
  await late
  expect(nextRun.defaultAddress?.address).toBe('别处')
})

test('the tree is asked for until it has come once', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { store } = await start()
  const hasTree = vi.fn()
  // An empty tree and one whose branch isn't a list are both refused, and nothing is kept, so the
  // next call asks again.
  for (const tree of [[], [{ subDivisionList: 7 }]]) {
    const noTree = serve(portable.ADDRESS_LIST_TREE_MS, () => succeed(tree as never).mobBaseRes)
    world.replace(noTree, { once: true })
    await store.fetchAllDivisionList(hasTree)
    screen.getByText('服务器出错, 请联系客服')
  }
  expect(hasTree).not.toHaveBeenCalled()

  await store.fetchAllDivisionList(hasTree)
  // Not awaited: with the tree there, the callback runs before the call returns, which the count
  // on the next line relies on.
  store.fetchAllDivisionList(hasTree)
  expect(hasTree).toHaveBeenCalledTimes(2)
  expect(world.requests(portable.ADDRESS_LIST_TREE_MS)).toHaveLength(3)
  expect(store.findBelongArea('440305')?.map((node) => node.divisionName)).toEqual(['广东省', '深圳市', '南山区'])
  expect(store.findBelongArea('440399')).toBeNull()
})
