import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'AddressManagerPage', shows: '138****0001' },
  {
    scene: 'AddressManagerPage',
    name: 'choose',
    params: { choseAddress: true, selectedId: 100011 },
    shows: '选择收货地址'
  },
  { scene: 'AddressManagerPage', name: 'none', user: '10003', shows: '暂无收货地址', isEmpty: true },
  { scene: 'AddOrEditAddressPage', shows: '省份/城市/区县' }
]
