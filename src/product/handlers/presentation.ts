/*
 * Assembles the parts of the product page that depend on the SKU and not on who is looking.
 * Pictures, sharing and description come as one set, either from the product or from a pre-sale,
 * and the remaining parts are built around that set. Facts that have not arrived yet give empty
 * lists, so the result can be built early and again later.
 */
import { productTypeConfig } from '../../foundation/enums/ProductEnums'
import type { DescriptionTab, PreSaleInfo, SpuTradeInfo } from '../records'
import type {
  AddressUiObj,
  ArticleUiObj,
  GoodsUiObj,
  HeadImgUiObj,
  RelationProductUiObj,
  ShareObj,
  TitleAndDecUiObj
} from '../viewModels'
import type { SkuFacts } from './product'

const SUPERMARKET = 2

interface Media {
  headImgUiObj: HeadImgUiObj
  shareObj: ShareObj
  productDescriptionArr: DescriptionTab[]
}

interface Presentation extends Media {
  titleAndDecUiObj: TitleAndDecUiObj
  sizeUiObj: { specification: string }
  addressUiObj: AddressUiObj
  goodsUiObj: GoodsUiObj
  articleUiObj: ArticleUiObj
  relationProductUiObj: RelationProductUiObj
}

/**
 * Spreading undefined adds no keys, so without an address the head image has no video fields at
 * all. A length given as text becomes a number, "15" giving 15, while 0 or unreadable text gives
 * undefined.
 */
const videoOf = ({ videoUrl, videoTime }: Pick<SpuTradeInfo, 'videoUrl' | 'videoTime'>) =>
  videoUrl ? { videoUrl, videoTime: Number(videoTime) || undefined } : undefined

function productMedia(spu: SpuTradeInfo, description: DescriptionTab[] = []): Media {
  const topImgs = spu.images ?? []
  // The order matters: the first picture is for the card, the second for the poster. Without a
  // second one the poster uses the product's first image.
  const [shareImg, posterImg] = spu.marketingImgs ?? []
  return {
    headImgUiObj: { topImgs, ...videoOf(spu) },
    shareObj: { title: spu.spuName, posterImg: posterImg || topImgs[0], shareImg },
    productDescriptionArr: description
  }
}

/**
 * Nothing falls back to the product's own pictures here: a pre-sale without images gets an empty
 * list.
 */
const preSaleMedia = (info: PreSaleInfo): Media => ({
  headImgUiObj: { topImgs: info.showImg ?? [], ...videoOf(info) },
  shareObj: { title: info.shareTitle, desc: info.shareDesc, shareImg: info.shareImage },
  productDescriptionArr: [{ tabName: '商品详情', imgs: info.detailImg, albumnId: '' }]
})

/** The words and pictures of a SKU, which are the same for every shopper. A pre-sale on show brings its own pictures. */
export function presentationOf(facts: SkuFacts, preSale?: PreSaleInfo): Presentation {
  const { product, sku, now, description, articles = [] } = facts
  const { goodsTitle, protectDays, protectStartTime, protectEndTime, deliveryFee, protectDesc } = sku
  const terms = { goodsTitle, protectDays, protectStartTime, protectEndTime, timeStamp: now }
  const media = preSale ? preSaleMedia(preSale) : productMedia(product.spuTradeInfo, description)
  const { shareObj, headImgUiObj } = media
  // A SKU that coins can partly pay for loses the label; a deduction of 0 counts as none.
  const marketLabelText = sku.plusType === SUPERMARKET && !sku.deductionPrice ? '超市' : ''
  // The media is spread first so that the share record below, with its picture filled in, replaces
  // the one it brings.
  return {
    ...media,
    // The host passes no card on without a picture.
    shareObj: { ...shareObj, shareImg: shareObj.shareImg || headImgUiObj.topImgs[0] },
    titleAndDecUiObj: { productName: product.spuTradeInfo.spuName, productDesc: sku.desc, marketLabelText },
    sizeUiObj: { specification: sku.specification },
    addressUiObj: { ...terms, isShow: sku.type !== productTypeConfig.VIRTUAL_PRODUCT },
    goodsUiObj: { ...terms, deliveryFee, protectDesc },
    articleUiObj: { isShow: articles.length > 0, articleInfo: articles },
    relationProductUiObj: { title: '推荐商品', relationProductList: sku.relatedSkuInfos ?? [] }
  }
}
