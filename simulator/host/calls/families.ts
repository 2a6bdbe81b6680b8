/*
 * Keeps a list of families and which one is current, and answers the shop's questions about them
 * and about the user's devices. The family page and the calls share this state. A choice or
 * addition on the page sends `familiesChanged` to the shop, whereas a switch by the shop itself is
 * answered through its callback alone. Callbacks run from a timer of 0 ms, so the call has
 * returned before its answer comes.
 */
import { tellShop } from '../../../src/hosting'
import type { HostMethods } from '../../../src/toolkit/hostModules'
import { photo } from '../../services/samples/drawing'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'
import { nearbyDevices } from '../homeDevices'
import { hostEvents } from '../hostEvents'

/** The user's families with their devices. */
export function familyCalls(host: Host) {
  const families = [
    { familyId: 1, familyName: '我的家', shareFlag: false },
    { familyId: 2, familyName: '爸妈的家', shareFlag: true }
  ]
  let current = 1

  // `add` and `choose` are declared further down. That works because this function runs only once
  // a page is opened, when both exist.
  const familyPage = (): HostPage => ({
    title: '家庭管理',
    rows: families.map(({ familyId, familyName, shareFlag }) => ({
      label: familyName,
      text: shareFlag ? '共享家庭' : '我创建的家庭',
      chosen: familyId === current,
      press: () => choose(familyId)
    })),
    buttons: [{ label: '新建家庭', press: add }]
  })

  const tellChange = () => {
    tellShop(hostEvents.familiesChanged)
    host.redraw()
  }

  const add = () => {
    // Nothing removes a family, so the length gives a free id: with two families the next gets 3
    // and the name 新家庭 3. It doesn't become the current one.
    const familyId = families.length + 1
    families.push({ familyId, familyName: `新家庭 ${familyId}`, shareFlag: false })
    tellChange()
  }

  const choose = (familyId: number) => {
    current = familyId
    tellChange()
  }

  const devicePage = (close: ClosePage): HostPage => ({
    title: '添加设备',
    rows: nearbyDevices.map((device) => ({
      label: device.name,
      text: '就在附近，信号良好',
      picture: photo(device.art, 'pearl'),
      detail: host.devices.includes(device) ? '已添加' : undefined,
      press() {
        // `includes` compares by identity, which holds because the very object from
        // `nearbyDevices` is added. A press on a device already there only closes the page.
        if (!host.devices.includes(device)) host.devices.push(device)
        close()
      }
    })),
    note: '选择一台设备，把它绑定到当前家庭。'
  })

  const isKnown = (familyId: number) => families.some((family) => family.familyId === familyId)

  return {
    // The name is looked up when the timer runs, so a switch made right after the call already
    // counts.
    getFamilyName: (_identifier, callback) =>
      setTimeout(() => callback(true, families.find(({ familyId }) => familyId === current)?.familyName), 0),
    // Without a user the first value is false, though the families still go along as JSON text.
    getFamilyList: (_identifier, callback) =>
      setTimeout(() => callback(Boolean(host.user), current, JSON.stringify(families)), 0),
    // An unknown id leaves the current family as it was and answers false.
    switchFamily(_identifier, familyId, callback) {
      if (isKnown(familyId)) current = familyId
      setTimeout(() => callback(isKnown(familyId)), 0)
    },
    getUserDeviceCount: (_identifier, callback) =>
      setTimeout(() => callback(Boolean(host.user), host.devices.length), 0),
    getIOTDeviceInfo: (_identifier, callback) =>
      setTimeout(() => callback(host.record({ deviceName: '冰箱', model: 'Refrigerator' })), 0),
    openFamilyHomePage: () => host.pages.open(familyPage),
    openAddDeviceController: () => host.pages.open(devicePage)
  } satisfies Partial<HostMethods>
}
