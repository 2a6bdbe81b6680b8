/*
 * Holds the entries of the identity form and sends them as one application. `apply` moves
 * `isApplying` from REJECTED to APPLYING and then to APPROVED, or back to REJECTED so that the
 * user can try again. It does not check the entries or guard against a second call; the page does
 * both before calling.
 */
import { actionBound, computed, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { WithdrawalFormCheck, withoutSpace } from '../forms/WithdrawalFormCheck'
import { idTypeConf } from '../wallet/authenticationStatus'

/** How the submission stands, not the review: REJECTED only means that none has succeeded yet. */
export const applyConf = { APPLYING: 0, REJECTED: 1, APPROVED: 100 } as const

/**
 * The button's text for each state. Its keys also give `isApplying` its type, so a new state needs
 * a text here.
 */
export const applyDescConf = {
  [applyConf.APPLYING]: '正在提交…',
  [applyConf.REJECTED]: '立即认证',
  [applyConf.APPROVED]: '提交成功'
}

type IdCardEntries = Record<'name' | 'identityNum' | 'frontPicURL' | 'backPicURL', string>

export interface IdCardApplication extends IdCardEntries {
  idType: number
  source: number
}

export class AuthenticationFormStore extends BaseStore {
  @observable accessor isApplying: keyof typeof applyDescConf = applyConf.REJECTED
  /**
   * Observed by reference, so writing to a field of the object would go unnoticed. `enter`
   * therefore replaces the whole object.
   */
  @observableRef accessor entries: IdCardEntries = { name: '', identityNum: '', frontPicURL: '', backPicURL: '' }

  @computed get canSave() {
    return WithdrawalFormCheck.checkSaveEnable(this.entries)
  }

  @actionBound enter(field: keyof IdCardEntries, value: string) {
    this.entries = { ...this.entries, [field]: value }
  }

  /** Answers whether the service has taken the application. */
  @actionBound async apply() {
    this.isApplying = applyConf.APPLYING
    // Spaces are dropped for sending alone: "330106 880520 003" goes out as "330106880520003", and
    // the field keeps what was typed.
    const identityNum = withoutSpace(this.entries.identityNum)
    // `identityNum` has to follow the spread, or the typed form would overwrite the stripped one.
    const body: IdCardApplication = { ...this.entries, identityNum, idType: idTypeConf.IDCARD, source: 1 }
    const { ok, desc, error } = await outcomeOfChange(
      'wallet',
      httpClient.post(ApiCatalog.SUBMIT_USER_IDCARDINFO, null, body)
    )
    // Code after an `await` no longer runs inside the action, so these writes need one of their
    // own. It also makes the state and the error change together.
    runInAction(() => {
      this.isApplying = ok ? applyConf.APPROVED : applyConf.REJECTED
      if (ok) this._cleanError()
      else this._handleError(desc ?? error)
    })
    return ok
  }
}
