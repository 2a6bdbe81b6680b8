import { NavigationHelper } from '../../shell/router/NavigationHelper'

/** The question to ask where coins may have been spent already. */
export const secondExchange = (send: () => void) => ({
  message: '之前的兑换没有收到结果，澜币可能已经扣除。请先查看澜币明细，以免重复兑换',
  look: { text: '查看明细', open: () => NavigationHelper.open('TovraCoinListPage') },
  again: { text: '继续兑换', send }
})
