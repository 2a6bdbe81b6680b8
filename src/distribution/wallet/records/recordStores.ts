/*
 * Fetches the wallet's two paged lists, withdrawals and income. Each store binds a `ListAdapter`
 * to itself, and each fetch gives that adapter an endpoint, the page size, extra body fields and a
 * function that picks the rows from the answer.
 */
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import type { ResultPage } from '../../../foundation/net/results'
import { BaseListStore } from '../../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../../foundation/stores/ListAdapter'
import type { Id } from '../../../foundation/util/ids'
import type { Figure } from '../../asSent'

export interface WithdrawalRecord {
  id: Id
  amount: Figure
  /** 2 is paid, 3 has failed; anything else is under way. */
  status: number
  createdTime: number
}

export interface IncomeEntry {
  orderId: Id
  orderTypeDesc: string
  desc: string
  profit: Figure
  /** 0 is void, 1 is waiting to be credited. */
  profitStatus: number
  profitStatusDesc: string
}

declare global {
  interface ApiResults {
    WITHDRAWAL_RECORD: ResultPage<WithdrawalRecord> | null
    WALLET_PROFIT: ResultPage<IncomeEntry> | null
  }
}

const PAGE_SIZE = 20

/**
 * Gives undefined, not an empty array, where the result is null or absent.
 */
const listPicker = <Item>({ result }: { result?: ResultPage<Item> | null }) => result?.list

export class WithDrawalRecordStore extends BaseListStore<WithdrawalRecord> {
  /**
   * Names the page size field for this endpoint. The income store leaves that argument out, and
   * its size is sent as `pageSize`.
   */
  override readonly listAdapter = new ListAdapter<WithdrawalRecord>(this, 'currentPage', 'rowsPerPage')

  fetchWithdrawalRecord() {
    return this.listAdapter.fetchDataListByPost(ApiCatalog.WITHDRAWAL_RECORD, PAGE_SIZE, null, {}, listPicker)
  }
}

export class IncomeListStore extends BaseListStore<IncomeEntry> {
  override readonly listAdapter = new ListAdapter<IncomeEntry>(this, 'currentPage')

  /** A type above 0 is the status of the entries to list. */
  fetchIncomeList(type: number) {
    // -1 adds nothing to the body, so entries of every status come back; 100 adds `status: 100`.
    const body = type > 0 ? { status: type } : {}
    return this.listAdapter.fetchDataListByPost(ApiCatalog.WALLET_PROFIT, PAGE_SIZE, null, body, listPicker)
  }
}
