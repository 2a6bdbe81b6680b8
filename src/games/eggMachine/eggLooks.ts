/*
 * Turns numbers into what the egg machine shows: a campaign status into the look of its button, a
 * prize type into the pictures and button text of a capsule. Both are lookups in tables that are
 * built once, when the module loads, and both have a fallback, so an unknown number still gives a
 * complete result. `eggPrizeOf` lays the capsule over the facts of a draw, so a caller gets prize
 * and looks in one object.
 */
import { pictures } from '../../settings'
import { eggCampaignStatusConfig, prizeTypeConfig } from '../lottery/LotteryEnums'
import type { LotteryDrawInfo, LotteryDrawResult } from '../lottery/lotteryRecords'
import { drawInfoOf, withShowName } from '../lottery/prizes'

export interface ButtonImage {
  src: string
  /** In design units. */
  width: number
  height: number
  /** Colour of the text on it; white unless given. */
  color?: string
}

/** One picture, or two that take turns: the upper and the lower. */
export type ButtonLook = ButtonImage | [ButtonImage, ButtonImage]

const GREEN = '#007F7E'

/**
 * `satisfies` checks each entry but keeps the exact keys, on which the destructuring below relies.
 * Heights differ: 142 for the upper picture, 130 for the lower and the pressed one.
 */
export const eggLotteryBtnImgConfig = {
  UN_START: { src: pictures.eggButtonReady, width: 380, height: 142, color: GREEN },
  IN_PROGRESS_UP: { src: pictures.eggButtonUp, width: 380, height: 142, color: GREEN },
  IN_PROGRESS_DOWN: { src: pictures.eggButtonDown, width: 380, height: 130, color: GREEN },
  IN_PROGRESS_PRESSED: { src: pictures.eggButtonPressed, width: 380, height: 130, color: '#E9424D' },
  LOWER: { src: pictures.eggButtonTakenDown, width: 380, height: 142 },
  END: { src: pictures.eggButtonOver, width: 380, height: 142 }
} satisfies Record<string, ButtonImage>

const { UN_START, IN_PROGRESS_UP, IN_PROGRESS_DOWN, LOWER, END } = eggLotteryBtnImgConfig

const buttons: Record<number, ButtonLook> = {
  [eggCampaignStatusConfig.UN_START]: UN_START,
  [eggCampaignStatusConfig.IN_PROGRESS]: [IN_PROGRESS_UP, IN_PROGRESS_DOWN],
  [eggCampaignStatusConfig.LOWER]: LOWER,
  [eggCampaignStatusConfig.END]: END
}

/**
 * A missing status becomes NaN, finds no entry and gets the single upper picture; so does `DRAFT`
 * (0), which the table leaves out. Status 2 gives the pair.
 */
export const buttonOf = (status?: number) => buttons[Number(status)] ?? IN_PROGRESS_UP

interface Capsule {
  ballImg: string
  /** The capsule once it is open. */
  prizeShowBgImg: string
  prizeShowBtnText: string
}

export type EggPrizeInfo = LotteryDrawInfo & Capsule

const capsule = (ballImg = '', prizeShowBgImg = '', prizeShowBtnText = '') => ({
  ballImg,
  prizeShowBgImg,
  prizeShowBtnText
})

const capsules: Record<number, Capsule> = {
  [prizeTypeConfig.COUPON]: capsule(pictures.capsuleCoupon, pictures.openCapsuleCoupon, '去查看'),
  [prizeTypeConfig.PRIZE_OPPORTUNITY]: capsule(pictures.capsuleChance, pictures.openCapsuleChance, '继续抽奖'),
  [prizeTypeConfig.SYSTEM_POINTS]: capsule(pictures.capsuleCoins, pictures.openCapsuleCoins, '去查看'),
  [prizeTypeConfig.REDEEN_CODE]: capsule(pictures.capsuleProduct, pictures.openCapsuleProduct, '查看兑奖方式')
}

/**
 * The capsule is spread last, so its fields win over others of the same name. `NOTHING` (0) has no
 * entry and gets three empty strings, not undefined.
 */
export const eggPrizeOf = (result: LotteryDrawResult): EggPrizeInfo => ({
  ...withShowName(drawInfoOf(result)),
  ...(capsules[Number(result.prizeType)] ?? capsule())
})
