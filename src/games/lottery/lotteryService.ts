/*
 * Puts the lottery's questions to the campaign service through the injected HTTP client and hands
 * back outcomes that carry `ok` and `result`. Reads and the purchase of a chance go through `ask`,
 * while a draw goes through `outcomeOfChange` under 'coupons'. Where an answer needs checking, its
 * check travels with the request in `others`. The lists of winners and browsers are then passed to
 * `LotteryBarrageHandler`, whose output the caller gets.
 */
import { injected } from '../../foundation/inject/points'
import { checkCount, checkRecords, checkTexts } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import type { ResultPage } from '../../foundation/net/results'
import { outcomeOfChange } from '../../foundation/stores/changes'
import type { FetchRequest, RequestOptions } from '../../foundation/types'
import type { Id } from '../../foundation/util/ids'
import { loginStore } from '../../shell/login/loginStore'
import { LotteryBarrageHandler } from './LotteryBarrageHandler'
import type { LotteryCampaign, LotteryDrawResult } from './lotteryRecords'

const ask = <Url extends string>(request: FetchRequest<Url>) => outcomeOf(injected.http.fetch(request))

/**
 * A campaign without an id is refused by a throw. Null or absent prizes and rules count as empty
 * lists, so they pass.
 */
function checkCampaign({ defId, prizeInfoList, ruleStr }: LotteryCampaign) {
  if (!defId) throw new TypeError('No campaign')
  checkRecords(prizeInfoList ?? [])
  checkTexts(ruleStr ?? [])
}

/**
 * Wraps the one result in an array to use the check for lists.
 */
const checkDraw = (result: LotteryDrawResult) => checkRecords([result])

/**
 * The page is checked before its `list` is read. A page without a list passes as an empty one.
 */
export function checkWins(page: ResultPage<unknown>) {
  checkRecords([page])
  checkRecords(page.list ?? [])
}

/** What the turntable, the egg machine and the tasks that sell their chances ask of the campaign service. */
export const lotteryService = {
  campaign: (id: Id) => ask({ url: PortableApiCatalog.GET_EGG_MACHINE_INIT(id), others: { check: checkCampaign } }),

  // `check` stands after the spread, so options from the caller cannot replace it.
  restTimes: (defId: Id, others?: RequestOptions) =>
    ask({ url: PortableApiCatalog.GET_REST_TIMES, queryString: { defId }, others: { ...others, check: checkCount } }),

  /** How many chances the task still sells. */
  taskRemain: (taskId: Id) => ask({ url: PortableApiCatalog.GET_TASK_REMAIN, queryString: { taskId } }),

  /** Whether the shopper's coins pay for one chance. Nothing where that could not be found out. */
  async hasCoins(taskConfigId: Id) {
    // The request names the shopper, so signing in comes first and nothing is asked without a user
    // id.
    const userId = (await loginStore.signIn())?.userId
    if (!userId) return undefined
    const { ok, result } = await ask({
      url: PortableApiCatalog.CHECK_PLUS_POINTS,
      queryString: { userId, taskConfigId }
    })
    // A failure gives undefined, which differs from false: a null in a successful answer means
    // false.
    return ok ? Boolean(result) : undefined
  },

  buyChance: (defId: Id | undefined, taskConfigId: Id, { modalLoading = false } = {}) =>
    ask({
      url: PortableApiCatalog.PLUS_POINTS_LOTTERY,
      queryString: { defId, taskConfigId },
      others: { modalLoading, needEncrypt: true }
    }),

  // As in `restTimes`, the spread comes first, so `encrypt` and `check` hold whatever the caller
  // passes.
  draw: (defId: Id, { body, others }: Pick<FetchRequest, 'body' | 'others'>) =>
    outcomeOfChange(
      'coupons',
      injected.http.fetch({
        url: PortableApiCatalog.EGG_LOTTERY(defId),
        method: 'post',
        body,
        others: { ...others, encrypt: true, check: checkDraw }
      })
    ),

  /** The latest winners as lines, or nothing after a failure. */
  async winners(defId: Id) {
    const { result } = await ask({
      url: PortableApiCatalog.GET_LOTTERY_RECORD_LIST(defId),
      queryString: { pageNum: 1, pageSize: 10, type: 0 },
      others: { encrypt: true, check: checkWins }
    })
    return result ? LotteryBarrageHandler.handleBarrageInfo(result) : undefined
  },

  /** The same for those who look at a campaign before it begins. */
  async browsers(campaignId: Id) {
    const { result } = await ask({
      url: PortableApiCatalog.GET_BROWSE_USER_LIST,
      queryString: { campaignId, size: 10 },
      others: { check: checkRecords }
    })
    return result ? LotteryBarrageHandler.handleBrowsers(result) : undefined
  }
}
