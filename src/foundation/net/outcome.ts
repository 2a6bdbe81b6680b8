import type { MobBaseRes, ServerReply } from '../types'
import type { EnvelopeIn } from './results'

const SUCCESS = 100

interface Success<Envelope> {
  kind: 'result'
  ok: true
  result: Envelope extends { result: infer Result } ? Result : unknown
  /** For what stands beside the result, such as the server's time. */
  envelope: Envelope
  code: number
  desc?: string
  error?: undefined
}

interface Refusal {
  kind: 'refusal'
  ok: false
  result?: undefined
  envelope: MobBaseRes
  code: number
  /** The service's own words, where they are a text. */
  desc?: string
  /** The reply, for a store's `_handleError`. */
  error: unknown
}

/** The call failed on its way, nobody was there to send it, or what came back has neither envelope nor code. */
interface NoReply {
  kind: 'noReply'
  ok: false
  result?: undefined
  envelope?: undefined
  code?: undefined
  desc?: undefined
  error: unknown
}

export type Outcome<Envelope = MobBaseRes> = Success<Envelope> | Refusal | NoReply

export type AnyReply = ServerReply | MobBaseRes

/** The outcome of a reply that is already there. */
export function readOutcome<Reply extends AnyReply>(reply: Reply | null | undefined): Outcome<EnvelopeIn<Reply>> {
  const given = reply as Partial<ServerReply & MobBaseRes> | null | undefined
  const envelope = given?.mobBaseRes ?? (given?.code == null ? undefined : (given as MobBaseRes))
  if (!envelope || typeof envelope !== 'object')
    return { kind: 'noReply', ok: false, error: reply ?? new Error('no reply') }
  const { code, result } = envelope
  const desc = typeof envelope.desc === 'string' ? envelope.desc : undefined
  if (code !== SUCCESS) return { kind: 'refusal', ok: false, envelope, code, desc, error: reply }
  return { kind: 'result', ok: true, result, envelope, code, desc } as Success<EnvelopeIn<Reply>>
}

/**
 * How a call of `httpClient` or `injected.http` ended: with a result, a refusal or no reply. It never rejects, and the
 * client has told the user about a failure by then.
 *
 *     const { ok, result, error } = await outcomeOf(httpClient.get(ApiCatalog.GET_CART_AMOUNT))
 *     if (ok) this.show(result)
 *     else this._handleError(error)
 */
export async function outcomeOf<Reply extends AnyReply>(
  call: Promise<Reply | null | undefined>
): Promise<Outcome<EnvelopeIn<Reply>>> {
  try {
    return readOutcome(await call)
  } catch (error) {
    return { kind: 'noReply', ok: false, error }
  }
}
