/*
 * Works out what a level card shows from two tables: one gives its look by the card's level, the
 * other its content by the user's grade and the card's level together. The content entries name
 * only what differs from a base in which every flag is off. The lookup keeps no state, so equal
 * arguments give equal results.
 */
import { UserGradeType } from '../../foundation/enums/IdentityEnums'
import { pictures } from '../../settings'

interface CardLook {
  bgImg: string
  levelIcon: string
  title: string
  titleColor: string
  /** The ground of the corner badge. */
  labelColor: string
}

/**
 * `CardContent` takes its type from this object, so a field added here becomes part of every
 * card's configuration, with this value as its default.
 */
const nothing = {
  showSave: false,
  openBtn: false,
  showLabel: false,
  labelDesc: '当前等级',
  showInfo: false,
  /** The layout that explains the levels. */
  infoLayoutId: 10100,
  showLanCoin: false,
  showArrivalDate: false,
  showOverLevel: false,
  showBindDevice: false
}

type CardContent = typeof nothing

export interface PlusCardConfig extends CardLook, CardContent {}

const { ORDIARY_USER, TOVRA_USER, PLUS_USER } = UserGradeType

const looks: Record<number, CardLook> = {
  [ORDIARY_USER]: {
    bgImg: pictures.levelGroundOrdinary,
    levelIcon: pictures.levelOrdinary,
    title: '普通会员',
    titleColor: '#2C2C2C',
    labelColor: '#7D97BB'
  },
  [TOVRA_USER]: {
    bgImg: pictures.levelGroundBrand,
    levelIcon: pictures.levelBrand,
    title: '澜朵会员',
    titleColor: '#2C2C2C',
    labelColor: '#59BCC6'
  },
  [PLUS_USER]: {
    bgImg: pictures.levelGroundPlus,
    levelIcon: pictures.levelPlus,
    title: 'PLUS会员',
    titleColor: '#A15849',
    labelColor: '#D5937C'
  }
}

/**
 * Shared entries: `own` for the card at the user's own level, `passed` for a level below it,
 * `forSale` for the PLUS card shown to a lower grade.
 */
const own = { showLabel: true, showInfo: true, showLanCoin: true }
const passed = { showOverLevel: true }
const forSale = { showSave: true, openBtn: true }

/** By the user's grade, then by the card's level. */
const contents: Record<number, Record<number, Partial<CardContent>>> = {
  [ORDIARY_USER]: {
    [ORDIARY_USER]: own,
    [TOVRA_USER]: { showLabel: true, labelDesc: '待升级', showBindDevice: true },
    [PLUS_USER]: forSale
  },
  [TOVRA_USER]: { [ORDIARY_USER]: passed, [TOVRA_USER]: own, [PLUS_USER]: forSale },
  [PLUS_USER]: { [ORDIARY_USER]: passed, [TOVRA_USER]: passed, [PLUS_USER]: { ...own, showArrivalDate: true } }
}

/** What a card of the member centre shows to a user. */
export class NewPlusMemberCardHandler {
  /**
   * Gives undefined when either table has no entry for the pair.
   */
  getConfig(userGradeType: number, cardLevel: number): PlusCardConfig | undefined {
    const look = looks[cardLevel]
    const content = contents[userGradeType]?.[cardLevel]
    // The later spread wins, so `content` must follow `nothing`. For an ordinary user the TOVRA
    // card gets the label '待升级' in place of '当前等级', while `showInfo` stays false.
    return look && content && { ...look, ...nothing, ...content }
  }
}
