import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { SourceChannel } from '../../foundation/bridge/SourceChannel'
import type { Id } from '../../foundation/util/ids'
import { UrlUtil } from '../../foundation/util/UrlUtil'
import { contentAddress } from '../../settings'
import { isOwnPage } from './webAddresses'

/** What every page of the content service can be told. Further fields follow under their own names. */
export interface ContentPageRequest {
  /** "prod", or anything else for the test service. */
  env?: string
  sourceChannel?: number
  token?: string
  sharedBy?: Id
  sharedUserId?: Id
  fromLabelPageId?: Id
  isNewbie?: boolean
  isPlusMember?: boolean
  currentPage?: unknown
  [further: string]: unknown
}

export const contentEnv = () => (NativeInterface.isTestEnv() ? 'dev' : 'prod')

const digitOf = (flag?: boolean) => (flag === undefined ? undefined : Number(Boolean(flag)))

/** `subject` says what the page shows and stands first. A field without a value is left out. */
export function contentPageAddress(page: string, subject: object, request: ContentPageRequest) {
  const { env, sourceChannel, token, sharedBy, sharedUserId, fromLabelPageId, ...rest } = request
  const { isNewbie, isPlusMember, currentPage, ...further } = rest
  const site = env === 'prod' ? contentAddress.production : contentAddress.test
  const fields = {
    ...subject,
    sourceChannel: sourceChannel || SourceChannel.WECHAT_MINI,
    token: (isOwnPage(site) && token) || undefined,
    sharedBy: sharedBy || undefined,
    sharedUserId: sharedUserId || undefined,
    fromLabelPageId: fromLabelPageId || undefined,
    isNewbie: digitOf(isNewbie),
    isPlusMember: digitOf(isPlusMember),
    currentPage,
    ...further
  }
  return UrlUtil.stringifyUrl({
    url: site + page,
    query: Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null))
  })
}
