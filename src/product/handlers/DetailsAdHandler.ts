/*
 * Turns the advertisement slots of a product into one flat object with a text, a jump target and
 * click statistics for both kinds of advertisement. One inner function does the picking for the
 * two.
 */
import type { AdSlotReply } from '../records'
import { advertisingCategories } from '../tables'
import type { AdInfo, AdStatistics } from '../viewModels'

export const adPlatform = { MINI_PROGRAM: 1, APP: 2 } as const

/** Picks a product's text advertisement and its picture advertisement. */
export class DetailsAdHandler {
  handleAdInfo(slots?: AdSlotReply[] | null, platform: number = adPlatform.MINI_PROGRAM): AdInfo | undefined {
    // Null gives undefined, but an empty list gives an object with blank contents and empty jump
    // and statistics objects.
    if (!slots) return undefined
    const isMiniProgram = platform === adPlatform.MINI_PROGRAM
    const pick = (type: number, clickKey: AdStatistics['buriedPointType']) => {
      // If several slots of the type have a result, the last slot wins, and its first result is
      // taken.
      const ad = slots.findLast(({ adType, adResult }) => adType === type && adResult?.[0])?.adResult?.[0]
      const statistics: AdStatistics = ad
        ? { parameter: { 'ads-id': ad.id, 'ads-title': ad.adTitle }, buriedPointType: isMiniProgram ? '' : clickKey }
        : {}
      const jump = (isMiniProgram ? ad?.mpJumpUrl : ad?.appJumpUrl) ?? {}
      return [ad?.adContent ?? '', jump, statistics] as const
    }
    const [textAdText, textAdUrl, textBuriedPointObj] = pick(advertisingCategories.TEXT_ADS, 'PRODUCT_DETAIL_TEXT_AD')
    const [imgAdImg, imgAdUrl, imgBuriedPointObj] = pick(advertisingCategories.PIC_ADS, 'PRODUCT_DETAIL_IMG_AD')
    return { textAdText, textAdUrl, textBuriedPointObj, imgAdImg, imgAdUrl, imgBuriedPointObj }
  }
}
