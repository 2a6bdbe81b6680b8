import type { ApplianceName } from '../services/drawings/appliances'

/** An appliance that the host app steers. */
export interface HomeDevice {
  name: string
  art: ApplianceName
  state: string
}

const fridge: HomeDevice = { name: '冰箱', art: 'fridge', state: '冷藏 4℃' }

/** By `userId`. The newcomer has none yet. */
export const sampleDevices = (): Record<string, HomeDevice[]> => ({
  10001: [
    fridge,
    { name: '空调', art: 'aircon', state: '自动 26℃' },
    { name: '洗衣机', art: 'washer', state: '还剩 32 分钟' }
  ],
  10002: [fridge],
  10003: []
})

export const nearbyDevices: HomeDevice[] = [
  { name: '净水器', art: 'waterPurifier', state: '水质优' },
  { name: '油烟机', art: 'hood', state: '待机' },
  { name: '洗碗机', art: 'dishwasher', state: '待机' }
]
