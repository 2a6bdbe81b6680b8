import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import type { Id } from '../../foundation/util/ids'
import { figureText } from '../../foundation/util/unreadable'
import { loginStore } from '../../shell/login/loginStore'

interface ProductQuestion {
  skuId?: Id
  price?: number | string
  title?: string
  thumbImageUrl?: string
  staffGroupId?: string
}

/** Opens the host's customer service with the card of a product, after a login if need be. Answers whether it did. */
export async function askAboutProduct({ skuId, price, title, ...card }: ProductQuestion) {
  const answer = await loginStore.checkLogin({ autoPull: true })
  if (!answer?.isLogin) return false
  NativeInterface.openQYShopDetails({
    ...card,
    title: title && figureText(title),
    price: figureText(price ?? ''),
    actionID: '102016',
    skuId: String(skuId ?? ''),
    userId: String(answer.userInfo.userId ?? null)
  })
  return true
}
