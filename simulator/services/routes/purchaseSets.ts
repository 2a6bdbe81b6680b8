/*
 * Serves the purchase sets: a set's configuration, the categories on offer, the goods of a
 * category and the text for sharing. Ids from the request are resolved by setOf and categoryOf,
 * which refuse unknown ones, so the code after them can rely on a result. These lookups, with
 * stateOf and contentOf, are exported and also serve the saved schemes.
 */
import { categoryStatusConfig, skuStatusConfig } from '../../../src/schemes/store/schemeConfig'
import { portable } from '../catalog'
import { ladderButton, ladderTable, tallBanner } from '../drawings/setPictures'
import { pictureAddress, Refusal, type Route, type ServiceRequest, serve, succeed } from '../route'
import { drawing } from '../samples/drawing'
import type { Good } from '../samples/goods'
import { purchaseSets, type SampleSet, type SetCategory, setCategories } from '../samples/purchaseSets'
import { type Id, reducedPriceOf, type Sku, skuOf } from '../shop/goods'
import { toFen } from '../shop/money'

/**
 * A missing id becomes NaN, which equals no setsId, and is refused like an unknown one.
 */
export function setOf(setsId?: Id): SampleSet {
  const set = Object.values(purchaseSets).find((one) => one.setsId === Number(setsId))
  if (!set) throw new Refusal('套购活动不存在')
  return set
}

export function categoryOf(categoryId?: Id) {
  const category = Object.values(setCategories).find((one) => one.categoryId === Number(categoryId))
  if (!category) throw new Refusal('品类不存在')
  return category
}

/**
 * Being off the shelf outranks the stock: such a sku is in the warehouse state even with pieces
 * left.
 */
export function stateOf({ isOffShelf, stock }: Sku) {
  if (isOffShelf) return skuStatusConfig.WAREHOUSE
  return stock > 0 ? skuStatusConfig.NORMAL : skuStatusConfig.SELLOUT
}

/**
 * The action is JSON text inside JSON text. Without a good, skuId is undefined and JSON.stringify
 * leaves it out, so the link carries the action alone.
 */
const jumpTo = (good?: Good) => JSON.stringify({ link: JSON.stringify({ actionID: 102016, skuId: good?.skuId }) })

/**
 * Gives undefined for a category without a picture. Otherwise the picture leads to the category's
 * first good.
 */
export const contentOf = ({ picture, goods }: SetCategory) =>
  picture && { imgUrl: drawing(picture[0], 710, 220, picture[1], picture[2]), jumpConfig: jumpTo(goods[0]) }

const shareInfoOf = ({ name }: SampleSet) => ({
  pageTitle: name,
  shareDesc: '成套买更省心，看看我的搭配',
  shareImgUrl: drawing('newHome', 500, 400, name)
})

function configuration({ query }: ServiceRequest) {
  const set = setOf(query.comboId)
  // idx is the step's place in the sample's order, counted from 0. Amounts are sent in fen, so a
  // limit of 10000 leaves as 1000000.
  const ladderList = set.ladder.map(({ count, amount, saving }, idx) => ({
    idx,
    number: count,
    amountLimit: toFen(amount),
    amountDiscount: toFen(saving)
  }))
  const discountData = {
    titleImgUrl: pictureAddress(ladderButton),
    contentImgUrl: pictureAddress(ladderTable(set.ladder))
  }
  // A set arranged by space has tall banners; the others use the flat 750 by 324 drawing. The
  // words hold several parts split by '|', and the first one doubles as the title.
  const carouselImages = set.banners.map(([art, words, tone, good]) => ({
    imageUrl: set.bySpace ? pictureAddress(tallBanner(art, words, tone)) : drawing(art, 750, 324, words, tone),
    title: words.split('|')[0],
    jumpConfig: jumpTo(good)
  }))
  return succeed({
    arbitrageInfo: { campaignId: set.campaignId, ladderList, discountData },
    carousel: { carouselImages },
    shareInfo: shareInfoOf(set),
    statusBarFontIconColor: '#000000'
  })
}

/**
 * Offline categories are hidden here, yet products still answers for them, so a page that already
 * knows the id learns the state.
 */
const categories = () =>
  succeed(
    Object.values(setCategories)
      .filter(({ isOffline }) => !isOffline)
      .map((one) => ({
        categoryId: one.categoryId,
        categoryName: one.name,
        displayContent: Boolean(one.picture),
        categoryContent: contentOf(one)
      }))
  )

/**
 * salePrice is only filled while a reduced price applies; retailPrice stays the normal price
 * either way.
 */
const productOf = (sku: Sku) => ({
  skuId: sku.skuId,
  skuName: sku.name,
  imageUrl: sku.img,
  retailPrice: sku.price,
  salePrice: reducedPriceOf(sku),
  plusPrice: sku.plusPrice,
  specifications: Object.values(sku.specs),
  status: stateOf(sku),
  stock: sku.stock,
  isNewUserSku: Boolean(sku.newcomerPrice)
})

function products({ query }: ServiceRequest) {
  const { categoryId, goods, isOffline } = categoryOf(query.categoryId)
  const categoryStatus = isOffline ? categoryStatusConfig.OFFLINE : categoryStatusConfig.PUBLISHED
  // Each good is looked up again through skuOf, because price, stock and state are read from the
  // shop's sku and not from the category's sample.
  return succeed({ categoryId, categoryStatus, products: goods.map(({ skuId }) => productOf(skuOf(skuId))) })
}

export const routes: Route[] = [
  serve(portable.PURCHASE_ACTIVITY_DETAIL, configuration),
  serve(portable.PURCHASE_CATEGORY_LIST, categories),
  serve(portable.PURCHASE_PRODUCT_BY_CATEGORY, products),
  serve(portable.PACKAGE_SHARE_INFO, ({ query }) => succeed(shareInfoOf(setOf(query.comboId))))
]
