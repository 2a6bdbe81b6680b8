/*
 * Opens what a video of the feed leads to: its configured target, a label's page, more content or
 * a product. Each way builds or reads an action and hands it to a mapper, and all but the label's
 * also report the press. How the feed was opened is kept from the start and decides where a label
 * leads.
 */
import { type Id, sameId } from '../../foundation/util/ids'
import type { RecommendRecord } from '../../layout/model/viewModels'
import { readJumpRecord } from '../../shell/action/jumpRecord'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import type { VideoItem } from './VideoItem'
import { ofVideo } from './videoReports'

const PRODUCT_PAGE = 102016
const SPECIAL_PAGE = 102008
const LABEL_PAGE = 120003
const MORE_CONTENT_LAYOUT = 9402
/** Label pages number the kinds their own way. */
const LABELLED_VIDEO = 1

/** The ways that lead out of the feed. */
export class VideoLinks {
  private readonly widgetActionMapper = new WidgetActionMapper()

  constructor(private readonly opening: { articleId?: Id; fromLabelPageId?: Id }) {}

  readonly jumpHandle = ({ id, jumpConfig }: VideoItem) => {
    reportClick(categoryConf.CONTENT_CLICK_CONFIG_BTN, { jump_instruction: jumpConfig, ...ofVideo(id) })
    const action = readJumpRecord(jumpConfig, { orItself: true })
    if (!action) return
    // A product page is also told which video led to it, and that id replaces a `contentId` from
    // the configuration. Other actions go on as they were read.
    this.widgetActionMapper.jump(sameId(action.actionID, PRODUCT_PAGE) ? { ...action, contentId: id } : action)
  }

  readonly clickTag = (labelId: number) => {
    const { articleId, fromLabelPageId } = this.opening
    // A viewer who came from this label's page goes back to it instead of opening it a second
    // time.
    if (sameId(labelId, fromLabelPageId)) NavigationHelper.pop()
    else RouterMapper.jump({ actionID: LABEL_PAGE, labelId, contentType: LABELLED_VIDEO, contentId: articleId })
  }

  goToSee(videoId?: Id) {
    RouterMapper.jump({ actionID: SPECIAL_PAGE, layoutId: MORE_CONTENT_LAYOUT })
    reportClick(categoryConf.CONTENT_CLICK_FOOTER_BAR_BTN, { content_id: videoId, from: 1 })
  }

  onProductItemPress(product: RecommendRecord | undefined, videoId?: Id) {
    // Without a sku there is no page to open, and nothing is reported either.
    if (!product?.skuId) return
    reportClick(categoryConf.CONTENT_CLICK_PROLIST_DIALOG_PRO, { sku_list: product, ...ofVideo(videoId) })
    RouterMapper.jump({ actionID: PRODUCT_PAGE, skuId: product.skuId, contentId: videoId })
  }
}
