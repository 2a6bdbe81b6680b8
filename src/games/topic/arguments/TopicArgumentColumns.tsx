/*
 * Draws the two sides of a topic battle as two lists next to each other, one for the pros and one
 * for the cons, fed by two adapters of the store. The user's own argument is lifted out of its
 * list and stands as the head of the column on the user's side. Cards send presses on a picture
 * back here, where one shared viewer shows the pictures in full, and presses on the like button go
 * to the store. Failure, loading, the end of the lists and an empty battle are told above and
 * below the columns from the store's flags.
 */
import { Observer, observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { sideEnum, topicCampaignStatus } from '../../../foundation/enums/TopicBattleEnums'
import { getPt } from '../../../foundation/theme/Theme'
import { sameId } from '../../../foundation/util/ids'
import { ImageViewerModal, type ViewedImage } from '../../../kit/images/ImageViewerModal'
import { DataErrorLayouts } from '../../../kit/status/DataErrorLayouts'
import { LoadingFooter } from '../../../kit/status/LoadingFooter'
import { pictures } from '../../../settings'
import { StyleSheet, View } from '../../../toolkit'
import { List, type ListRow } from '../../../toolkit/List'
import { screen } from '../../../toolkit/screen'
import type { TopicBattleStore } from '../TopicBattleStore'
import type { TopicArgument } from './argumentViews'
import { AddBox, NoArguments, SilentSide } from './placeholders'
import { TopicArgumentItem } from './TopicArgumentItem'

interface TopicArgumentColumnsProps {
  topicBattleStore: TopicBattleStore
  onAddComment: () => void
}

/**
 * Shown by the viewer in place of a picture that fails to load.
 */
const missingPicture = { url: pictures.topicMissingPicture, width: getPt(750), height: getPt(750) }
/**
 * The index keeps keys apart when an id turns up twice in a list: id 7 at rows 0 and 3 gives "7_0"
 * and "7_3".
 */
const keyOf = ({ id }: TopicArgument, index: number) => `${id}_${index}`

/** The red and the blue arguments side by side. They scroll with the page. */
@observer
export class TopicArgumentColumns extends Component<
  TopicArgumentColumnsProps,
  { images: ViewedImage[]; index: number }
> {
  /**
   * Spread as it is into the viewer, so the field names have to match the viewer's props.
   */
  override state = { images: [] as ViewedImage[], index: 0 }

  private readonly viewer = createRef<ImageViewerModal>()

  /**
   * The viewer is opened in the callback of setState, once the new pictures and index have been
   * rendered. Opened sooner, it would still hold the pictures of the previous press.
   */
  private readonly showImageViewerDialog = (addresses: string[], index: number) =>
    this.setState({ images: addresses.map((url) => ({ url })), index }, () => this.viewer.current?.show())

  /** Each card follows its own likes, so that a press draws no other. */
  private renderCard(argument: TopicArgument) {
    // The like state is spread last, so it overrides the isGood and goodNum the argument was
    // loaded with. Where the manager has no entry, the loaded values stay. It is looked up by
    // string, hence the conversion of the id. The lookup has to remain inside the Observer's
    // function, or the whole component would follow it.
    const store = this.props.topicBattleStore
    return (
      <Observer>
        {() => (
          <TopicArgumentItem
            articleId={store.articleId}
            itemData={{ ...argument, ...store.commentLikeManager.get(String(argument.id)) }}
            showImageViewerDialog={this.showImageViewerDialog}
            onLikePress={(id, before) => store.toggleLike(id, before)}
          />
        )}
      </Observer>
    )
  }

  /**
   * A field and not an inline function, so the list gets the same function on each render.
   */
  private readonly renderItem = ({ item }: ListRow<TopicArgument>) => this.renderCard(item)

  /**
   * Picks what stands on top of a column, first match wins: the user's own argument, then the
   * invitation to write one, both on the user's side only, then the note that the side is silent.
   * A column with arguments of others alone gets no head.
   */
  private renderHead(side: number, isSilent: boolean) {
    const { playerInfo, ownComment, showAddItem } = this.props.topicBattleStore
    if (side === playerInfo.side && ownComment?.id) return this.renderCard(ownComment)
    if (side === playerInfo.side && showAddItem) return <AddBox side={side} onPress={this.props.onAddComment} />
    return isSilent ? <SilentSide side={side} /> : null
  }

  /**
   * The own argument is filtered out because the head already draws it; without the filter it
   * would appear twice. The side counts as silent only when loading is exactly false, there is no
   * error and the unfiltered list is empty, so the note doesn't show before an answer is in.
   */
  private renderColumn(side: number) {
    const { prosCommentListAdapter, consCommentListAdapter, ownComment } = this.props.topicBattleStore
    const { dataList, isLoading, errorMsg } = side === sideEnum.PROS ? prosCommentListAdapter : consCommentListAdapter
    return (
      <List
        testID={`topic_comment_list_${side}`}
        followPage
        windowSize={21}
        data={dataList.filter(({ id }) => !sameId(id, ownComment?.id))}
        renderItem={this.renderItem}
        keyExtractor={keyOf}
        ListHeaderComponent={this.renderHead(side, isLoading === false && !errorMsg && dataList.length === 0)}
        style={styles.column}
      />
    )
  }

  /**
   * The order of the checks matters. More to load shows the spinner even beside content; a first
   * load shows it too. A reload over existing content shows nothing, nor does a failure, which has
   * its own box on top. Only then is the list known to be at its end, or empty.
   */
  private renderFoot(hasContent: boolean) {
    const { commentListCanLoadMore, isCommentListLoading, hasCommentListFailed, topicContentStatus } =
      this.props.topicBattleStore
    if (commentListCanLoadMore || (isCommentListLoading && !hasContent)) return <LoadingFooter />
    if (isCommentListLoading || hasCommentListFailed) return null
    if (hasContent) return <LoadingFooter showLoading={false} desc="我是个有底线的杠精" />
    return <NoArguments isComing={topicContentStatus === topicCampaignStatus.NOT_START} />
  }

  override render() {
    const store = this.props.topicBattleStore
    const { prosCommentList, consCommentList, ownComment, showAddItem } = store
    // The invitation alone is content too: with 0 + 0 arguments, no own one and showAddItem true,
    // both columns are drawn, one headed by the box to add an argument.
    const hasContent = prosCommentList.length + consCommentList.length > 0 || ownComment !== null || showAddItem
    return (
      <View style={styles.all}>
        {store.hasCommentListFailed && (
          <View style={styles.failure}>
            <DataErrorLayouts refreshData={store.fetchCommentList} />
          </View>
        )}
        {hasContent && (
          <View style={styles.columns}>
            {this.renderColumn(sideEnum.PROS)}
            {this.renderColumn(sideEnum.CONS)}
          </View>
        )}
        {this.renderFoot(hasContent)}
        <ImageViewerModal
          ref={this.viewer}
          {...this.state}
          failImageSource={missingPicture}
          onPress={() => this.viewer.current?.hide()}
        />
      </View>
    )
  }
}

/**
 * On a width of 750 the padding leaves 750 - 2 × 32 = 686, and two columns of 334 take 668. The
 * remaining 18 is the gap between them, equal to the margin below each card.
 */
const styles = StyleSheet.create({
  all: { paddingHorizontal: getPt(32), paddingBottom: screen.bottomInset },
  failure: { marginBottom: getPt(18), borderRadius: getPt(16), overflow: 'hidden' },
  columns: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  column: { width: getPt(334) }
})
