/*
 * Keeps the goods of a scheme in two forms: the lists that the page shows, and `skuManager`, which
 * counts each SKU over all spaces. An edit finds its category among the shown ones, changes the
 * manager, and then writes new lists through `writeBack` to `publish`. The manager has to come
 * first, because `publish` takes the total from it and the subclass is told right after.
 * `savedLists` stays apart from all this and serves to tell whether anything is edited.
 */
import { action, actionBound, observable, observableRef } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { sameByJson } from '../../foundation/util/values'
import { itemsIn, quantityAfter, type SchemeSku, SchemeSkuUtil } from './SchemeSkuUtil'
import { SkuManager } from './SkuManager'
import type { SkuChange } from './schemeConfig'
import {
  type AddableCategory,
  categoriesOf,
  noLists,
  readCategoryEntry,
  type SchemeCategory,
  type SchemeLists,
  skusOf,
  withCategories
} from './schemeLists'
import { askCategories } from './schemeRequests'

/** The goods of a scheme and the shopper's edits to them. In a scheme with spaces an edit is meant for the one shown. */
export abstract class SchemeListStore extends PortableBaseStore {
  /**
   * Observed by reference only, so an edit must put new lists here; a change inside the old ones
   * would go unnoticed.
   */
  @observableRef accessor lists = noLists
  @observable accessor selectSpaceId: number | undefined
  /** The items that can be bought, in all spaces. */
  @observable accessor totalValid = 0
  @observableRef accessor addCategoryList: AddableCategory[] = []
  readonly skuManager = new SkuManager()
  /** The lists as the service has them. */
  @observableRef protected accessor savedLists = noLists

  protected abstract onListsChanged(): void

  get bySpace() {
    return this.lists.bySpace
  }

  /**
   * Undefined while no space is selected or the selected one is not in the lists.
   */
  get selectedSpace() {
    return this.lists.spaceCategoryData.find(({ spaceId }) => spaceId === this.selectSpaceId)
  }

  /** The categories that are shown. */
  get categoryList() {
    return this.bySpace ? (this.selectedSpace?.categoryList ?? noLists.categoryList) : this.lists.categoryList
  }

  /**
   * Compares content, so an edit that is taken back leaves the scheme unedited.
   */
  isSchemeEdit() {
    return !sameByJson(this.lists, this.savedLists)
  }

  getCategoryNameById(categoryId: number) {
    return this.findCategory(categoryId)?.categoryName ?? ''
  }

  /**
   * Publishes nothing: the goods and their total cover all spaces and stay the same.
   */
  @actionBound onSpaceIdSelectChange(spaceId: number) {
    this.selectSpaceId = spaceId
  }

  /** A failure leaves the list of the last time. */
  async fetchCategoryList() {
    const entries = await askCategories()
    if (entries) this.offer(entries.map(readCategoryEntry))
  }

  /** Answers the new quantity: 0 for a SKU that isn't there. */
  @action updateSkuAfterOperate(change: SkuChange & { categoryId: number }) {
    const { category, sku } = this.findSku(change.categoryId, change.skuId)
    if (!category || !sku) return 0
    // Minus stops at 1, so only a deletion takes a SKU away.
    const quantity = quantityAfter(sku.quantity, change)
    // The manager gets the old and the new quantity, because the same SKU may also stand in
    // another space.
    this.skuManager.updateSkuQuantity(sku.skuId, sku.quantity, quantity)
    const skuList = category.skuList.map((one) => (one === sku ? { ...sku, quantity } : one))
    this.replaceSkus(category, skuList)
    return quantity
  }

  /** A category goes with its last SKU. */
  @action deleteSku(categoryId: number, skuId: number) {
    const { category, sku } = this.findSku(categoryId, skuId)
    if (!category || !sku) return
    injected.hint.toast('删除成功')
    const others = category.skuList.filter((one) => one !== sku)
    // Has to come before the reduction below: `deleteCategory` takes the SKU out of the manager
    // itself, and it would be subtracted twice.
    if (others.length === 0) return this.deleteCategory(categoryId)
    this.skuManager.reduceSkuQuantity(skuId, sku.quantity)
    this.replaceSkus(category, others)
  }

  @action deleteCategory(categoryId: number) {
    const category = this.findCategory(categoryId)
    if (!category) return
    this.skuManager.removeSkuByGroup(category.skuList)
    // The lists hold one object for each category, so comparing by identity removes just this one.
    this.writeBack(this.categoryList.filter((one) => one !== category))
  }

  @action addCategorySku(categoryId: number, skuList: SchemeSku[]) {
    this.skuManager.setSkuDataByGroup(skuList)
    const category = this.findCategory(categoryId)
    if (category) return this.replaceSkus(category, [...category.skuList, ...skuList])
    // The name comes from the categories on offer. Without an entry there it stays empty.
    const entry = this.addCategoryList.find((one) => one.categoryId === categoryId)
    this.writeBack([...this.categoryList, { categoryId, categoryName: '', ...entry, skuList }])
  }

  @action protected showLists(lists: SchemeLists) {
    // Without the reset the goods of a reload would be added to those already counted.
    this.skuManager.reset()
    this.skuManager.setSkuDataByGroup(skusOf(categoriesOf(lists)))
    this.publish(lists)
  }

  @action private offer(categories: AddableCategory[]) {
    // Leaves out what the shown space already has. The list is not worked out again after an edit
    // or a change of space, so it is fetched anew when needed.
    this.addCategoryList = categories.filter(({ categoryId }) => !this.findCategory(categoryId))
  }

  private findCategory(categoryId: number) {
    return this.categoryList.find((category) => category.categoryId === categoryId)
  }

  private findSku(categoryId: number, skuId: number) {
    const category = this.findCategory(categoryId)
    // A SKU that isn't found gives the index -1 and so undefined, which the callers check for.
    return { category, sku: category?.skuList[SchemeSkuUtil.checkSkuItemInSkuList(skuId, category.skuList)] }
  }

  private replaceSkus(category: SchemeCategory, skuList: SchemeSku[]) {
    // The category must come from the current lists. One from before an edit matches nothing, and
    // the change would be lost.
    this.writeBack(this.categoryList.map((one) => (one === category ? { ...category, skuList } : one)))
  }

  private writeBack(categoryList: SchemeCategory[]) {
    const { lists, selectedSpace } = this
    if (!lists.bySpace) return this.publish({ ...lists, categoryList })
    // Only the selected space is rebuilt; the others stay the same objects.
    const spaceCategoryData = lists.spaceCategoryData.map((space) =>
      space === selectedSpace ? withCategories(space, categoryList) : space
    )
    this.publish({ ...lists, spaceCategoryData })
  }

  /**
   * The single way by which lists reach the page. `onListsChanged` comes last, so the subclass
   * finds lists, total and manager in step.
   */
  private publish(lists: SchemeLists) {
    this.lists = lists
    this.totalValid = itemsIn(this.skuManager.buyable)
    this.onListsChanged()
  }
}
