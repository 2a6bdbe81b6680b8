import { observer } from 'mobx-react'
import { createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { SourceChannel } from '../../foundation/bridge/SourceChannel'
import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import { prizeType as prizeTypes } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import type { Id } from '../../foundation/util/ids'
import { PosterShare } from '../../kit/poster/PosterShare'
import type { ShareWay } from '../../kit/poster/PosterSheet'
import { FROM_SHARE } from '../../kit/poster/shareCode'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { pictures } from '../../settings'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { identityStore } from '../../shell/identity/identityStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { Animated, StyleSheet, View } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { type ContentWebMessage, ContentWebView } from '../web/ContentWebView'
import { type ContentPageRequest, contentEnv } from '../web/contentAddress'
import { linkOf } from '../web/messageReports'
import { ArticleStore } from './ArticleStore'
import { ImmersiveArticleBar, PlainArticleBar } from './ArticleTitleBar'
import { articleReport } from './articleReports'
import { ContentSharePoster } from './ContentSharePoster'
import { ContentUrlUtil } from './ContentUrlUtil'

/**
 * The ids may come as numbers or texts, so compare them only after conversion, as
 * sendToRefreshCount does with prizeType.
 */
interface ArticlePageProps {
  articleId?: Id
  /** Where the reader came from: 1 a list of contents, 3 a shared code. */
  source?: number
  tags?: { name?: string }[] | null
  fromLabelPageId?: Id
  /** The task for which the article is read. The web page runs its timer. */
  taskId?: Id
  taskType?: Id
  prizeType?: Id
  prizeCount?: Id
  /** The lottery whose chances the task adds to. */
  defId?: Id
  /**
   * Handed on to the web page's address, as 1 where it is not given.
   */
  needGoMore?: number
}

/**
 * Travels as actionID in the scene of a shared code.
 */
const ARTICLE_PAGE = 120001

/**
 * Typed by ShareWay, so a new way of sharing doesn't compile until it has a statistics key here.
 */
const wayKeys: Record<ShareWay, string> = {
  friend: categoryConf.CONTENT_GRAPHIC_SHARE_TO_FRIEND,
  moments: categoryConf.CONTENT_GRAPHIC_SHARE_TO_MOMENT,
  save: categoryConf.CONTENT_GRAPHIC_SHARE_SAVE_IMG
}

/** An article is a web page. The shop gives it a title bar and a share, and follows its links. */
@observer
class ArticlePage extends BasePage<ArticlePageProps> {
  /**
   * Holds the loaded article and whether loading failed; the render methods read both, so a change
   * there redraws the page.
   */
  private readonly store = new ArticleStore()
  private readonly widgetActionMapper = new WidgetActionMapper()
  /**
   * Empty while the failure view stands in for the web view, hence the optional calls on it.
   */
  private readonly webView = createRef<ContentWebView>()
  private readonly share = createRef<PosterShare>()
  /**
   * Written by the web page's scroll messages and read by the immersive title bar. As an animated
   * value it moves the bar without rendering the page again.
   */
  private readonly offset = new Animated.Value(0)

  override onLoad() {
    super.onLoad()
    this.fetchArticle()
  }

  override onLaterShow() {
    super.onLaterShow()
    // Pairs with the isPageHide message of onHide, so the web page can tell when it is in view.
    // The identity is refreshed as well, since it may have changed while another page was open.
    this.webView.current?.notify({ isPageShow: 1 })
    this.webView.current?.refreshH5UserIdentity()
  }

  override onHide() {
    super.onHide()
    this.webView.current?.notify({ isPageHide: 1 })
  }

  /**
   * An arrow function, because it is also passed on as the retry handler and must keep its `this`.
   */
  private readonly fetchArticle = () => this.store.fetchArticle(this.props.articleId)

  private report(key: string, action = 'click', value?: object) {
    // The extra values are spread last, so a caller could replace article_id by passing its own.
    reportEvent(key, action, { article_id: this.props.articleId, ...value })
  }

  override reportPageShow() {
    // A reader who arrives without a source is reported as 6.
    const { tags, source = 6 } = this.props
    this.report(categoryConf.CONTENT_GRAPHIC_SHOW, 'show', {
      page_name: categoryConf.CONTENT_GRAPHIC_SHOW,
      tags: Array.isArray(tags) ? tags.map((tag) => tag?.name) : [],
      tab_name: '',
      play_type: source
    })
  }

  override reportPageHide() {
    this.report(categoryConf.CONTENT_GRAPHIC_HIDE, 'hide')
  }

  /**
   * Called by the web view with the reader's details. These are spread first, so the page's own
   * article and task fields win where names coincide.
   */
  private readonly getAddress = (reader: ContentPageRequest) => {
    const { articleId, fromLabelPageId, taskId, prizeType, prizeCount, taskType, needGoMore = 1 } = this.props
    const task = { taskId, prizeType, prizeCount, taskType }
    return ContentUrlUtil.handleWebViewUrl({ ...reader, articleId, fromLabelPageId, ...task, needGoMore })
  }

  private sendToRefreshCount() {
    const { prizeType, defId } = this.props
    // A lottery task tells the lottery's widget, by its defId, to update; any other prize leads to
    // a fresh look at the membership instead. The prize type is converted because it may arrive as
    // a text.
    if (Number(prizeType) === prizeTypes.LOTTERY) deviceEvents.emit(EVENT_NAME.LOTTERYDRAW_WIDGET, { defId })
    else identityStore.getPlusMemberType(true)
  }

  private readonly onWebviewMessage = (message: ContentWebMessage) => {
    // Statistics go out before the message is acted on, so a message that leaves the page is still
    // reported. Not every message yields a report, and a type without a case below has no further
    // effect.
    const report = articleReport(message, this.props.articleId, this.pageTimeStamp)
    if (report) reportEvent(report.key, report.action, report.value)
    switch (message.type) {
      case 'singleAction':
      case 'action':
        return this.widgetActionMapper.jump(linkOf(message))
      case 'scroll':
        // A missing or unreadable position counts as 0: '120' moves the bar to 120, undefined puts
        // it back to the top.
        return this.offset.setValue(Number(message.scrollTop) || 0)
      case 'goback':
        // The web page may ask to go back while another page lies over this one; popping then
        // would close the wrong page.
        return this.isOnTop && NavigationHelper.pop()
      case 'sendToRefreshTaskCount':
        return this.sendToRefreshCount()
      case 'richTextVideoPlay':
        return deviceEvents.emit(EventNames.VIDEO_PLAY, { videoId: message.videoId })
    }
  }

  /**
   * Two events go out for one press, the click and the sheet that pops up, and then the sheet
   * opens.
   */
  private readonly onProfitDialog = () => {
    this.report(categoryConf.CONTENT_GRAPHIC_SHARE)
    this.report(categoryConf.CONTENT_GRAPHIC_SHARE_POP, 'pop')
    this.share.current?.open()
  }

  private renderTitleBar() {
    const { article } = this.store
    // Before the article has loaded, or when loading failed, the bar has neither title nor share
    // button, so nothing can be shared without its texts.
    if (!article) return <PlainArticleBar />
    const bar = { title: article.title, onShare: this.onProfitDialog }
    return article.hasHeadImg ? <ImmersiveArticleBar {...bar} offset={this.offset} /> : <PlainArticleBar {...bar} />
  }

  private renderShare() {
    const { articleId } = this.props
    // The fallback lets this render before the article is there; the three texts are undefined
    // until then.
    const { shareTitle, shareDesc, shareImg } = this.store.article ?? {}
    const { sourceChannel } = appConf
    // The link is built without the task fields or the reader's details, so someone who opens it
    // doesn't take over this reader's task. Its channel is WeChat, whereas the scene of the shared
    // code carries the app's own.
    const link = ContentUrlUtil.handleWebViewUrl({ env: contentEnv(), articleId, sourceChannel: SourceChannel.WECHAT })
    return (
      <PosterShare
        ref={this.share}
        shareTimeLineType="html"
        getScene={(sharer) => ({ ...sharer, sourceChannel, actionID: ARTICLE_PAGE, articleId, source: FROM_SHARE })}
        getContent={() => ({ title: shareTitle, desc: shareDesc, hdImageUri: shareImg, link })}
        renderPoster={(poster) => <ContentSharePoster {...poster} desc={shareTitle} dataImg={shareImg} />}
        onPrepared={() => this.report(categoryConf.CONTENT_GRAPHIC_SHARE_SHARE_IMG)}
        onWayChosen={(way) => this.report(wayKeys[way])}
        onDismiss={() => this.report(categoryConf.CONTENT_GRAPHIC_SHARE_CLOSE, 'close')}
      />
    )
  }

  override renderPageContent() {
    // A failure replaces the web view altogether. Otherwise the web view is mounted from the start
    // and told to wait until the article has come, and the title bar and share stay in both cases.
    const { article, hasFailed } = this.store
    return (
      <View style={styles.page}>
        {this.renderTitleBar()}
        {hasFailed ? (
          <LoadFailure onRetry={this.fetchArticle} />
        ) : (
          <ContentWebView
            ref={this.webView}
            skeleton={pictures.articleSkeleton}
            isWaiting={!article}
            getAddress={this.getAddress}
            onMessage={this.onWebviewMessage}
          />
        )}
        {this.renderShare()}
      </View>
    )
  }
}

export default defineScene(ArticlePage)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } })
