import { fullReductionTags, salesVolume } from '../../layout/model/productMarks'
import type { RecommendRecord, SalesVolume } from '../../layout/model/viewModels'

/** A recommended product, priced for one shopper. */
export interface GuessLikeItem
  extends Pick<RecommendRecord, 'skuId' | 'bgImg' | 'mainImg' | 'desc' | 'name' | 'stock' | 'showSource'> {
  salesVolume: SalesVolume
  tagList: string[]
  price?: number
  plusPrice?: number
  deductPrice?: number
  /** The price is what is left after all discounts. */
  hasEstimatedPrice: boolean
}

type Amount = number | ''

/** What the statistics tell of a recommended product. A missing value is an empty text. */
interface GuessLikeExposureRecord {
  sku_id: Amount
  source: string
  reduction: string
  reduction_tag: string
  lancoin: Amount
  new_price: Amount
  plus_price: Amount
  campaign_des: string
  salesvolume: Amount
  showsource: string
  change_price: Amount
  estimated_price: Amount
}

interface Prices extends Pick<GuessLikeItem, 'price' | 'plusPrice' | 'deductPrice' | 'hasEstimatedPrice'> {
  /** The newcomers' price, as far as the statistics tell it. */
  newPrice?: number
}

function pricesOf(record: RecommendRecord, isNewbie: boolean, isPlusMember: boolean): Prices {
  const { showPrice, exclusivePrice, preferentialPrice, plusPrice, deductPrice } = record
  if (isNewbie && exclusivePrice) return { price: exclusivePrice, hasEstimatedPrice: false, newPrice: exclusivePrice }
  const usual = { price: showPrice, hasEstimatedPrice: false, plusPrice, deductPrice }
  if (isPlusMember && plusPrice) return usual
  if (preferentialPrice) return { ...usual, price: preferentialPrice, hasEstimatedPrice: true }
  return { ...usual, newPrice: exclusivePrice }
}

/** Prices recommended products for a shopper, and keeps what the statistics tell of each. */
export class GuessLikeHandler {
  private readonly exposures = new Map<string, GuessLikeExposureRecord>()

  /** Nothing for no records. */
  handleGuessLikeList(records: readonly RecommendRecord[] | null | undefined, isNewbie = false, isPlusMember = false) {
    if (!records?.length) return undefined
    return records.map((record) => this.readRecord(record, isNewbie, isPlusMember))
  }

  getBuryingPointObj(skuId?: number | string) {
    return skuId ? this.exposures.get(String(skuId)) : undefined
  }

  handleGuessLikeBuryingPointData(
    record: RecommendRecord,
    prices: Prices,
    reductionTags: string[]
  ): GuessLikeExposureRecord {
    const estimated = (prices.hasEstimatedPrice && prices.price) || ''
    return {
      sku_id: record.skuId || '',
      source: record.source || '',
      // A reduction of less than a yuan has no tag but its name.
      reduction: reductionTags.at(-2) ?? '',
      reduction_tag: reductionTags.at(-1) ?? '',
      lancoin: prices.deductPrice || '',
      new_price: prices.newPrice || '',
      plus_price: prices.plusPrice || '',
      campaign_des: record.campTag || '',
      salesvolume: (Number(record.stock) > 0 && record.salesNum) || '',
      showsource: record.showSource || '',
      change_price: estimated,
      estimated_price: estimated
    }
  }

  private readRecord(record: RecommendRecord, isNewbie: boolean, isPlusMember: boolean): GuessLikeItem {
    const { skuId, bgImg, mainImg, desc, name, stock, showSource, campTag } = record
    const prices = pricesOf(record, isNewbie, isPlusMember)
    const { newPrice: _told, ...shown } = prices
    const reduction = prices.hasEstimatedPrice
      ? fullReductionTags(record.showPrice, record.preferentialPrice, record.preferentialDesc)
      : []
    this.exposures.set(String(skuId), this.handleGuessLikeBuryingPointData(record, prices, reduction))
    const tagList = [...(isNewbie && record.exclusivePrice ? ['新人专享'] : reduction), ...(campTag ? [campTag] : [])]
    const sold = salesVolume(record.salesNum)
    return { skuId, bgImg, mainImg, desc, name, stock, showSource, tagList, salesVolume: sold, ...shown }
  }
}
