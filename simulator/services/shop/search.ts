import { categories, kindOf, seriesOf } from '../samples/categories'
import { listedSkus, reducedPriceOf, type Sku, skusOfProduct } from './goods'

/** The categories whose appliances carry an energy label. */
const labelled = categories.filter(({ id }) => [1, 2, 3, 5].includes(id)).flatMap(({ kinds }) => kinds)

const known = (values: (string | undefined)[]) => values.filter((value) => value !== undefined)

/** What a search can be narrowed by, with the values that a product has. */
export function attributesOf(sku: Sku): Record<string, string[]> {
  const hasLabel = labelled.some(({ holds }) => holds(sku))
  return {
    品类: known([kindOf(sku)?.name]),
    系列: known([seriesOf(sku)]),
    颜色: known(skusOfProduct(sku.spuId).map(({ specs }) => specs.颜色)),
    能效等级: hasLabel ? [sku.price >= 2000 ? '一级能效' : '二级能效'] : []
  }
}

function wordsOf(sku: Sku) {
  const saving = sku.price - (reducedPriceOf(sku) ?? sku.price)
  const offers = [sku.reduction, sku.campaign, saving > 0 && `立省${saving}`].filter(Boolean)
  return [sku.name, sku.desc, ...offers, ...Object.values(attributesOf(sku)).flat()].join(' ').toLowerCase()
}

/** Chinese has no blanks: a term is found if it can be cut into pieces of two characters or more that are all there. */
function holds(words: string, term: string) {
  if (words.includes(term)) return true
  const cuts = [0]
  for (let end = 2; end <= term.length; end++)
    if (cuts.some((start) => end - start >= 2 && words.includes(term.slice(start, end)))) cuts.push(end)
  return cuts.includes(term.length)
}

/** What is of the kind that was asked for comes first, then what has the word in its name, each by its sales. */
export function findGoods(keyword = '') {
  const terms = keyword.toLowerCase().split(/\s+/).filter(Boolean)
  const hits = (text = '') => terms.filter((term) => text.toLowerCase().includes(term)).length
  const score = (sku: Sku) => 2 * hits(kindOf(sku)?.name) + hits(sku.name)
  return listedSkus()
    .filter((sku) => terms.every((term) => holds(wordsOf(sku), term)))
    .sort((a, b) => score(b) - score(a) || b.sold - a.sold)
}
