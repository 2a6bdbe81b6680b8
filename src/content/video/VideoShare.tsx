/*
 * Shares the video in view along two paths: openSheet shows the poster sheet with its ways of
 * sharing, and sendCard sends a card without opening it. Both rely on the PosterShare rendered
 * here and take title, picture and id from the store's shareInfo. They report the action and count
 * the share with the service when it is started, not when it succeeds.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { SourceChannel } from '../../foundation/bridge/SourceChannel'
import { PosterShare } from '../../kit/poster/PosterShare'
import type { ShareWay } from '../../kit/poster/PosterSheet'
import { FROM_SHARE } from '../../kit/poster/shareCode'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { ContentSharePoster } from '../article/ContentSharePoster'
import { ContentUrlUtil, contentType } from '../article/ContentUrlUtil'
import { contentEnv } from '../web/contentAddress'
import type { VideoPageStore } from './VideoPageStore'
import { pressedOn } from './videoReports'

const VIDEO_PAGE = 120002

/** Passes on the video in view, as a poster or as a card. */
@observer
export class VideoShare extends Component<{ store: VideoPageStore }> {
  /**
   * Read from outside through a ref: while it is true, the feed replays the video at the end of
   * the countdown and does not move on. It is not observed, so changing it draws nothing anew.
   */
  isOpen = false
  private readonly share = createRef<PosterShare>()

  openSheet() {
    this.isOpen = true
    this.report(categoryConf.CLICK_VIDEO_DETAILS_SHARE)
    this.report(categoryConf.POP_VIDEO_DETAILS_SHARE_DIALOG, 'pop')
    this.share.current?.open()
    this.countShare()
  }

  async sendCard() {
    // Counted before the code is prepared, so a card that then fails to go out has been counted as
    // well.
    this.countShare()
    this.report(categoryConf.CLICK_VIDEO_DETAILS_SHARE_FRIEND, 'click', { from: pressedOn.END_OVERLAY })
    // The path of the card comes from this code. If there is none, or the list was emptied during
    // the wait and shareInfo went with it, a toast is shown and no card is sent.
    const code = await this.share.current?.prepare()
    if (code && this.props.store.shareInfo)
      nativeShareManager.shareCard({ ...this.getShareObj(), path: code.sharePath })
    else Toast.show('分享失败')
  }

  private countShare() {
    const { store } = this.props
    // Before the list has arrived there is no shareInfo, and nothing is counted. The store in turn
    // sends the count for logged-in users only.
    if (store.shareInfo) store.reportShare(store.shareInfo.id)
  }

  private report(key: string, action = 'click', value?: object) {
    reportEvent(key, action, { video_id: this.props.store.shareInfo?.id, ...value })
  }

  /**
   * An arrow function, because it is handed to PosterShare as getContent and must keep its `this`.
   * It reads the store when called, so the content is that of the video current at that moment.
   */
  private readonly getShareObj = () => {
    const { id: articleId, shareTitle, shareDesc, shareImgUrl } = this.props.store.shareInfo ?? {}
    const page = { env: contentEnv(), articleId, sourceChannel: SourceChannel.WECHAT, articleType: contentType.VIDEO }
    return { title: shareTitle, desc: shareDesc, hdImageUri: shareImgUrl, link: ContentUrlUtil.handleWebViewUrl(page) }
  }

  private readonly onWayChosen = (way: ShareWay) => {
    if (way === 'save') this.report(categoryConf.CLICK_VIDEO_DETAILS_SHARE_SAVE)
    else if (way === 'moments') this.report(categoryConf.CLICK_VIDEO_DETAILS_SHARE_MOMENT)
    else this.report(categoryConf.CLICK_VIDEO_DETAILS_SHARE_FRIEND, 'click', { from: pressedOn.INFO_BOX })
  }

  private readonly onDismiss = () => {
    // Without this reset the feed would go on replaying the same video after the sheet has closed.
    this.isOpen = false
    this.report(categoryConf.CLOSE_VIDEO_DETAILS_SHARE_DIALOG, 'close')
  }

  override render() {
    // With no video yet the fields are undefined, but PosterShare is still rendered, so the ref is
    // there when a share is started. In getScene the fields written after the spread sharer win
    // over any of the same name in it.
    const { id: articleId, shareTitle, shareImgUrl } = this.props.store.shareInfo ?? {}
    const { sourceChannel } = appConf
    return (
      <PosterShare
        ref={this.share}
        subject={articleId}
        shareTimeLineType="html"
        getScene={(sharer) => ({ ...sharer, sourceChannel, actionID: VIDEO_PAGE, articleId, source: FROM_SHARE })}
        getContent={this.getShareObj}
        renderPoster={(poster) => (
          <ContentSharePoster
            {...poster}
            desc={shareTitle}
            dataImg={shareImgUrl}
            tipsLabel="我发现了一个视频，推荐给你"
          />
        )}
        onWayChosen={this.onWayChosen}
        onDismiss={this.onDismiss}
      />
    )
  }
}
