/*
 * Searches articles, topics and manuals by keyword, suggests words to search for, and lists
 * manuals of the goods on sale or of those the customer bought. A manual isn't stored anywhere
 * here: it is derived from a good that isn't virtual, once per spuId, and goes by the skuId of the
 * first SKU met.
 */
import { articleType } from '../../../src/foundation/enums/ArticleTypeEnums'
import { portable } from '../catalog'
import { pageOf, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { articles } from '../samples/articles'
import { isVirtual, listedSkus, type Sku } from '../shop/goods'
import { ordersOf } from '../shop/orders'
import { topicContents } from '../shop/topics'

/** These services answer with the bare page, without a total. */
const page = <Item>(all: Item[], request: ServiceRequest) => succeed(pageOf(all, request, { page: 'currentPage' }).list)

/**
 * A missing text doesn't match, while a blank keyword matches any text there is, so a request
 * without one gets the whole list.
 */
const has = (text: string | undefined, { query }: ServiceRequest) =>
  Boolean(text?.includes((query.searchKeyWord ?? '').trim()))

/** The SKUs of one product share their manual. */
const withManual = <Each extends Pick<Sku, 'spuId'>>(skus: Each[]) =>
  skus.filter((sku, index) => skus.findIndex(({ spuId }) => spuId === sku.spuId) === index)

const appliances = () => withManual(listedSkus().filter((sku) => !isVirtual(sku)))
const manualItem = ({ skuId, name }: Pick<Sku, 'skuId' | 'name'>) => ({ skuId, skuName: name })

/**
 * Brings the manuals into the form of the articles, so that search and suggest can treat all
 * contents alike. They have no labels, which is why search tests for that field first.
 */
function contents() {
  const manuals = appliances().map(({ skuId, name, img }) => ({
    id: skuId,
    name,
    imgUrl: img,
    type: articleType.INSTRUCTIONS
  }))
  return [...articles, ...topicContents(), ...manuals]
}

function search(request: ServiceRequest) {
  const fits = (content: ReturnType<typeof contents>[number]) =>
    has(content.name, request) || ('labels' in content && content.labels?.some(({ name }) => has(name, request)))
  return page(contents().filter(fits), request)
}

function suggest(request: ServiceRequest) {
  const labels = articles.flatMap((article) => article.labels ?? [])
  // The Set offers a label once even if several articles carry it, with labels ahead of names.
  const words = new Set([...labels, ...contents()].map(({ name = '' }) => name))
  return page(
    [...words].filter((word) => has(word, request)),
    request
  )
}

function purchases(request: ServiceRequest) {
  // One payment is enough for an order to count, whatever its amount. An order without payments
  // adds no manual.
  const paid = ordersOf(signedIn(request)).filter(({ payments }) => payments.length > 0)
  const skus = paid.flatMap(({ lines }) => lines.map(({ sku }) => sku)).filter((sku) => !isVirtual(sku))
  return page(withManual(skus).map(manualItem), request)
}

function findManuals(request: ServiceRequest) {
  const found = appliances().filter(({ name }) => has(name, request))
  return page(found.map(manualItem), request)
}

export const routes: Route[] = [
  serve(portable.GET_CONTENT_ACTUAL_SEARCH_LIST, suggest),
  serve(portable.GET_DISCOVERY_SEARCH_RESULT_LIST, search),
  serve(portable.GET_USER_PRODUCTS, purchases),
  serve(portable.GET_INSTRUCTION_LIST, findManuals)
]
