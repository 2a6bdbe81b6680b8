import { PlusMemberType, UserGradeType } from '../../foundation/enums/IdentityEnums'
import { TimeFormatUtil } from '../../foundation/util/TimeFormatUtil'
import { pictures } from '../../settings'

export interface PlusLayoutEntry {
  layoutId: number
}

export interface PlusMemberConfig {
  /** The layout of the offer to upgrade. */
  upgradeLayoutId?: number
  /** The member centre's layout for each member status. */
  plusMemberTypes?: (PlusLayoutEntry | null)[] | null
}

/** A privilege or a gift. */
export interface PlusPrivilegeItem {
  resourceMainName: string
  resourceViceName?: string
  icon: string
  iconLock?: string
  /** The card levels (UserGradeType) that unlock it. */
  tempRequire?: number[]
  /** JSON text of a configured link. */
  resourceUrl?: string
  /** The layout of its own page. */
  layoutId?: number
  /** 1 for a gift of the trial membership. */
  receivePrivilegeType?: number
}

interface PackageContent {
  /** At the card level of everybody, of the brand's members, and of ZODA members. */
  memberShipPrivileges: PlusPrivilegeItem[]
  sarvoMemberShipPrivileges: PlusPrivilegeItem[]
  plusMemberShipPrivileges: PlusPrivilegeItem[]
  /** The gifts for opening the year card. */
  memberShipYearPrivileges: PlusPrivilegeItem[]
  /** The gifts for an upgrade. */
  memberReceivePrivileges: PlusPrivilegeItem[]
  /** What the year card costs, in yuan. */
  price: number
  skuId: string
  unlockedNumber: number
}

export type PlusPackageReply = { [Field in keyof PackageContent]?: PackageContent[Field] | null }

export interface OpenSuccessTextGroup {
  title: string
  list: { text: string; icon: string }[]
}

export interface PlusPackage extends PackageContent {
  openSuccessGiftList: OpenSuccessTextGroup[]
}

interface MemberFacts {
  headImg?: string
  nickName?: string
  gradeName?: string
  /** Balance of coins. */
  points?: number
}

export interface PlusMemberDetail extends MemberFacts {
  /** One of PlusMemberType. */
  memberStatus: number
  expiredTimeStr: string
  cardPlusImg?: string
}

const { PLUS_COMMON, HISTORY_PLUS_MEMBER, SERVER_PLUS_MEMBER, EXPERIENCE_PLUS_MEMBER, YEAR_CARD_PLUS_MEMBER } =
  PlusMemberType

export const userStatusList = {
  PLUS_COMMON_USER: HISTORY_PLUS_MEMBER,
  PLUS_MEMBER: YEAR_CARD_PLUS_MEMBER,
  PLUS_MEMBER_GRANT: SERVER_PLUS_MEMBER,
  PLUS_MEMBER_BETA: EXPERIENCE_PLUS_MEMBER,
  PLUS_UN_LOGIN: PLUS_COMMON
} as const

/** The order in which the configuration lists its layouts. */
const layoutOrder: number[] = [
  PLUS_COMMON,
  HISTORY_PLUS_MEMBER,
  SERVER_PLUS_MEMBER,
  EXPERIENCE_PLUS_MEMBER,
  YEAR_CARD_PLUS_MEMBER
]

const cardLogos: Record<number, string> = {
  [YEAR_CARD_PLUS_MEMBER]: pictures.plusYearCard,
  [EXPERIENCE_PLUS_MEMBER]: pictures.plusTrialCard
}

// Some of these characters are Kangxi radicals that look like the common ideographs: a search for those misses them.
export const memberRights = [
  { text: 'PLUS会员专享更低价', icon: pictures.plusRightPrice },
  { text: '会员购物 单单返澜币', icon: pictures.plusRightCoins },
  { text: '澜币当钱花 1澜币抵扣¥1', icon: pictures.plusRightCash },
  { text: '会员专属优惠券每⽉领', icon: pictures.plusRightCoupons },
  { text: '每⽉会员爆品0元限量抢', icon: pictures.plusRightGifts },
  { text: '会员专享⼤牌试⽤机会', icon: pictures.plusRightTrial },
  { text: '会员尊享 海量权益', icon: pictures.plusRightPartners },
  { text: '会员⽆忧 尊享专属客服', icon: pictures.plusRightService }
]

/** Turns the membership's replies into what its screens draw. */
export class NewPlusMemberHandler {
  getUserPlusDetail(info: MemberFacts & { grade?: number | null; expiredTime?: number | null }) {
    const { grade, expiredTime, headImg, nickName, gradeName, points } = info
    const memberStatus = grade ?? PLUS_COMMON
    const cardDetail: PlusMemberDetail = {
      memberStatus,
      expiredTimeStr: expiredTime ? this.formatDate(expiredTime) : '',
      cardPlusImg: cardLogos[memberStatus],
      headImg,
      nickName,
      gradeName,
      points
    }
    return { memberStatus, cardDetail }
  }

  getUserPlusPackage(result?: PlusPackageReply | null): PlusPackage {
    const reply = structuredClone(result) ?? {}
    return {
      memberShipPrivileges: reply.memberShipPrivileges ?? [],
      sarvoMemberShipPrivileges: reply.sarvoMemberShipPrivileges ?? [],
      plusMemberShipPrivileges: reply.plusMemberShipPrivileges ?? [],
      memberShipYearPrivileges: reply.memberShipYearPrivileges ?? [],
      memberReceivePrivileges: reply.memberReceivePrivileges ?? [],
      price: reply.price || 0,
      skuId: reply.skuId || '',
      unlockedNumber: reply.unlockedNumber || 0,
      openSuccessGiftList: [
        { title: '恭喜您PLUS会员年卡开通成功', list: memberRights },
        { title: '', list: memberRights }
      ]
    }
  }

  getUserLayoutId(status: number, layouts?: PlusMemberConfig['plusMemberTypes']) {
    return layouts?.[layoutOrder.indexOf(status)]?.layoutId
  }

  formatDate(milliseconds: number) {
    return TimeFormatUtil.formatTime(milliseconds, 'YYYY.MM.DD')
  }

  getUserStatus() {
    return userStatusList
  }

  getCardConfig() {
    const { ORDIARY_USER, TOVRA_USER, PLUS_USER } = UserGradeType
    return [ORDIARY_USER, TOVRA_USER, PLUS_USER].map((cardLevel) => ({ cardLevel }))
  }
}
