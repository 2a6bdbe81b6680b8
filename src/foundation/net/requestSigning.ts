/*
 * Signs a request in two ways, each taking a record and returning a changed copy: `signQuery`
 * extends the query, `addSignature` the headers. When the server's time or the signature can't be
 * had, the record comes back as it was. `addSignature` reads the query as it finds it, so
 * `timeStamp` and `sign` are covered too if they have been added before.
 */
import { requestSigningKey } from '../../settings'
import { NativeInterface } from '../bridge/NativeInterface'
import { CryptoUtil } from '../util/CryptoUtil'
import { isServerTimeKnown, noteServerTime, serverNow } from '../util/serverNow'
import { ApiCatalog } from './ApiCatalog'
import type { httpClient } from './httpClient'
import { outcomeOf } from './outcome'
import { encodeQuery, queryPairs } from './query'
import type { RequestRecord } from './RequestEngine'

/** Adds the server's time and a signature of the whole query. The time is asked for only where no reply has told it. */
export async function signQuery(record: RequestRecord, client: typeof httpClient): Promise<RequestRecord> {
  if (!isServerTimeKnown()) {
    const { ok, result } = await outcomeOf(client.get(ApiCatalog.GET_TIMESTAMP))
    if (!ok) return record
    noteServerTime(result)
  }
  const urlParams = { ...record.urlParams, timeStamp: serverNow() }
  // Encoded before `sign` is added, so the signature covers `timeStamp` but not itself.
  const sign = CryptoUtil.encryptDESModeECB(encodeQuery(urlParams), requestSigningKey)
  return { ...record, urlParams: { ...urlParams, sign } }
}

function signedText({ urlParams, body }: RequestRecord, now: string, nonce: string) {
  const lines = [now, nonce]
  // Parsing and writing again drops the spacing between tokens. A body that is not JSON throws
  // here, and `addSignature` fails with it.
  if (body !== undefined) lines.push(JSON.stringify(JSON.parse(body as string)))
  // From `{ b: 0, a: '', userId: 7 }` the line is `b=0`: the values are texts by now, so a zero
  // stays while empty and null ones go.
  const pairs = queryPairs(urlParams).filter(([key, value]) => value && key !== 'userId')
  if (pairs.length > 0) lines.push(pairs.map(([key, value]) => `${key}=${value}`).join('&'))
  return lines.map((line) => `${line}\n`).join('')
}

/** Adds the headers by which the gateway knows the app. */
export async function addSignature(record: RequestRecord): Promise<RequestRecord> {
  const now = String(serverNow())
  const nonce = now.slice(1)
  const str = signedText(record, now, nonce)
  const signatureResult = await NativeInterface.getSignData(str)
  const signature = await CryptoUtil.encryptSHA256withRSA({
    priK: NativeInterface.getEncryptKey(),
    str,
    signatureResult
  })
  if (!signature) return record
  const added = { 'X-Timestamp': now, 'X-Nonce': nonce, 'X-Signature': signature, 'X-APP-Id': 'tovra_app' }
  return { ...record, headers: { ...record.headers, ...added } }
}
