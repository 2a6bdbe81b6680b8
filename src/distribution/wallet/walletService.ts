/*
 * Holds the wallet's two read requests and the shapes of their answers. Both hand back the
 * client's call as it is, with `checkRecord` as the check, so dealing with a failure is left to
 * the caller; `MyWalletStore` does it through `outcomeOf`.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecord } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import type { Figure } from '../asSent'
import { type AuthenticationStatus, idTypeConf } from './authenticationStatus'

/**
 * Every figure is optional, which makes `{}` a valid wallet before the first answer.
 */
export interface WalletAccountInfo {
  /** What can be withdrawn. */
  accountBalance?: Figure
  todayProfit?: Figure
  monthProfit?: Figure
  totalProfit?: Figure
}

export interface IdCardInfo {
  /** The number -100 where there is no application. */
  status: AuthenticationStatus
  realName?: string | null
  idNumber?: string | null
  /** Why it was rejected. */
  remark?: string | null
}

declare global {
  interface ApiResults {
    WALLET_QUERYACCOUNTINFO: WalletAccountInfo | null
    QUERY_USERIDCARD_INFO: IdCardInfo | null
  }
}

export const askAccountInfo = () => httpClient.get(ApiCatalog.WALLET_QUERYACCOUNTINFO, null, { check: checkRecord })

/**
 * The id type is fixed, so the status that comes back concerns this kind of document alone.
 */
export const askIdCardInfo = () =>
  httpClient.get(ApiCatalog.QUERY_USERIDCARD_INFO, { idType: idTypeConf.IDCARD }, { check: checkRecord })
