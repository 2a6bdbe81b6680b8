import { readLadder } from './ladder'
import type { PurchaseSet } from './schemeReplies'

export interface SchemeBanner {
  key: string
  title?: string
  img: string
  jumpConfig?: string
}

/** What an official set adds to the page of its schemes. */
export function readSet({ arbitrageInfo, carousel, shareInfo, jumpConfig, statusBarFontIconColor }: PurchaseSet) {
  const pictures = carousel?.carouselImages ?? []
  return {
    campaignId: arbitrageInfo?.campaignId,
    ladderList: readLadder(arbitrageInfo?.ladderList),
    /** The button on the banner, and the picture that explains the discount. */
    discountBtnImg: arbitrageInfo?.discountData?.titleImgUrl ?? '',
    discountContentImg: arbitrageInfo?.discountData?.contentImgUrl ?? '',
    swiperList: pictures.map(
      (picture, index): SchemeBanner => ({
        key: `key_${index}`,
        title: picture.title,
        img: picture.imageUrl,
        jumpConfig: picture.jumpConfig
      })
    ),
    shareInfo,
    jumpConfig,
    isNavBarBlack: statusBarFontIconColor === '#000000'
  }
}

export const noSet = { ...readSet({}), isNavBarBlack: true }
