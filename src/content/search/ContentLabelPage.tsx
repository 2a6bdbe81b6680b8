/*
 * Shows the contents of one label, or recommended ones, below a bar that turns from transparent to
 * white as the list scrolls. The store loads the contents and finds the label's name among them,
 * and the page picks a layout from the store's `status`. Scrolling and reloading both go through
 * `moveTo`, which keeps the bar's colour, the background picture and the title in step with one
 * offset.
 */
import { observer } from 'mobx-react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { MenuNavigationBar } from '../../kit/bars/MenuNavigationBar'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadingFooter } from '../../kit/status/LoadingFooter'
import { pictures } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { Animated, Image, type ScrollEvent, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { ContentWidget } from '../../widgets/content/ContentWidget'
import { ContentLabelStore } from './ContentLabelStore'

interface ContentLabelPageProps {
  /** Without it the page shows the recommended contents. */
  labelId?: Id
  /** The content whose label was pressed: 1 a video, 2 an article. */
  contentId?: Id
  contentType?: number
}

const CONTENT_SEARCH = 120010
/**
 * Used in two roles: as the `type` of the click report and as the `source` handed to the search
 * page, where 2 stands for a label's page.
 */
const FROM_LABEL = 2
/**
 * Just short of the 175 at which the bar is fully white, so the title appears on a bar that is
 * already about 97% opaque (170 / 175).
 */
const TITLE_FROM = getPt(170)

@observer
class ContentLabelPage extends BasePage<ContentLabelPageProps, { showsTitle: boolean }> {
  override state = { showsTitle: false }
  private readonly store = new ContentLabelStore(this.props.labelId)
  /**
   * Built once, so the widget gets the same array on every render. Without a label it is undefined
   * and not an array that holds undefined.
   */
  private readonly labelIds = this.props.labelId ? [this.props.labelId] : undefined
  /**
   * Must stay above the two interpolations, because fields are initialised in written order and
   * both read it.
   */
  private readonly offset = new Animated.Value(0)
  /**
   * Half way, at 87.5, the white has an alpha of 0.5. Clamping holds the bar transparent at
   * negative offsets and white beyond 175.
   */
  private readonly barColor = this.offset.interpolate({
    inputRange: [0, getPt(175)],
    outputRange: ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)'],
    extrapolate: 'clamp'
  })
  /**
   * The picture is half faded at 60 and gone at 120, before the bar has become fully white.
   */
  private readonly groundOpacity = this.offset.interpolate({
    inputRange: [0, getPt(120)],
    outputRange: [1, 0],
    extrapolate: 'clamp'
  })

  override onLoad() {
    super.onLoad()
    this.store.fetchList()
  }

  override reportPageShow() {
    this.report(categoryConf.SHOW_CONTENT_TAG_LIST, 'show')
  }

  private report(key: string, action: string) {
    const { contentId, contentType, labelId } = this.props
    reportEvent(key, action, { content_id: contentId, type: contentType, tag_id: labelId })
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_CONTENT_TAG_LIST, 'hide')
  }

  private readonly leave = () =>
    NavigationHelper.pop(undefined, () => {
      // The hide event is sent before the React Native container is closed, since the page goes
      // away with it.
      this.reportPageHide()
      NativeInterface.closeRN()
    })

  private readonly search = () => {
    reportClick(categoryConf.CLICK_CONTENT_SEARCH_INPUT, { type: FROM_LABEL })
    RouterMapper.jump({ actionID: CONTENT_SEARCH, source: FROM_LABEL })
  }

  /**
   * The animated value moves with every scroll event without a render. The state is set only when
   * the offset crosses `TITLE_FROM`, so the long list is not rendered again for each step.
   */
  private moveTo(offset: number) {
    this.offset.setValue(offset)
    const showsTitle = offset >= TITLE_FROM
    if (showsTitle !== this.state.showsTitle) this.setState({ showsTitle })
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => this.moveTo(nativeEvent.contentOffset.y)
  private readonly onLoadMore = () => this.store.loadMore()

  /** The list comes back at its top. */
  private readonly reload = () => {
    // The offset belongs to the page and outlives the list. Without this reset the bar could stay
    // white, and the picture hidden, above a list that starts at its top again.
    this.moveTo(0)
    this.store.fetchList()
  }

  private renderStatus(status: 'httpError' | 'empty') {
    // Only the error layout gets an action for its button. Refreshing runs `reload` in both
    // layouts.
    const contentConf = { httpError: () => ({ onBtnPress: this.reload }) }
    return <InvalidLayout {...{ status, contentConf }} canRefresh onRefresh={this.reload} />
  }

  private renderList() {
    // The footer stays away until the first answer is in. After that it shows loading as long as
    // more can come, and the closing words once nothing can.
    const { dataList, labelTitle, firstLoadDone, canLoadMore } = this.store
    return (
      <ScrollView onScroll={this.onScroll} scrollEventThrottle={16} contentContainerStyle={styles.list}>
        {labelTitle ? (
          <View style={styles.header}>
            <Image source={pictures.contentTopic} style={styles.topic} />
            <Text numberOfLines={1} style={styles.title}>
              {labelTitle}
            </Text>
          </View>
        ) : null}
        <ContentWidget
          itemList={dataList}
          firstLoadDone={firstLoadDone}
          showTagList={false}
          listIndex={1}
          listKey={0}
          fromLabelPageId={this.props.labelId}
          labelIds={this.labelIds}
          onEndReached={this.onLoadMore}
        />
        {firstLoadDone && (canLoadMore ? <LoadingFooter /> : <LoadingFooter showLoading={false} desc="没有更多内容" />)}
      </ScrollView>
    )
  }

  override renderPageContent() {
    const { status, labelTitle } = this.store
    // An error replaces the whole page and takes a plain white bar, as there is no picture behind
    // it. The empty status below keeps the picture and the search button.
    if (status === 'error')
      return (
        <View style={styles.page}>
          <NavigationBar noLine onLeftPress={this.leave} style={styles.plainBar} />
          {this.renderStatus(statusType.HTTP_ERROR)}
        </View>
      )
    return (
      <View style={styles.page}>
        <Animated.Image source={pictures.labelGround} style={[styles.ground, { opacity: this.groundOpacity }]} />
        <MenuNavigationBar
          noLine
          title={this.state.showsTitle ? labelTitle : ''}
          onLeftPress={this.leave}
          buttonList={[{ key: 'search', desc: '搜索', icon: pictures.labelSearch, onPress: this.search }]}
          style={{ backgroundColor: this.barColor }}
        />
        {status === 'empty' ? this.renderStatus(statusType.EMPTY) : this.renderList()}
      </View>
    )
  }
}

export default defineScene(ContentLabelPage)

/**
 * The picture ends 106 below the navigation bar, but is at least 270 high: a bar of 180 gives 286,
 * and one of 150 gives 270, not 256.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  plainBar: { backgroundColor: Colors.white },
  ground: {
    position: 'absolute',
    width: getPt(750),
    height: Math.max(getPt(270), NavBarStyles.General.TotalNavHeight + getPt(106))
  },
  list: { paddingBottom: screen.bottomInset },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(12),
    height: getPt(96),
    paddingHorizontal: getPt(32)
  },
  topic: { width: getPt(40), height: getPt(40) },
  title: { flex: 1, fontSize: getPt(44), fontWeight: 'bold', color: Colors.text.titleGray }
})
