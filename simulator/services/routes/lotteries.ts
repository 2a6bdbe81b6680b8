/*
 * Answers for the lotteries: the state and rules of a campaign, a draw, and the lists of winners.
 * Draws, wins and remaining times live in the shop's modules; here they are shaped into replies.
 * Public lists mix real wins of the sample people with invented strangers, so that a new lottery
 * doesn't look deserted. Prizes in the campaign and in public lists pass through shown, which
 * limits the fields that go out.
 */
import { eggCampaignStatusConfig, prizeTypeConfig } from '../../../src/games/lottery/LotteryEnums'
import type { LotteryWinningRecord } from '../../../src/games/lottery/lotteryRecords'
import { people } from '../../people'
import { api, portable } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import type { SampleLottery, SamplePrize } from '../samples/lotteries'
import type { Who } from '../shop/customers'
import { lotteryOf } from '../shop/lotteryChances'
import { drawPrize, statusOf, timesOf, winsOf } from '../shop/lotteryDraws'

const OWN_WINS = '1'

const others = ['王**远', '李**桐', '张**涵', '刘**怡', '杨**轩']
/**
 * The first character alone names the picture: '王**远' leads to portrait-王.svg, which the portrait
 * route draws.
 */
const portraitOf = (name: string) => `/services/pictures/portrait-${name[0]}.svg`

/**
 * Copies just these four fields, so whatever else a sample prize holds stays out of the reply. Add
 * a field here to make it public.
 */
const shown = ({ prizeId, prizeName, prizeType, prizeImg }: SamplePrize) => ({
  prizeId,
  prizeName,
  prizeType,
  prizeImg
})

const rulesOf = ({ name, plusPoints }: SampleLottery) => [
  `1. 活动期间，登录后即可参与${name}，每次抽奖消耗1次抽奖机会。`,
  plusPoints
    ? `2. 完成页面上的任务可获得抽奖机会；机会用完后，可投入${plusPoints}澜币再抽一次。`
    : '2. 抽奖机会由活动发放，仅在活动期间有效。',
  '3. 优惠券和澜币将自动发放至账户；实物奖品请凭兑奖码联系在线客服领取。',
  '4. 奖品数量有限，抽完即止，不可转让或折现。',
  '5. 以不正当方式参与活动的，将被取消中奖资格。'
]

function campaign(_request: ServiceRequest, id = '') {
  const lottery = lotteryOf(id)
  const { defId, taskId, plusPoints, targetUser } = lottery
  const state = { ...timesOf(lottery), status: statusOf(lottery), targetUser }
  return succeed({
    defId,
    taskId,
    plusPoints,
    ...state,
    prizeInfoList: lottery.prizes.map(shown),
    ruleStr: rulesOf(lottery)
  })
}

const winsIn = ({ defId }: SampleLottery, who: Who) => winsOf(who).filter((win) => win.defId === defId)

/** As everybody may see them: without codes. */
function winners(lottery: SampleLottery): LotteryWinningRecord[] {
  // Before the start nobody can have won, so the invented strangers are held back too.
  if (statusOf(lottery) === eggCampaignStatusConfig.UN_START) return []
  // Each person appears at most once, with the first of their wins in this lottery. The name keeps
  // its first and last character around two asterisks.
  const known = people.flatMap((who) =>
    winsIn(lottery, who)
      .slice(0, 1)
      .map(({ winningRecordId, prizeInfo }) => ({
        winningRecordId,
        userName: `${who.nickName[0]}**${who.nickName.at(-1)}`,
        userHeadImg: who.headImg,
        prizeInfo: shown(prizeInfo)
      }))
  )
  // Strangers take the real prizes in turn: with three of them, the five names get prizes 0, 1, 2,
  // 0 and 1. A lottery therefore needs at least one prize that isn't of the type NOTHING, or the
  // remainder is NaN and there is no prize to show.
  const real = lottery.prizes.filter(({ prizeType }) => prizeType !== prizeTypeConfig.NOTHING)
  const strangers = others.map((userName, index) => ({
    winningRecordId: index + 1,
    userName,
    userHeadImg: portraitOf(userName),
    prizeInfo: shown(real[index % real.length] as SamplePrize)
  }))
  return [...known, ...strangers]
}

function records(request: ServiceRequest, id = '') {
  const lottery = lotteryOf(id)
  // Own wins go out as they are stored and need a signed-in customer. The public list is open to
  // visitors.
  const all = request.query.type === OWN_WINS ? winsIn(lottery, signedIn(request)) : winners(lottery)
  return succeedWithPage<LotteryWinningRecord>(all, request)
}

export const routes: Route[] = [
  serve(api.LOTTERY_INIT, campaign),
  serve(api.LOTTERY_DRAW, (request, id) => succeed(drawPrize(signedIn(request), id))),
  serve(api.LOTTERY_RECORD_LIST, records),
  serve(portable.GET_BROWSE_USER_LIST, () =>
    succeed(others.map((nickname, index) => ({ userId: 20001 + index, nickname, headImg: portraitOf(nickname) })))
  )
]
