/*
 * Lays out a scheme by space, with a banner that folds up to the height of the title bar as the
 * content scrolls. The scroll offset drives everything: `onScroll` feeds it to `contentScrollY`,
 * from which the banner's height follows, and passes it on to the parent. The measured height of
 * the scroll view goes into the state and sets the least height of the sheet, which `chooseSpace`
 * counts on. Presses go to `actions`, and the observer redraws when the store changes.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import addIcon from '../../sources/icons/add-circle.svg'
import {
  Animated,
  Image,
  type LayoutChangeEvent,
  type ScrollEvent,
  ScrollView,
  type ScrollViewRef,
  StyleSheet,
  Text,
  TouchableOpacity,
  View
} from '../../toolkit'
import { staysAtTop } from '../../toolkit/ScrollView'
import type { SchemeBanner } from '../store/setDetails'
import { CategoriesEnd } from './CategoriesEnd'
import type { SchemeLayoutProps } from './CategoryLayout'
import { SchemeCategoryBlock } from './rows/SchemeCategoryBlock'
import { SchemeSpaceList } from './rows/SchemeSpaceList'
import { SchemeBanners } from './SchemeBanners'

const { TotalNavHeight } = NavBarStyles.General
/**
 * The pictures are taller than the part of the banner that shows: of 500 units 468 are visible,
 * and the other 32 lie behind the round corners of the sheet.
 */
const PICTURE_HEIGHT = getPt(500)
const BANNER_HEIGHT = getPt(468)
/** The offset at which the spaces have reached the title bar. */
const CEILING = BANNER_HEIGHT - TotalNavHeight
/**
 * The title bar hides the top of the pictures and the fold cuts off their bottom, so the dots and
 * the discount button have to keep out of both strips.
 */
const covered = { top: TotalNavHeight, bottom: PICTURE_HEIGHT - BANNER_HEIGHT }

/** The banner's picture once more, behind everything: it shows in the round corners of the content. */
const BannerHolder = ({ img }: { img?: string }) =>
  img ? <BaseImage source={img} resizeMode="stretch" style={styles.holder} /> : null

interface SpaceLayoutState {
  /**
   * Undefined until the banner first reports a change; `render` then falls back on the first
   * picture.
   */
  bannerKey?: string
  /** That of the scroll view. Even an empty space fills it, so that choosing one doesn't pull the banner back down. */
  height?: number
}

/** A scheme room by room: the spaces at the left, the categories of the chosen one beside them. */
@observer
export class SpaceLayout extends Component<SchemeLayoutProps, SpaceLayoutState> {
  override state: SpaceLayoutState = {}
  private readonly scroller = createRef<ScrollViewRef>()
  private readonly contentScrollY = new Animated.Value(0)
  /**
   * The banner shrinks by as much as the content rises, so their edges stay together. With a
   * banner of 468 and a title bar of 88, `CEILING` is 380: at offset 100 the height is 368, and
   * from 380 on the clamp holds it at 88.
   */
  private readonly bannerHeight = this.contentScrollY.interpolate({
    inputRange: [0, CEILING],
    outputRange: [BANNER_HEIGHT, TotalNavHeight],
    extrapolate: 'clamp'
  })

  goToTop() {
    this.scroller.current?.scrollTo({ y: 0 })
  }

  /**
   * Waits for the next frame, so that a change rendered just before the call can be counted in the
   * end of the content.
   */
  goToEnd() {
    requestAnimationFrame(() => this.scroller.current?.scrollToEnd())
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    this.contentScrollY.setValue(nativeEvent.contentOffset.y)
    this.props.onScroll(nativeEvent.contentOffset.y)
  }

  /**
   * Once the banner is folded, a new space starts at its own top with the banner still folded. The
   * jump isn't animated and comes before the switch, so the old offset isn't carried into the new
   * space. Below `CEILING` the offset is left alone.
   */
  private readonly chooseSpace = (spaceId: number) => {
    if (this.contentScrollY.read() >= CEILING) this.scroller.current?.scrollTo({ y: CEILING, animated: false })
    this.props.actions.onSpaceIdSelectChange(spaceId)
  }

  /**
   * The wrapper drops the press event and looks up the action at the time of the press.
   */
  private readonly addCategory = () => this.props.actions.addCategory()
  private readonly followBanner = ({ key }: SchemeBanner) => this.setState({ bannerKey: key })
  /**
   * The sheet begins `CEILING` down and is at least as high as the scroll view, so the largest
   * offset is never less than `CEILING`, even for a space without categories.
   */
  private readonly measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ height: nativeEvent.layout.height })

  /**
   * The key is the id of the space, so choosing another one mounts its blocks afresh and no local
   * state of the old ones remains.
   */
  private renderSpace() {
    const { store, actions } = this.props
    const { selectedSpace, categoryList } = store
    return (
      <View key={selectedSpace?.spaceId} style={styles.space}>
        <View style={[styles.head, staysAtTop]}>
          <Text numberOfLines={1} style={styles.name}>
            {selectedSpace?.spaceName}
          </Text>
          <TouchableOpacity hitSlop={getPt(20)} style={styles.add} onPress={this.addCategory}>
            <Image source={addIcon} style={styles.addIcon} />
            <Text style={styles.addText}>添加其他商品</Text>
          </TouchableOpacity>
        </View>
        {categoryList.map((category) => (
          <SchemeCategoryBlock key={category.categoryId} category={category} bySpace actions={actions} />
        ))}
        <CategoriesEnd isEmpty={categoryList.length === 0} onAdd={this.addCategory} />
      </View>
    )
  }

  /**
   * The order of the children is the order of the layers: the holder lies behind, the scrolling
   * content over it, and the folding banner on top. A `bannerKey` that is no longer in the list
   * also falls back on the first picture.
   */
  override render() {
    const { store, actions } = this.props
    const { swiperList, discountBtnImg } = store.set
    const { bannerKey, height } = this.state
    return (
      <View style={styles.layout}>
        <BannerHolder img={(swiperList.find(({ key }) => key === bannerKey) ?? swiperList[0])?.img} />
        <ScrollView
          ref={this.scroller}
          bounces={false}
          style={styles.scroller}
          onScroll={this.onScroll}
          onLayout={this.measure}
        >
          <View style={[styles.sheet, { minHeight: height }]}>
            <SchemeSpaceList
              spaceCategoryData={store.lists.spaceCategoryData}
              selectSpaceId={store.selectSpaceId}
              maxHeight={height}
              onSpaceIdSelectChange={this.chooseSpace}
            />
            {this.renderSpace()}
          </View>
        </ScrollView>
        <Animated.View style={[styles.banner, { height: this.bannerHeight }]}>
          <SchemeBanners
            {...{ swiperList, discountBtnImg, covered, actions }}
            height={PICTURE_HEIGHT}
            onBannerChange={this.followBanner}
          />
        </Animated.View>
      </View>
    )
  }
}

/**
 * Used twice: the sheet's corners move with the content, while those of the scroll view stay below
 * the title bar and round off whatever scrolls past there.
 */
const roundTop = { borderTopLeftRadius: getPt(24), borderTopRightRadius: getPt(24) }

/**
 * The scroll view starts below the title bar and the sheet another `CEILING` down, which adds up
 * to `BANNER_HEIGHT`, the lower edge of the open banner. Changing one of the margins alone opens a
 * gap or an overlap. The head needs its own background and `zIndex`, because the categories slide
 * beneath it while it sticks.
 */
const styles = StyleSheet.create({
  layout: { flex: 1 },
  holder: { position: 'absolute', top: 0, left: 0, width: Theme.devices.width, height: PICTURE_HEIGHT },
  banner: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  scroller: { marginTop: TotalNavHeight, ...roundTop },
  // What sticks inside a hidden overflow would stick to that, not to the scroll view.
  sheet: {
    flexDirection: 'row',
    marginTop: CEILING,
    ...roundTop,
    ...({ overflow: 'clip' } as object),
    backgroundColor: Colors.background
  },
  space: { flex: 1 },
  head: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(24),
    height: getPt(90),
    paddingHorizontal: getPt(36),
    backgroundColor: Colors.background
  },
  name: { flex: 1, fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray },
  add: { flexDirection: 'row', alignItems: 'center', gap: getPt(6) },
  addIcon: { width: getPt(32), height: getPt(32), tintColor: Colors.brand },
  addText: { fontSize: FontSizes.f24, color: Colors.brand }
})
