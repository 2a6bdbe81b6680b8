/** Without what the device keeps free below it. */
export const TAB_BAR_HEIGHT = 50

/** The host app's tabs. Each shows one of the shop's registered root components. */
export const tabs = [
  { component: 'RodizEdez_Home', label: '首页', icon: 'M3 11 12 4l9 7v9h-6v-6H9v6H3z' },
  {
    component: 'RodizEdez_Service',
    label: '服务',
    icon: 'M12 3a8 8 0 0 1 8 8v6h-4v-6h2a6 6 0 0 0-12 0h2v6H4v-6a8 8 0 0 1 8-8z'
  },
  { component: 'RodizEdez_Discovery', label: '发现', icon: 'M12 3a9 9 0 1 1 0 18 9 9 0 0 1 0-18zm4 5-6 2-2 6 6-2z' },
  { component: 'RodizEdez_Category', label: '分类', icon: 'M4 4h7v7H4zm9 0h7v7h-7zM4 13h7v7H4zm9 0h7v7h-7z' },
  {
    component: 'RodizEdez_ShoppingCart',
    label: '购物车',
    icon: 'M3 4h3l2 10h10l2-7H8M9 18a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3zm8 0a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3z'
  },
  { component: 'RodizEdez_Equipment', label: '设备', icon: 'M6 3h12v18H6zm0 8h12M9 6v2m0 5v3' },
  { component: 'RodizEdez_Mine', label: '我的', icon: 'M12 4a4 4 0 1 1 0 8 4 4 0 0 1 0-8zM4 21c0-4 3-7 8-7s8 3 8 7z' }
] as const
