/*
 * Turns a message from an article's web page into a statistic with a key, an action and a value.
 * Messages whose values must be worked out are handled one by one in a switch; the others are
 * looked up in a table by their type. Nothing is sent from here: the caller gets the report, or
 * undefined when there is none.
 */
import type { Id } from '../../foundation/util/ids'
import { categoryConf } from '../../shell/statistics/categoryConf'
import type { ContentWebMessage } from '../web/ContentWebView'
import { linkOf, type MessageReport, type MessageReports, reportOfMessage } from '../web/messageReports'

const ofArticle = { type: 1 }

/**
 * Keyed by message type. A row holds the statistic's key and action, then optionally a list of
 * field names and an object of fixed values.
 */
const reports: MessageReports = {
  // The labels count the other way round: there 1 is a video.
  clicktag: [categoryConf.CLICK_VIDEO_ARTICLE_CONTENT_TAG, 'click', ['tag_id'], { type: 2 }],
  clickJumpConfigBtn: [categoryConf.CONTENT_CLICK_CONFIG_BTN, 'click', ['jump_instruction'], ofArticle],
  clickShoppingCarBtn: [categoryConf.CONTENT_CLICK_CAR_BTN, 'click', ['skuids'], ofArticle],
  popProListDialog: [categoryConf.CONTENT_POP_PROLIST_DIALOG, 'pop', [], ofArticle],
  closeProListDialog: [categoryConf.CONTENT_CLOSE_PROLIST_DIALOG, 'close', ['location'], ofArticle],
  clickProListDialogPro: [categoryConf.CONTENT_CLICK_PROLIST_DIALOG_PRO, 'click', ['sku_list'], ofArticle],
  popTaskBrowseTimer: [categoryConf.POP_BROWSE_TIMER, 'pop'],
  clickTaskBrowseTimer: [categoryConf.CLICK_TASK_BROWSE_TIMER, 'click', ['jump_instruction']],
  clickGotoSee: [categoryConf.CONTENT_CLICK_FOOTER_BAR_BTN, 'click', [], { from: 2 }],
  goCart: [categoryConf.CLICK_CONTENT_PROLIST_DIALOG_CART, 'click', [], ofArticle],
  clickAddCart: [categoryConf.CLICK_CONTENT_PROLIST_DIALOG_ADDCART, 'click', ['sku_list'], ofArticle]
}

/** The statistic for what a reader did inside an article. `sessionId` tells one reading from the next. */
export function articleReport(
  message: ContentWebMessage,
  articleId: Id | undefined,
  sessionId: number
): MessageReport | undefined {
  // The article's id is put in first and the event's own fields are spread after it, so a field
  // named article_id in value would replace it.
  const report = (key: string, action: string, value?: object) => ({
    key,
    action,
    value: { article_id: articleId, ...value }
  })
  switch (message.type) {
    case 'action':
      // A message that yields no link is still reported, with an empty string as its link.
      return report(categoryConf.CONTENT_GRAPHIC_LINK, 'click', {
        link: linkOf(message)?.link ?? '',
        link_type: message.linkType
      })
    case 'scrollEnd':
      return report(categoryConf.CONTENT_GRAPHIC_SCROLL, 'scroll', {
        percentage: message.percentage,
        session_id: sessionId
      })
    case 'collect':
      // The two directions share one key: a truthy collect is sent as type 1, anything else, a
      // missing flag included, as type 2.
      return report(categoryConf.CONTENT_GRAPHIC_COLLECT, 'click', { type: message.collect ? 1 : 2 })
    case 'showCollect':
      return report(categoryConf.CONTENT_GRAPHIC_SHOW_COLLECT, 'expose')
    default:
      return reportOfMessage(reports, message, articleId)
  }
}
