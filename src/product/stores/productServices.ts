/*
 * Sends the requests of a product's page and wraps each in outcomeOf, so that callers such as
 * ProductStore.ask read a result or an error from the answer. All but stock and extraPictures hand
 * over a check with the request, which goes through the nested parts of the reply before a caller
 * gets it. The two requests that depend on the user await the login answer first and send its
 * token along. No reply is kept here: storing one, or dropping a late one, is left to the caller.
 */
import { injected } from '../../foundation/inject/points'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkAmounts } from '../../foundation/net/checkAmounts'
import { checkRecords, checkTexts } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import type { RequestOptions } from '../../foundation/types'
import type { Id } from '../../foundation/util/ids'
import { loginStore } from '../../shell/login/loginStore'
import type { ProductIds } from '../components/productIds'
import { DetailsHandler } from '../handlers/DetailsHandler'
import { getAdParameter } from '../handlers/offers'
import { isUsable } from '../handlers/product'
import type {
  AdSlotReply,
  ArticleEntry,
  DescriptionTab,
  PlusCardInfo,
  PreSaleInfo,
  ProductDetailReply,
  ProfitEntry,
  WelfareItem
} from '../records'

/**
 * These entries merge into global interfaces and exist for the compiler alone. What a reply really
 * holds is tested at run time, by the checks below.
 */
declare global {
  interface ApiResults {
    PRODUCT_DETAIL: ProductDetailReply | null
    /** One of regionStock. */
    CAN_BE_SELLABLE: { code: number | string } | null
    PRODUCT_DESCRIPTION: DescriptionTab[] | null
    GET_ARTICLE_INFO: ArticleEntry[] | null
    WELFARE_LIST: WelfareItem[] | null
    GET_ADVERTISING_LIST: AdSlotReply[] | null
    PRE_SALE_PRODUCT_INFO: PreSaleInfo | null
    GET_PROFIT_DATA: ProfitEntry[] | null
  }
  interface PortableApiResults {
    GET_PRODUCT_CONTENT_PICTURES: { imgUrls?: string[] | null } | null
  }
}

/** Whether a SKU can be sold in a region, by the service's code. */
export const regionStock: Record<number, boolean | undefined> = { 1001: true, 1002: false }

export const NETWORK_FAILURE = '网络异常，请重试或联系客服！'

/**
 * Gives undefined both when there is no login answer and when it says signed out, so the request
 * still goes out, without a user's token.
 */
async function tokenIfSignedIn() {
  const answer = await loginStore.checkLogin()
  return answer?.isLogin ? answer.userInfo.token : undefined
}

const RECORDS = { check: checkRecords }
/**
 * A missing showImg counts as an empty list, so a pre-sale without pictures passes.
 */
const PRE_SALE = { check: ({ showImg }: PreSaleInfo) => checkTexts(showImg ?? []) }

/** The page reads a SKU again at every press: what it can't read has to fail here, where there is a retry. */
function checkSkus(product: ProductDetailReply) {
  // A reply without a product or SKU passes here, since the loop below needs SKUs to walk;
  // ProductStore.setDetailsData throws for it instead.
  if (!isUsable(product)) return
  checkAmounts(product)
  checkTexts(product.spuTradeInfo?.images ?? [])
  for (const sku of product.skuTradeInfos) new DetailsHandler({ product, sku, now: product.timeStamp }).getUiObj()
}

function checkDescription(tabs: DescriptionTab[]) {
  checkRecords(tabs)
  // Either list of a tab may be null; it then counts as empty, and the other is still checked.
  for (const { list, imgs } of tabs) for (const part of [list, imgs]) checkTexts(part ?? [])
}

function checkArticles(articles: ArticleEntry[]) {
  checkRecords(articles)
  for (const { labels } of articles) checkRecords(labels ?? [])
}

/** Only an offer: it must not cost the page. */
function checkPlusCard({ memberShipPrivilegesBags, memberShipPrivileges }: PlusCardInfo) {
  checkRecords(memberShipPrivilegesBags ?? [])
  checkRecords(memberShipPrivileges ?? [])
}

/** The questions that a product's page asks. Each answers its outcome. */
export const productServices = {
  // A skuId wins over a spuId: { skuId: 5, spuId: 9 } asks for skuId 5 alone. keyOf in
  // ProductStore chooses its storage key by the same test, so change both together, or a reply is
  // stored under an id that wasn't asked for.
  product: ({ skuId, spuId }: ProductIds, options?: RequestOptions) =>
    outcomeOf(
      httpClient.get(
        ApiCatalog.PRODUCT_DETAIL,
        { ...(skuId ? { skuId } : { spuId }), plateForm: 2 },
        { check: checkSkus, ...options }
      )
    ),
  stock: (skuId: number, divisionCode: Id) =>
    outcomeOf(httpClient.post(ApiCatalog.CAN_BE_SELLABLE(divisionCode), null, { skuIds: [skuId] })),
  description: (skuId: number, spuId?: number) =>
    outcomeOf(httpClient.get(ApiCatalog.PRODUCT_DESCRIPTION, { skuId, spuId }, { check: checkDescription })),
  extraPictures: () =>
    outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_PRODUCT_CONTENT_PICTURES, queryString: { admin: false } })
    ),
  articles: (skuId: number) =>
    outcomeOf(httpClient.get(ApiCatalog.GET_ARTICLE_INFO, { skuId }, { check: checkArticles })),
  welfare: (skuId: number) => outcomeOf(httpClient.get(ApiCatalog.WELFARE_LIST(skuId), null, RECORDS)),
  ads: (skuId: number) =>
    outcomeOf(httpClient.post(ApiCatalog.GET_ADVERTISING_LIST, null, getAdParameter(skuId), RECORDS)),
  profits: (skuIds: number[]) => outcomeOf(httpClient.post(ApiCatalog.GET_PROFIT_DATA, null, { skuIds }, RECORDS)),

  // The options are spread last, so a check among them would replace the one in PRE_SALE.
  async preSale(skuId: number, campaignId: number, options?: RequestOptions) {
    const query = { skuId, campaignId, token: await tokenIfSignedIn() }
    return outcomeOf(httpClient.get(ApiCatalog.PRE_SALE_PRODUCT_INFO, query, { ...PRE_SALE, ...options }))
  },
  // The offer is asked for a quantity of 1, whatever count the shopper has chosen.
  async memberOffer(skuId: number) {
    const body = { skuPurchaseBeans: [{ skuId, quantity: 1 }], token: await tokenIfSignedIn() }
    return outcomeOf(httpClient.post(ApiCatalog.GET_MEMBER_DISCOUNT_INFO, null, body, { check: checkPlusCard }))
  }
}
