import { BaseStore } from '../../../foundation/stores/BaseStore'
import type { UserInfo } from '../../../foundation/types'
import { loginStore } from '../../../shell/login/loginStore'
import type { CouponPackStoredInfo } from './CouponPackHandler'

type UserId = UserInfo['userId']

/** A copy of each claimed pack for each user, for as long as the app runs. */
export class CouponPackMemoryStore extends BaseStore {
  readonly couponPackInfo = new Map<UserId, Record<string, CouponPackStoredInfo | null>>()

  async getUserInfo() {
    return (await loginStore.checkLogin({ quiet: true }))?.userInfo
  }

  /** The copy is dropped if the user whom it was asked for is no longer the one who is signed in. */
  async saveCurrentCouponPack(key: string, info: CouponPackStoredInfo | null, askedFor: UserId) {
    const userId = (await this.getUserInfo())?.userId
    if (!userId || !key || userId !== askedFor) return false
    this.couponPackInfo.set(userId, { ...this.couponPackInfo.get(userId), [key]: info })
    return true
  }

  async getCurrentCouponPackInfo(key: string) {
    return this.couponPackInfo.get((await this.getUserInfo())?.userId)?.[key] ?? null
  }
}

export const couponPackStore = new CouponPackMemoryStore()
