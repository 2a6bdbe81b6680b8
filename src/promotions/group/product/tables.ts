export const campaignStatusConfig = { UN_START: 0, HAS_START: 1, HAS_END: 2 } as const

/** What a pre-check answers. The queue itself answers the same as texts. */
export const queueFlagConfig = { TOPAY: 0, SHOULD_QUEUE: 1 } as const
export const queueResultConfig = { TOPAY: '0', SHOULD_QUEUE: '1' } as const

/** Messages by the code of a pre-check. */
export type CodeConfig = Record<number, string | undefined> & { OTHER: string }

const SHORT_OF_STOCK = '场面太火爆，商品库存告急，正在努力为您抢库存中，请稍后重试！'

export const createCodeConfig: CodeConfig = {
  100: '',
  1201: SHORT_OF_STOCK,
  1202: '开团失败，请联系客服',
  OTHER: '开团失败，请联系客服'
}

export const joinCodeConfig: CodeConfig = {
  100: '',
  1201: SHORT_OF_STOCK,
  1202: '参团失败，请联系客服',
  1203: '参团失败，请联系客服',
  1205: '本团名额已满，可参加其它拼团',
  1209: '您之前已成功参与过超级拼团，本次可以发起新的拼团但不可再参与其他超级拼团哦~',
  OTHER: '参团失败，请联系客服'
}
