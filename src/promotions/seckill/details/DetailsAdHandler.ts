/*
 * Reduces the advertising slots of a reply to one text and one picture advertisement, each with
 * its content, its target and its click statistics. The platform decides which target is read and
 * whether a click key is given. The targets have the shape that `AdLinkMapper.jump` takes.
 */
import type { Id } from '../../../foundation/util/ids'
import type { AdSlotReply } from '../../../product/records'
import { advertisingCategories } from '../../../product/tables'

/** Where an advertisement leads. The editors' tool has two spellings for the categories. */
export interface AdJumpConfig {
  configTypeCode?: string
  configTypeId?: Id
  firstCateCode?: Id
  firstCategoryCode?: Id
  firstCateName?: string
  firstCategoryName?: string
  secondCateCode?: Id
  secondCategoryCode?: Id
  /** The JSON text of an action, or of a record with `url`. */
  link?: string
}

export interface AdStatistics {
  parameter?: { 'ads-id': number; 'ads-title'?: string }
  buriedPointType?: '' | 'PRODUCT_DETAIL_TEXT_AD' | 'PRODUCT_DETAIL_IMG_AD'
}

export interface AdInfo {
  textAdText: string
  textAdUrl: AdJumpConfig
  textBuriedPointObj: AdStatistics
  imgAdImg: string
  imgAdUrl: AdJumpConfig
  imgBuriedPointObj: AdStatistics
}

export const adPlatform = { MINI_PROGRAM: 1, APP: 2 } as const

/** Picks a product's text advertisement and its picture advertisement. */
export class DetailsAdHandler {
  /**
   * A missing list gives undefined, but an empty one gives a full record of empty values, so
   * callers need to check the record and not its fields.
   */
  handleAdInfo(slots?: AdSlotReply[] | null, platform: number = adPlatform.MINI_PROGRAM): AdInfo | undefined {
    if (!slots) return undefined
    const isMiniProgram = platform === adPlatform.MINI_PROGRAM
    const pick = (type: number, clickKey: AdStatistics['buriedPointType']) => {
      // The last slot of the type that has a result wins. A later slot with an empty `adResult`
      // doesn't hide an earlier filled one.
      const ad = slots.findLast(({ adType, adResult }) => adType === type && adResult?.[0])?.adResult?.[0]
      const statistics: AdStatistics = ad
        ? { parameter: { 'ads-id': ad.id, 'ads-title': ad.adTitle }, buriedPointType: isMiniProgram ? '' : clickKey }
        : {}
      // An advertisement without a target gets an empty object, for which `AdLinkMapper.jump`
      // finds no action.
      const jump = ((isMiniProgram ? ad?.mpJumpUrl : ad?.appJumpUrl) ?? {}) as AdJumpConfig
      return [ad?.adContent ?? '', jump, statistics] as const
    }
    const [textAdText, textAdUrl, textBuriedPointObj] = pick(advertisingCategories.TEXT_ADS, 'PRODUCT_DETAIL_TEXT_AD')
    const [imgAdImg, imgAdUrl, imgBuriedPointObj] = pick(advertisingCategories.PIC_ADS, 'PRODUCT_DETAIL_IMG_AD')
    return { textAdText, textAdUrl, textBuriedPointObj, imgAdImg, imgAdUrl, imgBuriedPointObj }
  }
}
