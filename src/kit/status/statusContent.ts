import empty from '../../sources/states/empty.svg'
import httpFail from '../../sources/states/http-fail.svg'
import networkFail from '../../sources/states/network-fail.svg'
import noFound from '../../sources/states/no-found.svg'
import type { ImageSource } from '../../toolkit'

/** What a screen can say of itself. That the device is offline the view sees alone. */
export const statusType = { HTTP_ERROR: 'httpError', EMPTY: 'empty', SEARCH_NO_DATA: 'searchNoData' } as const

export type InvalidStatus = 'noNetwork' | (typeof statusType)[keyof typeof statusType]

export interface StatusContent {
  img?: ImageSource
  desc?: string
  btnDesc?: string
  onBtnPress?: (status: InvalidStatus) => void
}

/** Per status what replaces the view's own picture, texts and button. */
export type StatusContentConf = Partial<Record<InvalidStatus, () => StatusContent | undefined>>

export const RELOAD = '重新加载'

const defaults: Record<InvalidStatus, StatusContent> = {
  noNetwork: { img: networkFail, desc: '网络不稳定，请检查网络后再试', btnDesc: RELOAD },
  httpError: { img: httpFail, desc: '加载失败，请重新加载', btnDesc: RELOAD },
  empty: { img: empty, desc: '什么都没有', btnDesc: RELOAD },
  searchNoData: { img: noFound, desc: '没有找到相关商品，换个关键词试试吧~' }
}

/** What to show; nothing for a status that isn't one. A retry for server errors serves without a network too. */
export function statusContent(status: string | undefined, isOffline: boolean, conf: StatusContentConf = {}) {
  const shown = isOffline ? 'noNetwork' : (status as InvalidStatus)
  if (!Object.hasOwn(defaults, shown ?? '')) return undefined
  const own = conf[shown]?.()
  const standard = defaults[shown]
  const retry = own?.onBtnPress ?? (shown === 'noNetwork' ? conf.httpError?.()?.onBtnPress : undefined)
  return {
    img: own?.img || standard.img,
    desc: own?.desc || standard.desc,
    btnDesc: own?.btnDesc || standard.btnDesc,
    onPress: retry && (() => retry(shown))
  }
}
