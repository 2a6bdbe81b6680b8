/*
 * Serves popup configurations from a fixed table of campaigns, either the default campaign 4101 or
 * the one whose id stands in the query. The dates are worked out from the simulated clock at each
 * request, so the campaigns stay current however long the simulator is used.
 */
import type { PopupConfig, PopupEntry } from '../../../src/layout/popup/PopupStore'
import { portable } from '../catalog'
import { type Route, type ServiceRequest, serve, succeed } from '../route'
import { drawing } from '../samples/drawing'
import { clock } from '../world'

const toLayout = (layoutId: number) => JSON.stringify({ actionID: 102008, layoutId })

/** The service keeps its entries by audience, not in the order in which they count. */
const campaigns: { campaignId: number; popups: PopupEntry[] }[] = [
  {
    campaignId: 4101,
    popups: [
      {
        idx: 2,
        showUserType: 100,
        showFrequency: 1,
        popupImageUrl: drawing('newHome', 622, 892, '全屋焕新季|以旧换新 至高补贴2000元|立即抢购', 0),
        jumpPage: toLayout(9002)
      },
      {
        idx: 1,
        showUserType: 0,
        showFrequency: 0,
        popupImageUrl: drawing('gift', 622, 892, '新人礼包|登录即领188元券|马上领取', 1),
        jumpPage: toLayout(9002)
      }
    ]
  },
  {
    campaignId: 4102,
    popups: [
      {
        idx: 1,
        showUserType: 2,
        showFrequency: 2,
        popupImageUrl: drawing('coupon', 622, 892, '会员日|满3000减300|去使用', 4),
        jumpPage: JSON.stringify({ actionID: 108002 })
      }
    ]
  }
]

/** Seconds. Every campaign runs from the first of this month to the end of the next. */
function times() {
  const now = new Date(clock.now())
  // Date carries months past December into the next year: in November, offset 2 asks for month 12,
  // which becomes 1 January. The result is local midnight.
  const startOfMonth = (offset: number) => new Date(now.getFullYear(), now.getMonth() + offset).getTime() / 1000
  // One second before the month after next begins is the last second of next month.
  return { currentTime: Math.floor(now.getTime() / 1000), beginTime: startOfMonth(0), endTime: startOfMonth(2) - 1 }
}

/**
 * An id that matches no campaign, or that is not a number, still succeeds, with null as its data.
 */
function popup(campaignId: number) {
  const campaign = campaigns.find((one) => one.campaignId === campaignId)
  return succeed(campaign ? ({ ...times(), ...campaign } satisfies PopupConfig) : null)
}

export const routes: Route[] = [
  serve(portable.POPUP_INFO, () => popup(4101)),
  serve(portable.POPUP_INFO_BY_ID, ({ query }: ServiceRequest) => popup(Number(query.popupId)))
]
