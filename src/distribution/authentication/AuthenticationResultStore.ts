/*
 * Fetches the identity record and derives from it the status, the remark and the masked lines that
 * the page shows. The reply is kept in one private field and everything else is computed from it,
 * so the three cannot disagree.
 */
import { computed, observable, observableRef, runInAction } from 'mobx'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { noteState } from '../../foundation/stores/changes'
import { latestGuard } from '../../foundation/stores/latest'
import { StringUtil } from '../../foundation/util/StringUtil'
import { asSent } from '../asSent'
import type { KeyValueObj } from '../KeyValueList'
import { statusConf } from '../wallet/authenticationStatus'
import { askIdCardInfo, type IdCardInfo } from '../wallet/walletService'

export class AuthenticationResultStore extends BaseStore {
  @observable accessor isLoading = false
  @observableRef private accessor info: IdCardInfo | undefined

  /**
   * Loads can overlap, as both opening the page and a change to the wallet start one. Each call to
   * this marks the earlier ones as outdated.
   */
  private readonly begin = latestGuard()

  @computed get status() {
    return this.info?.status ?? statusConf.UNKNOWN
  }

  @computed get remark() {
    return asSent(this.info?.remark, '')
  }

  /** What is on record, masked. */
  @computed get userInfoData(): KeyValueObj[] {
    // The numbers are how many characters stay in front and how many are then starred: 1, 1 turns
    // "陈家明" into "陈*明", and 4, 4 turns "330106880520003" into "3301****0520003". The end of the
    // number stays readable.
    return [
      { key: '真实姓名', value: StringUtil.switchToStar(asSent(this.info?.realName, ''), 1, 1) },
      { key: '身份证号', value: StringUtil.switchToStar(asSent(this.info?.idNumber, ''), 4, 4) },
      { key: '证件照片', value: '已做隐私处理，不展示具体内容' }
    ]
  }

  async queryUserIdCardInfo() {
    const isLatest = this.begin()
    runInAction(() => {
      this.isLoading = true
    })
    const { ok, result, error } = await outcomeOf(askIdCardInfo())
    // An outdated reply leaves before touching `isLoading`, so the sign stays on until the newest
    // request has ended.
    if (!isLatest()) return
    runInAction(() => {
      this.isLoading = false
      // `info` is left alone on failure, so a result loaded earlier remains visible. The query is
      // passed along as the way to retry.
      if (!ok) return this._handleError(error, this.queryUserIdCardInfo)
      this.info = result ?? undefined
      this._cleanError()
      noteState('wallet', 'identity', result?.status)
    })
  }
}
