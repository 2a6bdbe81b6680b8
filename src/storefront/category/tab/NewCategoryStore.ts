import { action, actionBound, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { latestGuard } from '../../../foundation/stores/latest'
import type { Id } from '../../../foundation/util/ids'
import { resultOf } from '../resultOf'
import type { CategoryLv1Entry, SubCategoryView } from './categoryRecords'
import { NewCategoryHandler } from './NewCategoryHandler'

/** This app, as the layout service and the ad service number the shop's programs. */
const source = 1
const channel = 3

/** One for the whole run: a category that was visited once is shown again without a request. */
const sharedHandler = new NewCategoryHandler()

/** The two panes of the category tab. What arrives late goes to its own category, and shows only while that is chosen. */
export class NewCategoryStore extends BaseStore {
  @observableRef accessor categoryLv1Arr: CategoryLv1Entry[] = []
  @observable accessor selectedKey: Id = -1
  @observable accessor categoryError = false
  @observableRef private accessor view: SubCategoryView = {}
  /** The last load of its groups. */
  @observable private accessor hasFailed = false

  private readonly beginLv1 = latestGuard()
  private readonly beginSubList = latestGuard()

  constructor(private readonly handler = sharedHandler) {
    super()
  }

  get categorySubLvArr() {
    return this.view.list ?? []
  }

  get adImg() {
    return this.view.adImgObj?.adImg ?? ''
  }

  /** Groups may still come from an earlier load. */
  get subCategoryError() {
    return this.hasFailed && !this.view.list
  }

  get showLeftSkeleton() {
    return this.categoryLv1Arr.length === 0
  }

  get showRightSkeleton() {
    return !this.view.list && !this.subCategoryError
  }

  get selectedCategory() {
    return this.handler.logicObj.categories.get(this.selectedKey)
  }

  get shownAd() {
    const { adImgObj } = this.view
    return adImgObj && this.handler.logicObj.ads.get(adImgObj.key)
  }

  cellOf(key: string) {
    return this.handler.logicObj.cells.get(key)
  }

  /** Selects the first category, unless it is told another that the list has. */
  @actionBound async getLv1List(preferredKey?: Id) {
    const isLatest = this.beginLv1()
    this.categoryError = false
    try {
      const result = await resultOf(httpClient.get(ApiCatalog.GET_FIRST_CATEGORY, { source }))
      if (isLatest()) this.showLv1(this.handler.getClassifyListTab(result ?? {}), preferredKey)
    } catch (error) {
      if (!isLatest()) return
      this._handleError(error)
      runInAction(() => {
        this.categoryError = this.categoryLv1Arr.length === 0
      })
    }
  }

  @actionBound lv1CategoryPress(key: Id) {
    this.select(key)
    if (!this.view.list) this.getSubList(key)
  }

  @actionBound async getSubList(key: Id) {
    const isLatest = this.beginSubList()
    this.hasFailed = false
    try {
      const result = await resultOf(httpClient.get(ApiCatalog.GET_SUB_CATEGORY, { source, categoryId: key }))
      this.handler.setCategoryList(result ?? [], key)
      this.publish(key)
    } catch (error) {
      this._handleError(error)
      runInAction(() => {
        if (isLatest() && key === this.selectedKey) this.hasFailed = true
      })
    }
  }

  @action private showLv1(entries: CategoryLv1Entry[], preferredKey?: Id) {
    this.categoryLv1Arr = entries
    this._cleanError()
    const selected = entries.find(({ key }) => key === preferredKey) ?? entries[0]
    if (!selected) return
    this.select(selected.key)
    this.getSubList(selected.key)
  }

  private select(key: Id) {
    this.selectedKey = key
    this.hasFailed = false
    this.publish(key)
    this.getAdInfo(this.selectedCategory?.cateId, key)
  }

  /** After a failure the ad stays as it was. */
  private async getAdInfo(cateId: Id | null | undefined, key: Id) {
    if (!cateId) return
    try {
      const result = await resultOf(httpClient.get(ApiCatalog.GET_AD_INFO, { code: cateId, channel }))
      this.handler.setAdImg(result ?? {}, key)
      this.publish(key)
    } catch (error) {
      this._handleError(error)
    }
  }

  @action private publish(key: Id) {
    if (key === this.selectedKey) this.view = this.handler.getCategoryList(key)
  }
}
