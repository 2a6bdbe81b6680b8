/*
 * Decides what happens when a shopper wants to open or join a group. A pre-check is sent first,
 * and its outcome is followed with the message table of that action; the queue is asked only when
 * the pre-check says so. Callers get a next step and do the navigating or alerting themselves.
 */
import { appConf } from '../../../foundation/bridge/appConf'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { type Outcome, outcomeOf } from '../../../foundation/net/outcome'
import type { PreCheckReply } from '../groupRecords'
import { type CodeConfig, createCodeConfig, joinCodeConfig, queueFlagConfig, queueResultConfig } from './tables'

/** How it goes on for a shopper who wants to open or join a group. */
type Admission =
  | { next: 'settlement' | 'queue' | 'nowhere' }
  | { next: 'alert'; message: string }
  /** No reply came, and the shopper has been told so. */
  | { next: 'retry' }

/** With these codes the service's own words come before those of the table. */
const EXPLAINED_CODES = [1202, 1203, 1205]

const alert = (message: string): Admission => ({ next: 'alert', message })
/**
 * A function, so that the channel is read at each request and not once when the module loads.
 */
const channel = () => ({ sourceChannel: appConf.sourceChannel })

async function checkQueue(messages: CodeConfig): Promise<Admission> {
  const { kind, result } = await outcomeOf(httpClient.get(ApiCatalog.GROUP_PURCHASE_CHECK_QUEUE, channel()))
  if (kind === 'noReply') return { next: 'retry' }
  if (kind === 'refusal') return alert(messages.OTHER)
  // The queue answers with texts and the pre-check with numbers. The comparison is strict, so the
  // two tables can't stand in for each other.
  if (result === queueResultConfig.TOPAY) return { next: 'settlement' }
  // Any answer besides the two known ones leads nowhere, without a message.
  return { next: result === queueResultConfig.SHOULD_QUEUE ? 'queue' : 'nowhere' }
}

async function follow(preCheck: Outcome<PreCheckReply>, messages: CodeConfig): Promise<Admission> {
  if (preCheck.kind === 'noReply') return { next: 'retry' }
  if (preCheck.kind === 'refusal') {
    const { code, desc } = preCheck
    const message = messages[code]
    // For 1202 the desc wins if there is one, else the table's text. For 1201 the table's text
    // wins even over a desc. A code that the table lacks, such as 1209 when opening, gives OTHER.
    return alert(message ? (EXPLAINED_CODES.includes(code) && desc) || message : messages.OTHER)
  }
  const { queueFlag } = preCheck.envelope
  if (queueFlag === queueFlagConfig.TOPAY) return { next: 'settlement' }
  // An unknown flag ends in an alert although the request itself succeeded.
  return queueFlag === queueFlagConfig.SHOULD_QUEUE ? checkQueue(messages) : alert(preCheck.desc || messages.OTHER)
}

export async function askToOpen(campaignId: number) {
  const call = httpClient.get(ApiCatalog.VALID_CREATE_GROUP(campaignId), channel(), { modalLoading: true })
  return follow(await outcomeOf(call), createCodeConfig)
}

export async function askToJoin(groupId: number) {
  return follow(await outcomeOf(httpClient.get(ApiCatalog.VALID_JOIN_GROUP(groupId), channel())), joinCodeConfig)
}
