/*
 * Samples of the shop's main pages, as tabs of a phone's host, on a stack or on the refrigerator.
 * Samples without parameters depend on the user and the host for what they show, so several differ
 * from the first of their scene in nothing else.
 */
import type { SceneSample } from './samples'

/**
 * `onStack` leaves out `tab` and is opened by an action instead. The search for 自行车 names no text
 * and relies on `isEmpty` alone.
 */
export const samples: SceneSample[] = [
  { scene: 'HomePage', tab: 'RodizEdez_Home' },
  { scene: 'HomePage', name: 'visitor', user: null },
  { scene: 'NewCategoryPage', tab: 'RodizEdez_Category', shows: '热门分类' },
  { scene: 'NewCategoryPage', name: 'onStack', action: { actionID: 100007 }, user: null },
  { scene: 'CategoryPage', params: { catalogId: 7 }, shows: '空气炸锅' },
  { scene: 'SubCategoryPage', params: { lv1CategoryId: 1, lv1CategoryDesc: '冰箱冷柜', lv2CategoryId: 1001 } },
  { scene: 'SearchHomePage', params: { placeholder: '十字对开门冰箱' }, shows: '热门推荐' },
  { scene: 'SearchResultPage', params: { keyword: '冰箱' } },
  { scene: 'SearchResultPage', name: 'nothing', params: { keyword: '自行车' }, isEmpty: true },
  { scene: 'DiscoveryPage', tab: 'RodizEdez_Discovery', shows: '厨房灵感' },
  { scene: 'EquipmentPage', tab: 'RodizEdez_Equipment', shows: '我的设备' },
  {
    scene: 'EquipmentPage',
    name: 'noDevices',
    tab: 'RodizEdez_Equipment',
    user: '10003',
    hosts: ['ios'],
    shows: '添加设备'
  },
  { scene: 'FridgePage', hosts: ['fridge'], shows: '优惠券' },
  { scene: 'MineNewPage', tab: 'RodizEdez_Mine', shows: '专属客服' },
  { scene: 'MineNewPage', name: 'newcomer', user: '10003', hosts: ['ios'], shows: '0 台智能设备' },
  { scene: 'ServicePage', tab: 'RodizEdez_Service' }
]
