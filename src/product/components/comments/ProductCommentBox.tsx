/*
 * Joins the store to the views and decides which of them is shown. After mounting, the first load
 * waits for interactions to finish. Without `evaluateds` it requests the figures, from which the
 * card is drawn; with them it fills the tabs at once and loads the list of all ratings. A press on
 * the card passes the loaded figures on to the list page.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { CommentListHandler, rating } from '../../../orders/evaluations/CommentListHandler'
import type { EvaluateStatistics } from '../../../orders/evaluations/records'
import { PageLifeComponent } from '../../../shell/page/PageLifeComponent'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { runAfterInteractions } from '../../../toolkit/interactions'
import { type ProductIds, reportedIds } from '../productIds'
import { CommentList } from './CommentList'
import { CommentListsStore } from './CommentListsStore'
import { CommentSummaryCard } from './CommentSummaryCard'

export interface ProductCommentBoxProps extends ProductIds {
  /** Set on product pages, which get the summary. */
  number?: number
  /** The figures that the summary had loaded. With them the box is the whole list. */
  evaluateds?: EvaluateStatistics
  onLoading?: (isLoading: boolean) => void
  /**
   * Not called for a rate of 0 or a missing one.
   */
  setFavourRate?: (rate: number) => void
}

/** What buyers said of a product: a card on its page, or the list that the card opens. */
@observer
export class ProductCommentBox extends PageLifeComponent<ProductCommentBoxProps> {
  private readonly handler = new CommentListHandler()
  /**
   * Must stand after `handler`, since fields are set in order and the store takes the handler when
   * it is built.
   */
  private readonly store = new CommentListsStore(this.handler)
  private stops: (() => void)[] = []

  override componentDidMount() {
    super.componentDidMount()
    const { store } = this
    // The reactions come before the load is scheduled, because a `reaction` reports changes and
    // not the value it starts with. The last entry cancels a load that has not begun when the box
    // goes away.
    this.stops = [
      reaction(
        () => store.evaluateds,
        (figures) => figures?.favourRate && this.props.setFavourRate?.(figures.favourRate)
      ),
      reaction(
        () => store.isLoading,
        (isLoading) => isLoading !== undefined && this.props.onLoading?.(isLoading)
      ),
      runAfterInteractions(this.initCommentData).cancel
    ]
  }

  override componentWillUnmount() {
    super.componentWillUnmount()
    for (const stop of this.stops) stop()
  }

  override pageOnLaterShow() {
    this.store.askAgain()
  }

  /**
   * An arrow function, as it is passed on as a bare callback. It also serves as the retry, which
   * therefore returns to the tab of all ratings when figures were handed in.
   */
  private readonly initCommentData = () => {
    const { spuId, evaluateds } = this.props
    if (evaluateds) {
      this.store.initStatistics(evaluateds)
      this.chooseTab(rating.ALL)
    } else if (spuId) this.store.getProdEvaluateStatistics(spuId)
  }

  private readonly chooseTab = (status: number) => {
    this.store.updateTabList(status)
    this.store.getProdEvaluateList2C(this.props.spuId ?? '', status)
  }

  private readonly openList = () => {
    reportClick(categoryConf.DETAIL_EVALUATE, reportedIds(this.props))
    NavigationHelper.open('CommentListsPage', { spuId: this.props.spuId, evaluateds: this.store.evaluateds })
  }

  override render() {
    const { store, handler } = this
    const { evaluateds } = store
    // Figures that were handed in leave `isLoadingProd` undefined, so the strict test keeps the
    // card for those the store has requested itself.
    if (store.isLoadingProd === false && evaluateds && this.props.number) {
      const comments = handler.getCommentItem(evaluateds.prodEvaluates?.slice(0, 2))
      return <CommentSummaryCard evaluateds={evaluateds} comments={comments} onPress={this.openList} />
    }
    return <CommentList store={store} handler={handler} onTabPress={this.chooseTab} onRetry={this.initCommentData} />
  }
}
