/*
 * Fetches a feed page by page, keeps it in one growing list and tracks the index in view. Landing
 * on the last video starts a short timer, after which fetchVideoList either asks for the next page
 * or, once the announced total is held, appends videos already there. A total that differs from
 * the earlier one empties the list and starts again from page 1. Likes and shares go to the
 * service for a user who is logged in; a visitor's likes are kept on the device and merged in as
 * records are read.
 */
import { action, observable, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { ResultPage } from '../../foundation/net/results'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { type Id, sameId } from '../../foundation/util/ids'
import type { RecommendRecord } from '../../layout/model/viewModels'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { keepLocalLike, loadLocalLikes } from './localLikes'
import { readVideos, type VideoItem, type VideoRecord } from './VideoItem'

/**
 * Merged into the global ApiResults interface, which gives these requests their result types. A
 * result may be null, so it is checked before use.
 */
declare global {
  interface ApiResults {
    GET_VIDEO_LIST_BY_RECOMMEND: ResultPage<VideoRecord> | null
    GET_VIDEO_LIST_BY_LABEL_IDS: ResultPage<VideoRecord> | null
    GET_VIDEO_LIST_BY_IDS: ResultPage<VideoRecord> | null
    CONTENT_PREVIEW: VideoRecord | null
    GET_CONTENT_SKUID_DATA: RecommendRecord[] | null
  }
}

const callbackEvent = { TOTAL_CHANGE: 'total_change' } as const
type EventReceiver = (event: (typeof callbackEvent)[keyof typeof callbackEvent]) => void

/**
 * Also the number of videos that one repetition adds when at least this many are held.
 */
const PAGE_SIZE = 5
/** A page of the feed follows the landing on the last video after this many milliseconds. */
const FETCH_DELAY = 200
const VIDEO = 2
const APP_PLATFORM = 2
const trigger = { LIKE: 1, UNLIKE: 2, SHARE: 3 }

const feedback = (id: Id, triggerLocation: number) => ({
  id,
  platform: APP_PLATFORM,
  timeStamp: Date.now(),
  triggerLocation
})

/** The videos of one feed. When the service has no more, they come round again. */
export class VideoPageStore extends BaseStore {
  /** Nothing until the first page is there. */
  @observableRef accessor videoList: VideoItem[] | undefined
  @observable accessor currentIndex = 0
  @observable accessor showGoAndSee = true
  articleId?: Id
  totalCount = 0
  private labelIds: Id[] = []
  private ids: Id[] = []
  /** The page to ask for next. Once the feed is complete, how many pages of it have come round again. */
  private pageNum = 1
  private canLoadMore = true
  private fetchTimer?: ReturnType<typeof setTimeout>
  private isClosed = false

  get currentVideo() {
    return this.videoList?.[this.currentIndex]
  }

  get shareInfo() {
    return this.currentVideo?.shareInfo
  }

  /**
   * True without a list as well, so the page then replays and does not move to an index that is
   * not there.
   */
  getIsLastOne = () => !this.videoList || this.currentIndex === this.videoList.length - 1

  setArticleId(articleId?: Id) {
    this.articleId = articleId
  }

  setLabelIds(labelIds: unknown) {
    // Values that come from page parameters may be anything; what is not an array is ignored and
    // the earlier ids stay.
    if (Array.isArray(labelIds)) this.labelIds = labelIds
  }

  setIds(ids: unknown) {
    if (Array.isArray(ids)) this.ids = ids
  }

  @action setShowGoAndSee(showGoAndSee: boolean) {
    this.showGoAndSee = showGoAndSee
  }

  readonly fetchVideoList = oneAtATime(async (onEvent?: EventReceiver) => {
    if (!this.articleId) return
    if (!this.canLoadMore) return this.repeat()
    const { result, error } = await outcomeOf(this.askForPage())
    if (!Array.isArray(result?.list)) {
      // A later page that fails is passed over quietly, since the videos held can still be
      // watched. pageNum has not moved, so the next attempt asks for the same page.
      if (!this.videoList) this._handleError(error ?? new Error('No list of videos'))
      return
    }
    const totalCount = Number(result.totalCount) || 0
    // A total of 0 means that none is known yet, so the first page is not taken for a change.
    if (this.totalCount && totalCount !== this.totalCount) {
      // The receiver is told before the reset, while the old video and index are still in place.
      onEvent?.(callbackEvent.TOTAL_CHANGE)
      this.reset()
      // Goes through the timer because this run is still under way and a second one would not be
      // let in beside it. The event receiver is not passed on, so it hears of the change once.
      return this.fetchSoon()
    }
    this.pageNum++
    this.totalCount = totalCount
    await this.takeRecords(result.list)
  })

  readonly fetchVideoListByPreview = oneAtATime(async () => {
    const query = { isPreview: true, id: this.articleId, type: VIDEO }
    const { result, error } = await outcomeOf(httpClient.get(ApiCatalog.CONTENT_PREVIEW, query))
    // totalCount stays 0 in a preview, so takeRecords regards the feed as complete after this one
    // record.
    if (result) await this.takeRecords([result])
    else this._handleError(error ?? new Error('No video'))
  })

  @action onSwiperChange(position: number, onEvent?: EventReceiver) {
    // Has to come first, as getIsLastOne compares the new index. With five videos held, position 4
    // starts a fetch and position 3 does not.
    this.currentIndex = position
    if (this.getIsLastOne()) this.fetchSoon(onEvent)
  }

  async refreshCollect(doLike: boolean, id: Id) {
    // The screen changes at once and is not put back if the request fails. The loop goes through
    // the whole list, because a repeated feed holds the same video at several positions.
    for (const video of this.videoList ?? []) if (sameId(video.id, id)) video.setLike(doLike)
    if (!loginStore.isLogin) return keepLocalLike(id, doLike)
    await outcomeOf(httpClient.post(ApiCatalog.VIDEO_COLLECT, {}, feedback(id, doLike ? trigger.LIKE : trigger.UNLIKE)))
  }

  async reportShare(id: Id) {
    if (loginStore.isLogin) await outcomeOf(httpClient.post(ApiCatalog.VIDEO_SHARE, {}, feedback(id, trigger.SHARE)))
  }

  /** Answers nothing where that fails. */
  async fetchProductList(skuIds: Id[]) {
    const options = { modalLoading: true, check: checkRecords }
    const { result } = await outcomeOf(httpClient.post(ApiCatalog.GET_CONTENT_SKUID_DATA, {}, { skuIds }, options))
    if (!result) Toast.show('网络请求失败')
    return result ?? undefined
  }

  /** The page has gone: nothing further is fetched. */
  close() {
    this.isClosed = true
    clearTimeout(this.fetchTimer)
  }

  private askForPage() {
    const { articleId: id, pageNum, labelIds, ids } = this
    const body = { id, pageNum, pageSize: PAGE_SIZE, type: VIDEO }
    // Label ids take precedence over plain ids, and an empty array counts as not given.
    if (labelIds.length) return httpClient.post(ApiCatalog.GET_VIDEO_LIST_BY_LABEL_IDS, {}, { ...body, labelIds })
    if (ids.length) return httpClient.post(ApiCatalog.GET_VIDEO_LIST_BY_IDS, {}, { ...body, ids })
    return httpClient.post(ApiCatalog.GET_VIDEO_LIST_BY_RECOMMEND, {}, body)
  }

  private fetchSoon(onEvent?: EventReceiver) {
    // Landing on the last video repeatedly within the delay leads to one fetch, with the receiver
    // given last.
    clearTimeout(this.fetchTimer)
    if (!this.isClosed) this.fetchTimer = setTimeout(() => this.fetchVideoList(onEvent), FETCH_DELAY)
  }

  private async takeRecords(records: VideoRecord[]) {
    const likedIds = loginStore.isLogin ? [] : await loadLocalLikes()
    const held = this.append(readVideos(records, likedIds, Date.now()))
    if (held.length < this.totalCount) return
    this.canLoadMore = false
    // From here on the number counts repetitions, and the first one has to start at index 0.
    this.pageNum = 0
  }

  private repeat() {
    // Fewer than five are appended whole: 3 become 6. After that, slices of five are taken from
    // the growing list, 0 to 4 and then 5 to 9, so the order runs on without a gap: 6 becomes 11,
    // then 16.
    const held = this.videoList ?? []
    if (held.length < PAGE_SIZE) return void this.append(held)
    const start = PAGE_SIZE * this.pageNum++
    this.append(held.slice(start, start + PAGE_SIZE))
  }

  @action private append(videos: VideoItem[]) {
    // A new array each time, because the field is observed by reference and a push would go
    // unnoticed. Clearing the error here lets the feed replace the failure view after a retry.
    this.videoList = [...(this.videoList ?? []), ...videos]
    if (this.errorMsg) this._cleanError()
    return this.videoList
  }

  @action private reset() {
    this.videoList = undefined
    this.currentIndex = 0
    this.pageNum = 1
    this.canLoadMore = true
    this.totalCount = 0
  }
}
