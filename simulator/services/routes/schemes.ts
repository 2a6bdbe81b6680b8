/*
 * Keeps customers' saved schemes, each a named choice of goods within a purchase set, in a sample
 * list shared by all requests. The same detail route shows a saved scheme or, without an id, the
 * set's own suggestion. Saving, editing and removing need a sign-in, and the latter two look only
 * among the customer's own schemes. Prices, stock and states are not stored but read from the shop
 * whenever a scheme is shown.
 */
import type { ServerCategory, ServerSku } from '../../../src/schemes/store/schemeReplies'
import { portable } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { goods } from '../samples/goods'
import { type Choice, choose, purchaseSets, setCategories, spaceNames } from '../samples/purchaseSets'
import { preSaleOf } from '../shop/campaigns'
import { customerOf, shoppers, type Who } from '../shop/customers'
import { type Id, reducedPriceOf, skuOf } from '../shop/goods'
import { clock, DAY, HOUR, sample } from '../world'
import { categoryOf, contentOf, setOf, stateOf } from './purchaseSets'

interface Scheme extends Who {
  programmeId: number
  setsId: number
  name: string
  choices: Choice[]
  updateTime: number
  /**
   * Removed schemes stay in the list with this mark, so the ids derived from its length remain
   * unique and a shared link can still be answered.
   */
  isDeleted?: boolean
}

/**
 * A scheme's id is this number plus its place in the list: the three samples get 34, 35 and 36,
 * and the next one saved gets 37.
 */
const FIRST_ID = 34

const schemes = sample((): Scheme[] => {
  const { renewal, wholeHouse } = purchaseSets
  const { fridges, laundry, heaters } = setCategories
  const forParents = [
    choose(fridges, [goods.doubleFridge]),
    choose(laundry, [goods.washer]),
    choose(heaters, [goods.heater])
  ]
  // The ages are relative to the clock's start, so the samples keep their order. The third one is
  // already removed, which makes that case available from the beginning.
  return [
    {
      setsId: wholeHouse.setsId,
      name: '滨江新家',
      choices: wholeHouse.choices,
      updateTime: clock.fromStart(-5 * HOUR)
    },
    { setsId: renewal.setsId, name: '给爸妈换新', choices: forParents, updateTime: clock.fromStart(-9 * DAY) },
    { setsId: renewal.setsId, name: '旧方案', choices: [], updateTime: clock.fromStart(-40 * DAY), isDeleted: true }
  ].map((one, index) => ({ ...one, ...shoppers.member, programmeId: FIRST_ID + index }))
})

/** The one that was changed last stands first. */
export const schemesOf = ({ userId }: Who) =>
  schemes.current.filter((one) => one.userId === userId && !one.isDeleted).sort((a, b) => b.updateTime - a.updateTime)

/**
 * The caller decides where to look: detail passes every scheme, while edit and remove pass
 * schemesOf, so a foreign or removed scheme counts as not existing there.
 */
function find(among: Scheme[], programmeId?: Id) {
  const scheme = among.find((one) => one.programmeId === Number(programmeId))
  if (!scheme) throw new Refusal('方案不存在')
  return scheme
}

/**
 * Only the id and the quantity come from the choice; the rest is the shop's present state.
 */
function skuRecord({ skuId, quantity }: { skuId: number; quantity: number }): ServerSku {
  const sku = skuOf(skuId)
  return {
    skuId,
    quantity,
    skuName: sku.name,
    mainImg: sku.img,
    retailUnitPrice: sku.price,
    preferentialUnitPrice: reducedPriceOf(sku),
    plusPrice: sku.plusPrice,
    skuSpecificationValue: Object.values(sku.specs),
    skuState: stateOf(sku),
    stock: sku.stock,
    isCampaignSku: Boolean(preSaleOf(skuId)),
    isNewUserSku: Boolean(sku.newcomerPrice)
  }
}

/**
 * The category must exist, or categoryOf refuses the whole request. The title is the part of the
 * picture's words before the first '|'.
 */
function categoryRecord({ categoryId, skuList = [] }: Choice): ServerCategory {
  const category = categoryOf(categoryId)
  const content = contentOf(category)
  return {
    categoryId: category.categoryId,
    categoryName: category.name,
    categoryTitle: category.picture?.[1].split('|')[0],
    contentImgUrl: content?.imgUrl,
    categoryForwardConf: content?.jumpConfig,
    skuList: skuList.map(skuRecord)
  }
}

/**
 * Choices without a category are skipped, since looking them up would be refused.
 */
const categoryRecords = (choices: Choice[]) => choices.filter(({ categoryId }) => categoryId).map(categoryRecord)

/** Only what this customer can buy in a set counts. */
const itemsIn = (choices: Choice[], isNewcomer: boolean) =>
  choices
    .flatMap(({ skuList = [] }) => skuList.map(skuRecord))
    .filter(({ skuId, stock }) => stock > 0 && !skuOf(skuId).isOffShelf)
    .filter(({ isCampaignSku, isNewUserSku }) => !isCampaignSku && !(isNewUserSku && isNewcomer))
    .reduce((sum, { quantity }) => sum + quantity, 0)

const spaceRecords = (choices: Choice[], isNewcomer: boolean) =>
  [...new Set(choices.map(({ spaceId = 0 }) => spaceId))].map((spaceId) => {
    const own = choices.filter((choice) => choice.spaceId === spaceId)
    const spaceName = spaceNames[spaceId] ?? '其他'
    // The total and the list can differ: two pieces in stock and one sold out give a total of 2,
    // but both goods are listed.
    return { spaceId, spaceName, totalSkuNum: itemsIn(own, isNewcomer), categorySkuList: categoryRecords(own) }
  })

/** Whoever has its id may look at a scheme: that is how it is shared. */
function detail({ query, user }: ServiceRequest) {
  // Looks through everybody's schemes, and no sign-in is needed. An unknown id is refused, whereas
  // a missing one leads to the set's suggestion.
  const saved = query.programmeId ? find(schemes.current, query.programmeId) : undefined
  // A saved scheme's own set takes precedence over the one in the query.
  const set = setOf(saved?.setsId ?? query.setsId)
  // A removed scheme is reported by its state and not refused, and its name and choices are
  // withheld.
  if (saved?.isDeleted) return succeed({ setsId: set.setsId, schemeStatus: 1 })
  const { name, choices } = saved ?? set
  // owner is true only for the saved scheme's own customer. The choices come grouped by space or
  // as one list of categories, as the set prescribes, so just one of the two list fields is
  // present.
  return succeed({
    setsId: set.setsId,
    programmeId: saved?.programmeId,
    programmeName: name,
    owner: saved !== undefined && saved.userId === user?.userId,
    bySpace: set.bySpace,
    ...(set.bySpace
      ? { spaceCategorySkuList: spaceRecords(choices, query.newUser === 'true') }
      : { categorySkuList: categoryRecords(choices) })
  })
}

function readChanges({ body }: ServiceRequest) {
  if (!body.programmeName) throw new Refusal('请输入方案名称')
  // Used for both saving and editing. The fresh updateTime moves the scheme to the front of its
  // owner's list.
  return { name: String(body.programmeName), choices: body.categorySkuList as Choice[], updateTime: clock.now() }
}

function save(request: ServiceRequest) {
  const { userId } = signedIn(request)
  const programmeId = FIRST_ID + schemes.current.length
  // A missing name or an unknown set is refused while the new scheme is being put together, so
  // nothing is added in that case.
  schemes.current.push({ ...readChanges(request), userId, programmeId, setsId: setOf(request.body.setsId).setsId })
  return succeed(programmeId)
}

function edit(request: ServiceRequest) {
  // schemesOf copies the list but not the schemes in it, so the assignment reaches the stored one.
  // Its id, owner and set stay as they were.
  Object.assign(find(schemesOf(signedIn(request)), request.body.programmeId), readChanges(request))
  return succeed(true)
}

function remove(request: ServiceRequest) {
  find(schemesOf(signedIn(request)), request.query.programmeId).isDeleted = true
  return succeed(true)
}

/**
 * Whether the customer is a newcomer is read from the shop here, whereas detail is told by the
 * query. It matters for the count: newcomers' goods are left out for newcomers.
 */
function list(request: ServiceRequest) {
  const who = signedIn(request)
  return succeed(
    schemesOf(who).map(({ programmeId, setsId, name, updateTime, choices }) => ({
      programmeId,
      setsId,
      updateTime,
      programmeName: name,
      selectedTotalSkuNum: itemsIn(choices, !customerOf(who).hasBought)
    }))
  )
}

export const routes: Route[] = [
  serve(portable.PURCHASE_CATEGORY_DETAIL, detail),
  serve(portable.PURCHASE_SCHEME_SAVE, save),
  serve(portable.PURCHASE_SCHEME_EDIT, edit),
  serve(portable.REMOVE_SCHEME, remove),
  serve(portable.MY_SCHEME_LIST, list)
]
