/*
 * Builds the pages that hold the lotteries: one page with four game widgets, three that pair a
 * wheel with an egg machine, and the page of coins. The ids handed to a pair are defIds from
 * lotteries.ts, where the same lotteries name this page in their layoutId, so both sides have to
 * change together.
 */
import { layout, widget } from '../layoutRecords'
import { GAMES_PAGE } from '../lotteries'
import {
  coinBalance,
  coinCoupons,
  eggMachine,
  tasks,
  treasureHunt,
  turntable,
  WHEEL_GROUND
} from '../widgets/membership'

/** The shop itself knows its id: coins that are won on a turntable lead here. */
const COIN_PAGE = 11254

const bothLotteries = (layoutId: number, title: string, wheelId: number, eggMachineId: number) =>
  layout({
    layoutId,
    shareInfo: { title },
    widgets: [
      widget('LOTTERY_DRAW', '大转盘', { lotteryId: wheelId, img: WHEEL_GROUND }),
      widget('EGG_MACHINE', '扭蛋机', { lotteryId: eggMachineId })
    ]
  })

/**
 * Page 9291 shows lotteries that begin 3 days after the world's start, 9292 shows two that ended 2
 * days before it, and 9293 shows two that are running.
 */
export default [
  layout({
    layoutId: GAMES_PAGE,
    shareInfo: { title: '天天抽好礼' },
    widgets: [turntable, tasks, eggMachine, treasureHunt]
  }),
  bothLotteries(9291, '周年庆抽奖', 8203, 8204),
  bothLotteries(9292, '开学季抽奖', 8205, 8206),
  bothLotteries(9293, '专享抽奖', 8207, 8208),
  layout({ layoutId: COIN_PAGE, shareInfo: { title: '我的澜币' }, widgets: [coinBalance, coinCoupons] })
]
