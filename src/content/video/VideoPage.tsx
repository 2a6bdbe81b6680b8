/*
 * Shows a full-screen feed of videos and ties together what belongs to the one in view: the
 * end-of-play countdown, the browse task timer, the share sheet and the product dialog. The page
 * parameters go into a VideoPageStore, which fetches the list and holds the current index; what is
 * drawn follows from that store and from two flags in the page state. Events from the screens come
 * back through the `actions` object. A swipe, a hidden page and a changed total all go through
 * leaveVideo, which stops the countdown and the timer and lets the feed scroll again.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { BrowseTaskBox } from '../../coupons/special/BrowseTaskBox'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { TaskType } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { LoadingView } from '../../kit/status/LoadingView'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, statusBar, View } from '../../toolkit'
import { FeedPager } from '../../toolkit/FeedPager'
import { screen } from '../../toolkit/screen'
import { prepareVectorAnimation } from '../../toolkit/VectorAnimation'
import { dropPreloadedVideo } from '../../toolkit/videoPreload'
import { EndOfPlay } from './EndOfPlay'
import { startNetworkNotices } from './networkNotice'
import type { VideoContainer } from './player/VideoContainer'
import { ProductListDialog } from './products/ProductListDialog'
import type { VideoItem } from './VideoItem'
import { VideoLinks } from './VideoLinks'
import { VideoPageStore } from './VideoPageStore'
import { type FeedActions, VideoScreen } from './VideoScreen'
import { VideoShare } from './VideoShare'
import { VideoTitleBar } from './VideoTitleBar'
import { ofVideo, pressedOn } from './videoReports'

interface VideoPageProps {
  /** The video that the feed opens on. Those of `labelIds` follow, else those of `ids`, else recommended ones. */
  articleId?: Id
  labelIds?: Id[]
  ids?: Id[]
  /** An editor's look at one video. */
  isPreview?: boolean
  fromLabelPageId?: Id
  /** Where the viewer came from: 1 a list of contents, 3 a share. */
  source?: number
  /**
   * 0, as a number or a string, turns showGoAndSee off. Left out, it counts as 1.
   */
  needGoMore?: number
  /** The task for which the videos are watched. */
  taskId?: Id
  taskType?: Id
  prizeType?: Id
  prizeCount?: Id
  defId?: Id
}

/**
 * Reported as the way a video came to play. Until the index first changes that is `source`, or
 * OTHER without one; from then on it is SWIPED.
 */
const playTypes = { SWIPED: 2, OTHER: 6 }

/** Upright videos without end, one to a screen. */
@observer
class VideoPage extends BasePage<VideoPageProps, { isOnShow: boolean; scrollEnabled: boolean }> {
  override state = { isOnShow: true, scrollEnabled: true }
  private readonly videoPageStore = new VideoPageStore()
  private readonly endOfPlay = new EndOfPlay(() => this.goOn())
  /**
   * Fields are initialised in the order they are written, and `actions` reads two handlers
   * straight off this object, so it has to stay above `actions`.
   */
  private readonly links = new VideoLinks(this.props)
  private readonly player = createRef<VideoContainer>()
  private readonly share = createRef<VideoShare>()
  private readonly productDialog = createRef<ProductListDialog>()
  private readonly browseTask = createRef<BrowseTaskBox>()
  /**
   * Not cleared once set, so going back to the first video is reported as SWIPED too.
   */
  private swiperChanged = false
  /**
   * A plain field will do: goOn reads it when the countdown ends, and nothing that is drawn
   * depends on it.
   */
  private showProductDialog = false

  override onLoad() {
    super.onLoad()
    const { articleId, labelIds, ids, needGoMore = 1, taskId, taskType, prizeType } = this.props
    const store = this.videoPageStore
    statusBar.setTranslucent(true)
    statusBar.setStyle('light-content')
    store.setArticleId(articleId)
    store.setLabelIds(labelIds)
    store.setIds(ids)
    // All three task values are needed to hide it: a taskId and taskType without a prizeType leave
    // it visible. In a browse task, taskOver turns it on again.
    if (Number(needGoMore) === 0 || (taskId && taskType && prizeType)) store.setShowGoAndSee(false)
    // The ids must be in the store by now, because the request is built from them and
    // fetchVideoList returns at once without an articleId.
    this.reloadData()
    this.schedule.keep(startNetworkNotices())
    this.afterInteractions(prepareVectorAnimation)
  }

  override onLaterShow() {
    super.onLaterShow()
    // Brings back the pager, which renderFeed leaves out while the page is hidden. The store has
    // kept currentIndex, so the feed reopens on the same video.
    this.setState({ isOnShow: true })
    this.productDialog.current?.showByRecover()
  }

  override onHide() {
    super.onHide()
    this.setState({ isOnShow: false })
    this.leaveVideo()
    dropPreloadedVideo()
  }

  override onUnLoad() {
    super.onUnLoad()
    // Clears the store's pending fetch timer and keeps it from starting another, so no delayed
    // request fires for a page that is gone.
    this.videoPageStore.close()
    this.endOfPlay.cancel()
    dropPreloadedVideo()
  }

  private get videoId() {
    return this.videoPageStore.currentVideo?.id
  }

  /**
   * For use after a wait, when the viewer may have swiped on or opened another page. The ids are
   * compared strictly, so 3 and '3' differ here.
   */
  private readonly isInView = (id: Id) => this.isOnTop && id === this.videoId

  private report(key: string, action = 'click', value?: object) {
    reportEvent(key, action, { video_id: this.videoId, ...value })
  }

  override reportPageShow() {
    // Takes the id from the props and not from the current video, so the report does not depend on
    // the list having arrived.
    const { articleId, source = playTypes.OTHER } = this.props
    const page = categoryConf.SHOW_VIDEO_DETAILS
    reportEvent(page, 'show', { video_id: articleId, play_type: source, page_name: page, tab_name: '' })
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_VIDEO_DETAILS, 'hide')
  }

  private readonly reloadData = () =>
    this.props.isPreview ? this.videoPageStore.fetchVideoListByPreview() : this.videoPageStore.fetchVideoList()

  private readonly goBack = () =>
    NavigationHelper.pop(undefined, () => {
      this.reportPageHide()
      NativeInterface.closeRN()
    })

  /** Nothing that runs for the video in view goes on without it. */
  private leaveVideo() {
    this.endOfPlay.cancel()
    this.browseTask.current?.goToStop()
    // A drag on the play bar may be cut short, by the page being hidden for instance, and then
    // onSlideEnd may not come. This releases the pager and the swipe-back gesture in its place.
    if (!this.state.scrollEnabled) this.holdStill(false)
  }

  /**
   * The pager and the swipe-back gesture are locked together, so that a finger on the play bar
   * moves neither. A hold has to be followed by a release, from onSlideEnd or leaveVideo.
   */
  private holdStill(isHeld: boolean) {
    this.setState({ scrollEnabled: !isHeld })
    NavigationHelper.pauseSwipeBack(isHeld)
  }

  private readonly swiperChange = (position: number) => {
    // The screens share one endOfPlay, so a countdown left running would end up over the next
    // video and move the feed on once more.
    this.leaveVideo()
    this.swiperChanged = true
    this.videoPageStore.onSwiperChange(position, () => {
      // The store calls this before it empties the list, while the old video is still the current
      // one.
      this.leaveVideo()
      if (this.isOnTop) Toast.show('总数发生变化，数据重新请求')
    })
  }

  /** The countdown has run out. An open sheet is about the video behind it, which therefore stays. */
  private goOn() {
    // With five videos held, index 2 moves on to 3, while index 4 has nothing after it yet and
    // plays again. swiperChange is called directly, so moving on by itself takes the same path as
    // a swipe.
    const { currentIndex, totalCount, getIsLastOne } = this.videoPageStore
    if (getIsLastOne() || this.showProductDialog || this.share.current?.isOpen) this.actions.replay()
    else if (currentIndex < totalCount) this.swiperChange(currentIndex + 1)
  }

  /**
   * Reports the press, fetches the products and then either opens the single product directly or
   * lists several in the dialog. A video without skuIds does nothing and reports nothing.
   */
  private async onProductClick({ id, skuIds }: VideoItem) {
    if (!skuIds.length) return
    reportClick(categoryConf.CONTENT_CLICK_CAR_BTN, { skuids: skuIds, ...ofVideo(id) })
    const products = await this.videoPageStore.fetchProductList(skuIds)
    // The request takes time. If it failed, the store has already shown a toast; if the viewer has
    // moved on, the products would belong to a video no longer in view.
    if (!products || !this.isInView(id)) return
    if (products.length === 1) this.links.onProductItemPress(products[0], id)
    else this.productDialog.current?.show(products, id)
  }

  private readonly showDialog = () => {
    this.showProductDialog = true
    reportEvent(categoryConf.CONTENT_POP_PROLIST_DIALOG, 'pop', ofVideo(this.videoId))
  }

  private readonly closeDialog = (location: number) => {
    this.showProductDialog = false
    reportEvent(categoryConf.CONTENT_CLOSE_PROLIST_DIALOG, 'close', { location, ...ofVideo(this.videoId) })
  }

  /**
   * Made once for the life of the page, so the screens are given the same object at each render.
   */
  private readonly actions: FeedActions = {
    onVideoPlay: () => {
      // A video that plays again, after a replay for example, has no use for the countdown to the
      // next one.
      this.endOfPlay.cancel()
      this.browseTask.current?.goToStart()
    },
    onVideoPause: () => this.browseTask.current?.goToStop(),
    replay: () => {
      this.report(categoryConf.CLICK_VIDEO_DETAILS_REPLAY)
      this.endOfPlay.cancel()
      this.player.current?.replay()
    },
    onSlideChange: () => {
      this.endOfPlay.cancel()
      this.holdStill(true)
    },
    onSlideEnd: () => {
      this.holdStill(false)
      this.report(categoryConf.SCROLL_VIDEO_DETAILS_PLAY_BAR, 'scroll')
    },
    // Touches the pager alone; unlike holdStill it leaves the swipe-back gesture as it is.
    changePageScrollEnabled: (scrollEnabled) => this.setState({ scrollEnabled }),
    refreshCollect: (doLike, from = pressedOn.INFO_BOX) => {
      // The reported type is 1 for a like and 2 for taking it back. Callers that give no `from`,
      // such as clickLike in VideoScreen, count as INFO_BOX.
      this.report(categoryConf.CLICK_VIDEO_DETAILS_LIKE, 'click', { type: doLike ? 1 : 2, from })
      if (this.videoId !== undefined) this.videoPageStore.refreshCollect(doLike, this.videoId)
    },
    shareHandle: () => this.share.current?.openSheet(),
    shareHandletoFriend: () => this.share.current?.sendCard(),
    onProductClick: (video) => this.onProductClick(video),
    jumpHandle: this.links.jumpHandle,
    clickTag: this.links.clickTag,
    goToSee: () => this.links.goToSee(this.videoId)
  }

  private renderFeed() {
    const { videoList, currentIndex, showGoAndSee, errorMsg } = this.videoPageStore
    const { articleId, isPreview, source = playTypes.OTHER } = this.props
    // The order of these checks matters: an error also leaves the list undefined, and would
    // otherwise look like loading.
    if (errorMsg) return <LoadFailure style={styles.status} onRetry={this.reloadData} />
    // Without an articleId nothing is requested outside a preview, so a loading view would never
    // end.
    if (!videoList) return articleId || isPreview ? <LoadingView fillParent /> : null
    if (!videoList.length) return <InvalidLayout status={statusType.EMPTY} style={styles.status} />
    if (!this.state.isOnShow) return null
    // A complete feed repeats its items, so an item's own key can occur twice. With the position
    // added, key 1000_3_2 at positions 2 and 5 gives 1000_3_2_2 and 1000_3_2_5. The player ref
    // goes to the current position alone, which is how replay reaches the video in view.
    return (
      <FeedPager
        data={videoList}
        index={currentIndex}
        scrollEnabled={this.state.scrollEnabled}
        onIndexChanged={this.swiperChange}
        keyOf={({ key }, position) => `${key}_${position}`}
        renderItem={(video, position) => (
          <VideoScreen
            video={video}
            distance={position - currentIndex}
            playType={this.swiperChanged ? playTypes.SWIPED : source}
            showGoAndSee={showGoAndSee}
            endOfPlay={this.endOfPlay}
            actions={this.actions}
            playerRef={position === currentIndex ? this.player : undefined}
          />
        )}
        style={styles.pager}
      />
    )
  }

  private renderBrowseTask() {
    const { articleId, taskId, taskType, prizeType, prizeCount, defId } = this.props
    // taskType may arrive as a string, hence the conversion before it is compared with the enum.
    if (!taskId || Number(taskType) !== TaskType.BROWSE_DISCOVERY || this.videoPageStore.errorMsg) return null
    return (
      <BrowseTaskBox
        ref={this.browseTask}
        {...{ prizeType, prizeCount, taskType, defId }}
        pageId={articleId}
        taskConfigId={taskId}
        taskOver={() => this.videoPageStore.setShowGoAndSee(true)}
        onShow={() => reportEvent(categoryConf.POP_BROWSE_TIMER, 'pop', { content_id: articleId })}
        onTaskBoxPress={(jumpConfig) =>
          reportClick(categoryConf.CLICK_TASK_BROWSE_TIMER, { content_id: articleId, jump_instruction: jumpConfig })
        }
        style={styles.task}
      />
    )
  }

  override renderPageContent() {
    // The error and empty views are white while the page is black, and the title bar has to be
    // told which it lies on. A list still undefined counts as dark, since undefined === 0 is
    // false.
    const { errorMsg, videoList } = this.videoPageStore
    return (
      <View style={styles.page}>
        {this.renderFeed()}
        <VideoTitleBar isOnWhite={Boolean(errorMsg) || videoList?.length === 0} onBack={this.goBack} />
        {this.renderBrowseTask()}
        <VideoShare ref={this.share} store={this.videoPageStore} />
        <ProductListDialog
          ref={this.productDialog}
          isInView={this.isInView}
          showHandle={this.showDialog}
          closeHandle={this.closeDialog}
          onItemPress={(product) => this.links.onProductItemPress(product, this.videoId)}
        />
      </View>
    )
  }
}

/**
 * `styles` is declared below but read only while rendering, when the whole module has already been
 * evaluated.
 */
export default defineScene(VideoPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.black },
  pager: { flex: 1 },
  status: { backgroundColor: Colors.white },
  task: { position: 'absolute', right: getPt(20), bottom: getPt(628) + screen.bottomInset }
})
