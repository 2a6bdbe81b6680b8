/*
 * Holds the state of the withdrawal form and makes its three service calls. The application is
 * never stored: it is computed from the saved card, the typed texts, the bank and the area, so
 * what is shown and what is sent come from the same values. The two loads may end in either order.
 * Failures go to the base store's error handling, except a refusal by rule, which is handed back
 * to the caller.
 */
import { actionBound, computed, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkRecords } from '../../../foundation/net/checks'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../../foundation/stores/changes'
import type { Id } from '../../../foundation/util/ids'
import type { WheelEntry } from '../../../toolkit/WheelView'
import { asSent } from '../../asSent'
import { WithdrawalFormCheck, withoutSpace } from '../../forms/WithdrawalFormCheck'
import type { BankArea } from './AreaPickerStore'

export interface Bank {
  id: Id
  bankName: string
}

/**
 * Each field may be missing or null; the account name fills the form's name field.
 */
export interface SavedCard {
  accountName?: string | null
  mobile?: string | null
  cardNumber?: string | null
}

export type TextField = 'amount' | 'name' | 'mobile' | 'cardNumber'

/** The amount is yuan, as it was typed. */
export interface WithdrawalApplication extends Record<TextField | 'bankName', string> {
  bankId: Id
  /** The id of the city. */
  bankDistrictId: Id
}

/**
 * Gives the results of these two calls their types, under the names they have in the catalog.
 */
declare global {
  interface ApiResults {
    GET_BANKLIST: Bank[] | null
    WITHDRAWAL_DATA: SavedCard[] | null
  }
}

/** A refusal whose words the user has to acknowledge. */
const REFUSED_BY_RULE = 915

/** The withdrawal form: what has been entered, what it is chosen from, and the application. */
export class WithDrawalStore extends BaseStore {
  @observableRef accessor bankList: WheelEntry[] = []
  /** The saved bank card is being fetched. */
  @observable accessor isLoading = false
  @observableRef accessor bank: WheelEntry | undefined
  /**
   * A province and its city, in that order; the city is at index 1.
   */
  @observableRef accessor area: BankArea | undefined
  @observable accessor hasAgreed = false
  @observableRef private accessor saveFormData: SavedCard = {}
  /**
   * Holds only touched fields. A field that the user has emptied stays here as an empty text, so
   * the saved card doesn't fill it again.
   */
  @observableRef private accessor typed: Partial<Record<TextField, string>> = {}

  /** The saved card fills the fields that the user hasn't touched, however late it comes. */
  @computed get texts(): Record<TextField, string> {
    const { accountName, mobile, cardNumber } = this.saveFormData
    const saved = { name: asSent(accountName, ''), mobile: asSent(mobile, ''), cardNumber: asSent(cardNumber, '') }
    // Later spreads win. With a saved name and a typed card number, the name comes from the card
    // and the number from the user. The amount is never saved, so it starts empty.
    return { amount: '', ...saved, ...this.typed }
  }

  /**
   * Ids stay empty texts until a bank and an area are chosen.
   */
  @computed get application(): WithdrawalApplication {
    return {
      ...this.texts,
      bankName: String(this.bank?.value ?? ''),
      bankId: this.bank?.key ?? '',
      bankDistrictId: this.area?.[1].id ?? ''
    }
  }

  @computed get canSave() {
    return WithdrawalFormCheck.checkSaveEnable(this.application)
  }

  @actionBound type(field: TextField, text: string) {
    // A new object is needed: the reference is observed, not its content, so a change in place
    // would redraw nothing.
    this.typed = { ...this.typed, [field]: text }
  }

  @actionBound chooseBank(bank: WheelEntry) {
    this.bank = bank
  }

  @actionBound chooseArea(area: BankArea) {
    this.area = area
  }

  @actionBound agree(hasAgreed: boolean) {
    this.hasAgreed = hasAgreed
  }

  async getBankList() {
    const { ok, result, error } = await outcomeOf(
      httpClient.get(ApiCatalog.GET_BANKLIST, null, { check: checkRecords })
    )
    // A failure keeps the list as it was.
    if (!ok) return this._handleError(error)
    // Code after an await is outside any action, so the changes need one of their own.
    runInAction(() => {
      this.bankList = (result ?? []).map(({ id, bankName }) => ({ key: id, value: asSent(bankName, '') }))
      this._cleanError()
    })
  }

  async geWithdrawalData(userId?: Id) {
    runInAction(() => {
      this.isLoading = true
    })
    const call = httpClient.post(ApiCatalog.WITHDRAWAL_DATA, null, { cUserId: userId }, { check: checkRecords })
    const { ok, result, error } = await outcomeOf(call)
    // No return here: the lines below must also run after a failure, or the page would show itself
    // as loading for good.
    if (!ok) this._handleError(error)
    runInAction(() => {
      // Only the first card is used. An empty list, null or a failure leaves the fields blank.
      this.saveFormData = result?.[0] ?? {}
      this.isLoading = false
    })
  }

  /** The message is for a dialog. Of other failures the user has read by then. */
  async apply(): Promise<{ ok: boolean; message?: string }> {
    // "6200 1234 5678" is sent as "620012345678"; the field keeps its spaces.
    const body = { ...this.application, cardNumber: withoutSpace(this.application.cardNumber) }
    // The change is filed under "wallet", and a success makes an open wallet page load its account
    // again, even when the form is gone.
    const { ok, code, desc, error } = await outcomeOfChange(
      'wallet',
      httpClient.post(ApiCatalog.WITHDRAWAL_APPLY, null, body)
    )
    // Returned before the error handling, so that these words appear only in the dialog.
    if (code === REFUSED_BY_RULE) return { ok, message: desc }
    if (!ok) this._handleError(desc ?? error)
    return { ok }
  }
}
