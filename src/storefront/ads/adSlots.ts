/** The places for which the ad service holds pictures. */
export const AD_TYPE = { PAY: 14, MINE: 7, GOODS_DETAIL_IMG: 6, GOODS_DETAIL_TEXT: 5, CATEGORY: 4 } as const

/** The name of a slot's page in the statistics. */
export const AD_CATEGORY = { [AD_TYPE.MINE]: '我的页面', [AD_TYPE.PAY]: '支付页面' } as const
