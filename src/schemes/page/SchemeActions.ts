/*
 * Turns presses on a scheme's page into store changes, dialogs, jumps and click reports. Handlers
 * change the state through the store, open things through `SchemeDialogs` and leave the page
 * through `RouterMapper`. Most reports pass through `report`, which adds the id of the set, or
 * through `reportInSpace`, which adds the chosen space on top of that. Both read the store at the
 * moment of the call, so the order of a store call and its report decides what is reported.
 */
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { readJumpRecord } from '../../shell/action/jumpRecord'
import { entryPath } from '../../shell/action/miniProgramPaths'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import type { PurchaseSchemeStore } from '../store/PurchaseSchemeStore'
import type { SchemeSku } from '../store/SchemeSkuUtil'
import { type SkuChange, type SkuChangeType, skuChangeConfig } from '../store/schemeConfig'
import type { SchemeCategory } from '../store/schemeLists'
import type { SchemeBanner } from '../store/setDetails'
import type { TabChange } from './rows/SchemeAnchorBar'
import type { CategoryActions } from './rows/SchemeCategoryBlock'
import type { SchemeDialogs } from './SchemeDialogs'

const SERVICE_LAYOUT = 11361

/**
 * The map is partial: a change of another type gives an undefined key, which `onUpdateSku` hands
 * on to the reporter as it is.
 */
const quantityKeys: Partial<Record<SkuChangeType, string>> = {
  [skuChangeConfig.ADD]: categoryConf.INCREASE_GOODS_SET_MEAL,
  [skuChangeConfig.REDUCE]: categoryConf.REDUCE_GOODS_SET_MEAL,
  [skuChangeConfig.QUALITY_CHANGE]: categoryConf.REVISE_GOODS_SET_MEAL
}

/** What the presses on a scheme's page do, and what is reported of them. Saving is `SchemeSaving`. */
export class SchemeActions implements CategoryActions {
  /**
   * `isOnTop` is a function, not a flag, because `goToPay` needs the answer as it stands after its
   * request, not as it was at the press.
   */
  constructor(
    private readonly store: PurchaseSchemeStore,
    private readonly dialogs: SchemeDialogs,
    private readonly isOnTop: () => boolean
  ) {}

  onBannerPress({ title, jumpConfig }: SchemeBanner) {
    this.report(categoryConf.PIC_SET_MEAL, { pic_name: title, jump_instruction: jumpConfig })
    RouterMapper.jump(readJumpRecord(jumpConfig))
  }

  callDescriptionPopup() {
    this.report(categoryConf.EXPLAIN_SET_MEAL)
    this.dialogs.description.current?.show(this.store.set.discountContentImg)
  }

  onTabChange({ categoryId, categoryName }: TabChange) {
    this.report(categoryConf.TAB_SET_MEAL, { tab_id: categoryId, tab_name: categoryName })
  }

  /**
   * The store changes first and the report follows, so `space_id` is read from `selectSpaceId`
   * after the switch.
   */
  onSpaceIdSelectChange(spaceId: number) {
    this.store.onSpaceIdSelectChange(spaceId)
    this.reportInSpace(categoryConf.SPACE_TAB_SET_MEAL)
  }

  /**
   * A category without `categoryForwardConf` has nowhere to lead, so the tap is neither reported
   * nor followed.
   */
  onRecommendTap({ categoryId, categoryForwardConf, categoryTitle }: SchemeCategory) {
    if (!categoryForwardConf) return
    const picture = { jump_instruction: categoryForwardConf, pic_name: categoryTitle }
    this.report(categoryConf.CONTENT_PIC_SET_MEAL, { ...this.tabOf(categoryId), ...picture })
    RouterMapper.jump(readJumpRecord(categoryForwardConf))
  }

  onSkuItemPress(skuId: number) {
    this.report(categoryConf.GOODS_DETAILS_SET_MEAL, { sku_id: skuId })
    RouterMapper.jump({ actionID: 102016, skuId })
  }

  onUpdateSku(change: SkuChange & { categoryId: number }) {
    // The reported `num` is what the store returns for the change, which need not be the quantity
    // that `change` asked for.
    const num = this.store.updateSkuAfterOperate(change)
    this.reportInSpace(quantityKeys[change.type], { num, sku_id: change.skuId })
  }

  /**
   * The report comes before the question, so it counts presses on delete, including those that the
   * user then takes back.
   */
  async onDeletePress(categoryId: number, skuId: number) {
    this.reportInSpace(categoryConf.GOODS_DELETE_SET_MEAL, { sku_id: skuId })
    // An answer of `false` or undefined leaves the product where it is.
    if (await this.dialogs.ask('确认删除该商品')) this.store.deleteSku(categoryId, skuId)
  }

  addCommodity(categoryId: number) {
    this.dialogs.commodityAdd.current?.show(categoryId)
    this.reportInSpace(categoryConf.ADD_GOODS_SET_MEAL, this.tabOf(categoryId))
  }

  /**
   * The popup waits for the category list. If the fetch rejects, the popup stays closed and
   * nothing is reported.
   */
  readonly addCategory = oneAtATime(async () => {
    await this.store.fetchCategoryList()
    this.dialogs.categoryAdd.current?.show()
    this.reportInSpace(categoryConf.ADD_TAB_SET_MEAL)
  })

  /**
   * An arrow field keeps `this` when the function is handed over as a bare callback. It differs
   * from `selectCategoryConfirm` in the report key alone.
   */
  readonly selectCommodityConfirm = (categoryId: number, items: SchemeSku[]) =>
    this.add(categoryConf.ADDED_GOODS_SET_MEAL, categoryId, items)

  selectCategoryConfirm(categoryId: number, items: SchemeSku[]) {
    this.add(categoryConf.ADD_TAB_GOODS_SET_MEAL, categoryId, items)
  }

  readonly deleteCategoryFunc = async (categoryId: number) => {
    const advice = '该品类已下线，建议您删除该品类重新挑选'
    // The negation covers both a refusal and a missing answer; the toast appears only after the
    // store was told to delete.
    if (!(await this.dialogs.ask(advice, { yes: '确定删除', no: '取消删除' }))) return
    this.store.deleteCategory(categoryId)
    Toast.show('删除成功！')
  }

  readonly checkSelected = () => this.dialogs.selected.current?.show(this.store.getSelectedProduct())

  readonly goToPay = oneAtATime(async () => {
    const purchaseList = await this.store.immediatelyBuy()
    // The user may have moved on while the purchase was prepared, so the jump needs the page to be
    // on top still, and an empty list leads nowhere.
    if (purchaseList.length > 0 && this.isOnTop())
      RouterMapper.jump({ actionID: 102002, purchaseList, isEstimated: true })
  })

  readonly onlineService = () => NativeInterface.launchMiniProgram(entryPath(102008, { layoutId: SERVICE_LAYOUT }))

  /**
   * The products go into the store before the report is built from it. A falsy result means no
   * report. This path calls `reportClick` directly, so no `meal_id` is added here.
   */
  private add(key: string, categoryId: number, items: SchemeSku[]) {
    this.store.addCategorySku(categoryId, items)
    const added = this.store.getSelectProductBuryingInfo(categoryId, items)
    if (added) reportClick(key, added)
  }

  private tabOf(categoryId: number) {
    return { tab_id: categoryId, tab_name: this.store.getCategoryNameById(categoryId) }
  }

  private report(key: string | undefined, value: object = {}) {
    // `value` is spread last, so a `meal_id` inside it would win over the one from the store.
    reportClick(key, { meal_id: this.store.getSetsId(), ...value })
  }

  private reportInSpace(key: string | undefined, value: object = {}) {
    // In a scheme by space with space 7 chosen, `{ sku_id: 5 }` is reported as `meal_id`, `sku_id:
    // 5` and `space_id: 7`; otherwise `space_id` is left out.
    this.report(key, this.store.bySpace ? { ...value, space_id: this.store.selectSpaceId } : value)
  }
}
