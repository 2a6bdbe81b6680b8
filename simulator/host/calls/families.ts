import { deviceEvents } from '../../../src/toolkit/events'
import type { HostMethods } from '../../../src/toolkit/hostModules'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'
import { hostEvents } from '../hostEvents'

/** The user's families with their devices. */
export function familyCalls(host: Host) {
  const families = [
    { familyId: 1, familyName: '我的家', shareFlag: false },
    { familyId: 2, familyName: '爸妈的家', shareFlag: true }
  ]
  const devices = [{ label: '冰箱', detail: '厨房' }]
  let current = 1

  const familyPage = (): HostPage => ({
    title: '家庭管理',
    rows: families.map(({ familyId, familyName, shareFlag }) => ({
      label: familyName,
      detail: shareFlag ? '共享家庭' : undefined,
      chosen: familyId === current,
      press: () => choose(familyId)
    })),
    buttons: [{ label: '新建家庭', press: add }]
  })

  const tellShop = () => {
    deviceEvents.emit(hostEvents.familiesChanged)
    host.redraw()
  }

  const add = () => {
    const familyId = families.length + 1
    families.push({ familyId, familyName: `新家庭 ${familyId}`, shareFlag: false })
    tellShop()
  }

  const choose = (familyId: number) => {
    current = familyId
    tellShop()
  }

  const devicePage = (close: ClosePage): HostPage => ({
    title: '添加设备',
    note: '选择一台附近的设备，把它绑定到当前家庭。',
    rows: ['净水器', '油烟机', '洗碗机'].map((label) => ({
      label,
      detail: '信号良好',
      press() {
        devices.push({ label, detail: '厨房' })
        close()
      }
    }))
  })

  const isKnown = (familyId: number) => families.some((family) => family.familyId === familyId)

  return {
    getFamilyName: (_identifier, callback) =>
      setTimeout(() => callback(true, families.find(({ familyId }) => familyId === current)?.familyName), 0),
    getFamilyList: (_identifier, callback) =>
      setTimeout(() => callback(Boolean(host.user), current, JSON.stringify(families)), 0),
    switchFamily(_identifier, familyId, callback) {
      if (isKnown(familyId)) current = familyId
      setTimeout(() => callback(isKnown(familyId)), 0)
    },
    getUserDeviceCount: (_identifier, callback) =>
      setTimeout(() => callback(Boolean(host.user), host.user ? devices.length : 0), 0),
    getIOTDeviceInfo: (_identifier, callback) =>
      setTimeout(() => callback(host.record({ deviceName: '冰箱', model: 'Refrigerator' })), 0),
    openFamilyHomePage: () => host.pages.open(familyPage),
    openAddDeviceController: () => host.pages.open(devicePage)
  } satisfies Partial<HostMethods>
}
