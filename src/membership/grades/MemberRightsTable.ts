/*
 * Holds the fixed knowledge about grades: the texts and icons of the rights, what each right gives
 * at a grade, and the look of the card. A right carries a function `at` that answers for one
 * grade, and the exported lookups call it to build rows for the grid or a description for one
 * right. Names of grades come from the loaded list, not from here.
 */
import { Colors } from '../../foundation/theme/Colors'
import { pictures } from '../../settings'
import arch from '../../sources/membership/right-arch.svg'
import archOn from '../../sources/membership/right-arch-on.svg'
import others from '../../sources/membership/right-others.svg'
import othersOn from '../../sources/membership/right-others-on.svg'
import rebate from '../../sources/membership/right-rebate.svg'
import rebateOn from '../../sources/membership/right-rebate-on.svg'
import reward from '../../sources/membership/right-reward.svg'
import rewardOn from '../../sources/membership/right-reward-on.svg'
import share from '../../sources/membership/right-share.svg'
import shareOn from '../../sources/membership/right-share-on.svg'
import welfare from '../../sources/membership/right-welfare.svg'
import welfareOn from '../../sources/membership/right-welfare-on.svg'
import type { GradeInfo } from './growthService'
import { levelDescription } from './levelDescription'

export interface RightDefinition {
  key: string
  title: string
  img: string
  /** For a grade that enjoys the right. */
  activeImg: string
  /** Who gets it. */
  condition?: string
  /**
   * A right without it is left out of the description page.
   */
  desc?: string
}

interface GradeRight {
  active: boolean
  /** What the right gives at this grade, or a hint where it isn't enjoyed. */
  subTitle: string
}

export type RightOfGrade = RightDefinition & { rights: GradeRight }

/**
 * Grades double as indexes into `rates` and `cardLooks`, so a new grade needs an entry in both.
 */
const grades = [0, 1, 2, 3] as const
export type Grade = (typeof grades)[number]
/**
 * Compares strictly: 2 is a grade, the string '2' isn't. The cast only satisfies the parameter
 * type of `includes`.
 */
export const isGrade = (value: unknown): value is Grade => grades.includes(value as Grade)

const on = (subTitle: string) => ({ active: true, subTitle })
const off = (subTitle: string) => ({ active: false, subTitle })
/**
 * Percentages by grade: grade 2 gets 25.
 */
const rates = [15, 20, 25, 30] as const

/**
 * The order matters. The description page picks from the list filtered by `desc`, but
 * `getCurrentDescriptionContent` looks up the same index in this full one. They agree because the
 * right without `desc` stands last; one placed earlier would shift the texts after it.
 */
const rights: (RightDefinition & { at: (grade: Grade) => GradeRight })[] = [
  {
    key: 'rebate',
    title: '“躺赚”返利',
    img: share,
    activeImg: shareOn,
    condition: '澜朵商城全体会员均享受“躺赚”返利权益',
    desc: '您将商品或活动链接分享给好友后，您的粉丝在商城自购（特价商品及部分家电除外），您即可按会员等级获得消费佣金，比例因商品品类而异。粉丝订单付款后，佣金即进入您的待入账账户。详见澜朵商城会员等级规则。',
    at: (grade) => on(`最高享${rates[grade]}%粉丝自购返利`)
  },
  {
    key: 'inviteAward',
    title: '拉新奖励',
    img: reward,
    activeImg: rewardOn,
    condition: '澜朵商城全体会员均享受拉新奖励权益',
    desc: '好友通过您分享的链接首次注册，即成为您的粉丝。粉丝的首笔订单满30元（特价商品及部分家电除外），您即可获得与会员等级对应的拉新消费券。详见澜朵商城会员等级规则。',
    // Grades 0 to 2 share one coupon, and only grade 3 has another.
    at: (grade) => on(grade === 3 ? '拉新首单奖励满10减5消费券' : '拉新首单奖励满20减10消费券')
  },
  {
    key: 'shareAward',
    title: '分享赚钱',
    img: rebate,
    activeImg: rebateOn,
    condition: '澜朵商城全体会员均享受分享赚钱权益',
    desc: '不是您粉丝的好友通过您分享的链接购买商品（特价商品及部分家电除外），您即可获得分享佣金。订单付款后，佣金即进入您的待入账账户。详见澜朵商城会员等级规则。',
    at: (grade) => on(`分享商品返佣最高达${rates[grade]}%`)
  },
  {
    key: 'exclusiveWelfare',
    title: '专属福利',
    img: welfare,
    activeImg: welfareOn,
    condition: '消费累计达标的会员享有VIP专属福利活动',
    desc: '您可以享受会员专属价，参与专属新品0元购、专属秒杀，以及会员社群的定时红包抽奖等福利活动。以上活动正在筹备中，敬请期待。',
    at: () => on('会员专属价等福利优惠活动')
  },
  {
    key: 'deliveryFee',
    title: '运费券',
    img: arch,
    activeImg: archOn,
    condition: '澜朵商城白银以上会员（包含白银会员）均享受分享每月运费劵。',
    desc: '成为白银及以上会员后，您每月可获得与等级对应的无门槛免邮券，每张10元，全年最高价值360元。免邮券每月1日发放，当日即可使用；1日及之后注册的会员，自次月起获得。',
    // Grade 1 gets 120 a year and grade 3 gets 360, the maximum named in `desc`. Grade 0 has none
    // and shows a hint to upgrade.
    at: (grade) => (grade === 0 ? off('升级点亮') : on(`${grade * 120}元/年`))
  },
  { key: 'more', title: '更高收益', img: others, activeImg: othersOn, at: () => off('敬请期待') }
]

const cardLooks = [
  { cardImg: pictures.gradeCard0, lineColor: '#6FB2B7' },
  { cardImg: pictures.gradeCard1, lineColor: '#7E91B4' },
  { cardImg: pictures.gradeCard2, lineColor: '#A98245' },
  { cardImg: pictures.gradeCard3, lineColor: Colors.white }
]

/** What each grade enjoys. Where a grade begins is the service's to say. */
export const MemberRightsTable = {
  levelDescription,

  // Replaces the function `at` with its answer for this grade, so the rows are plain data.
  getRightsList: (grade: Grade): RightOfGrade[] => rights.map(({ at, ...right }) => ({ ...right, rights: at(grade) })),

  // Without a grade the index is -1, which finds nothing and gives the first picture with a white
  // line.
  getCardGradeInfo: (grade = -1) => cardLooks[grade] ?? { cardImg: pictures.gradeCard0, lineColor: Colors.white },

  // If a grade is listed twice, the last entry wins. An unknown one, such as -1 for no next grade,
  // gives an empty name.
  getGradeName: (grade: number, gradeList: GradeInfo[]) =>
    gradeList.findLast((info) => info.grade === grade)?.gradeName ?? '',

  getRightsDescriptionList: (): RightDefinition[] => rights.filter(({ desc }) => desc),

  /** `disabled`: the grade enjoys the right already, so there is nothing to upgrade for. */
  getCurrentDescriptionContent(grade: Grade, index: number) {
    // An index beyond the table gives empty texts and an enabled button rather than an error.
    const right = rights[index]
    return { condition: right?.condition ?? '', desc: right?.desc ?? '', disabled: right?.at(grade).active ?? false }
  }
}
