/*
 * Loads the hunts of one tab in pages and gives each record its stamp, status text and button. The
 * tab passed to the constructor decides the request's type, the table of looks, the closing text
 * and whether a visitor is asked to sign in. getList clears the rows and lets the adapter fetch,
 * and its callback turns each record into a row.
 */
import {
  activityListAllStatus,
  activityListButton,
  activityListMineStatus,
  activityListTab
} from '../../../foundation/enums/LancoinLotteryEnums'
import { checkPage } from '../../../foundation/net/checks'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import type { ResultPage } from '../../../foundation/net/results'
import { PortableBaseListStore } from '../../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../../foundation/stores/PortableListAdapter'
import { pictures } from '../../../settings'
import { loginStore } from '../../../shell/login/loginStore'

/** The hunt for one product. */
export interface LancoinLotteryActivityRecord {
  id?: number
  name?: string
  imgUrl?: string
  lotteryTime?: string
  /** The shopper's code that has won. */
  prizeCode?: string
  codeNum?: number
  /** One of activityListMineStatus or activityListAllStatus: each tab has its own numbers. */
  lotterySatus?: number
}

/**
 * Merged into the global interface, this ties the catalog key to the type of its result. The null
 * in it is why getList checks the result before reading the list.
 */
declare global {
  interface PortableApiResults {
    GET_LANCOIN_LOTTERY_ACTIVITY_LIST: (ResultPage<LancoinLotteryActivityRecord> & { nowPage?: number }) | null
  }
}

interface ActivityLook {
  /** A stamp. */
  statusUrl?: string
  statusText?: string
  /**
   * One of the entries of activityListButton; a row without it shows no button.
   */
  button?: (typeof activityListButton)[keyof typeof activityListButton]
}

export type ActivityRow = LancoinLotteryActivityRecord & ActivityLook
type ActivityTab = (typeof activityListTab)[keyof typeof activityListTab]

const { MING_DAN, KE_FU } = activityListButton
/**
 * Both tables share this object, which is fine as long as rows are made by copying its fields.
 */
const waiting = { statusText: '待开奖' }

/**
 * Winning is the one state whose button leads to the customer service; lost, redeemed and expired
 * hunts lead to the list of winners.
 */
const mineLooks: Record<number, ActivityLook | undefined> = {
  [activityListMineStatus.WEI_ZHONG_JIANG]: { statusUrl: pictures.huntStampLost, button: MING_DAN },
  [activityListMineStatus.DAI_KAI_JIANG]: waiting,
  [activityListMineStatus.YI_DUI_JIANG]: { statusUrl: pictures.huntStampRedeemed, button: MING_DAN },
  [activityListMineStatus.YI_ZHONG_JIANG]: { statusUrl: pictures.huntStampWon, button: KE_FU },
  [activityListMineStatus.YU_QI_WEI_DUI]: { statusUrl: pictures.huntStampExpired, button: MING_DAN }
}

const allLooks: Record<number, ActivityLook | undefined> = {
  [activityListAllStatus.DAI_KAI_JIANG]: waiting,
  [activityListAllStatus.YI_KAI_JIANG]: { button: MING_DAN }
}

const PAGE_SIZE = 10

/** The hunts of one tab: the shopper's own, or all recent ones. */
export class LancoinLotteryActivityListStore extends PortableBaseListStore<ActivityRow> {
  override readonly listAdapter = new PortableListAdapter<ActivityRow>(this)

  constructor(readonly tab: ActivityTab) {
    super()
  }

  private get isMine() {
    // Compared by identity, so the constructor needs the entry of activityListTab itself; an equal
    // copy would be treated as the tab of all hunts.
    return this.tab === activityListTab.MINE
  }

  get noMoreText() {
    return this.isMine ? '没有更多内容了' : '仅展示最近60天的场次'
  }

  /** A visitor's own list is empty because the service doesn't know them. */
  get needsLogin() {
    // Strictly false: while the login state is still null, nobody is asked to sign in.
    return this.isMine && loginStore.isLogin === false
  }

  /** From the first page on. */
  readonly getList = () => {
    const looks = this.isMine ? mineLooks : allLooks
    // Old rows go before the request, so that a refresh starts from an empty list.
    this.listAdapter.clearDataList()
    return this.listAdapter.fetchDataList(
      PortableApiCatalog.GET_LANCOIN_LOTTERY_ACTIVITY_LIST,
      PAGE_SIZE,
      { type: this.tab.type },
      ({ result }) => {
        // Thrown so that a null result isn't taken for a tab without hunts.
        if (!result) throw new TypeError('No page of hunts')
        // Spreading undefined adds nothing, so a record whose status has no entry in the table
        // stays as it came, without stamp, text or button. A missing status is looked up as -1.
        return result.list?.map((record) => ({ ...record, ...looks[record.lotterySatus ?? -1] }))
      },
      { check: checkPage }
    )
  }
}
