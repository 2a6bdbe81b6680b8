import { RouterMapper } from '../../shell/action/RouterMapper'

const COIN_LIST = 113003

/** The question to ask where coins may have been spent already. The tasks that sell chances stand on tabs too. */
export const secondExchange = (send: () => void) => ({
  message: '之前的兑换没有收到结果，澜币可能已经扣除。请先查看澜币明细，以免重复兑换',
  look: { text: '查看明细', open: () => RouterMapper.jump({ actionID: COIN_LIST }) },
  again: { text: '继续兑换', send }
})
