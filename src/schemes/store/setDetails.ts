import { readLadder } from './ladder'
import type { PurchaseSet } from './schemeReplies'

export interface SchemeBanner {
  key: string
  title?: string
  img: string
  jumpConfig?: string
}

/** What an official set adds to the page of its schemes. Without a carousel it leaves the banners that are `shown`. */
export function readSet(set: PurchaseSet, shown: SchemeBanner[] = []) {
  const { arbitrageInfo, carousel, shareInfo, jumpConfig, statusBarFontIconColor } = set
  const banners = carousel?.carouselImages?.map(
    ({ title, imageUrl, jumpConfig }, index): SchemeBanner => ({
      key: `key_${index}`,
      title,
      img: imageUrl,
      jumpConfig
    })
  )
  return {
    campaignId: arbitrageInfo?.campaignId,
    ladderList: readLadder(arbitrageInfo?.ladderList),
    /** The button on the banner, and the picture that explains the discount. */
    discountBtnImg: arbitrageInfo?.discountData?.titleImgUrl ?? '',
    discountContentImg: arbitrageInfo?.discountData?.contentImgUrl ?? '',
    swiperList: banners ?? shown,
    shareInfo,
    jumpConfig,
    isNavBarBlack: statusBarFontIconColor === '#000000'
  }
}

export const noSet = { ...readSet({}), isNavBarBlack: true }
