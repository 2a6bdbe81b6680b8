/*
 * Shows a scrolling row of tags and tells its owner which one is chosen, on mounting, after a
 * press and when a reload changes the chosen tag. The index lives in the state, while the tags
 * come from the props or from another widget that pushed its own through resetData. Row and popup
 * feed the same press handler, which separates a new choice from a repeated press. A bar with
 * tagBarAbsolute announces nothing by itself on mounting or reload, and it alone offers the popup,
 * from six tags on.
 */
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import type { RendererProps, TagBarRef } from '../../layout/container/renderer'
import type { TagBarItem, TagBarView } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import {
  Image,
  ScrollView,
  type ScrollViewRef,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { TagBarPopup } from './TagBarPopup'

type Tags = Pick<TagBarView, 'itemList' | 'styleObj'>

export interface TagBarWidgetProps extends Partial<Omit<RendererProps<'TAG_BAR'>, 'ref'>> {
  style?: StyleProp<ViewStyle>
}

interface TagBarState {
  /**
   * May point past the end of a shortened list, so read it through the current getter, which then
   * answers 0.
   */
  current: number
  /** The tags of another widget, which the bar shows in place of its own. */
  shown?: Tags
  isPopupOpen: boolean
}

/** More tags than this are narrower, and some of them lie beyond the edge. */
const WIDE_TAGS = 4
const POPUP_FROM = 6

/**
 * Titles and colours may change without making it another tag. Two missing tags also count as the
 * same, which keeps an empty bar quiet.
 */
const isSameTag = (one?: TagBarItem, other?: TagBarItem) =>
  one?.key === other?.key && one?.extendsType === other?.extendsType && one?.linkLayoutId === other?.linkLayoutId

interface TagProps {
  tag: TagBarItem
  colors?: Partial<TagBarView['styleObj']>
  isChosen: boolean
  isNarrow: boolean
  onPress: () => void
}

/**
 * The pill is drawn even without a subtitle, as a thin line under the title. The block's colours
 * are optional, and the theme's stand in for the missing title and subtitle colours.
 */
function Tag({ tag, colors = {}, isChosen, isNarrow, onPress }: TagProps) {
  const { selectColor, color = Colors.text.titleGray, tabColor = Colors.background } = colors
  const titleColor = isChosen ? (selectColor ?? Colors.brand) : color
  const subTitleColor = isChosen
    ? (colors.selectSubTitleColor ?? Colors.white)
    : (colors.subTitleColor ?? Colors.text.tipsGray)
  return (
    <TouchableOpacity
      role="tab"
      aria-selected={isChosen}
      style={[styles.tag, isNarrow && styles.narrowTag]}
      onPress={onPress}
    >
      <Text
        numberOfLines={1}
        style={[styles.title, isNarrow && styles.narrowTitle, { color: titleColor }, isChosen && styles.chosen]}
      >
        {tag.title}
      </Text>
      <View style={[styles.pill, { backgroundColor: isChosen ? selectColor : tabColor }]}>
        {tag.subTitle ? (
          <Text numberOfLines={1} style={[styles.subTitle, { color: subTitleColor }]}>
            {tag.subTitle}
          </Text>
        ) : null}
      </View>
    </TouchableOpacity>
  )
}

/** A row of tags, one of them chosen. What the tag stands for is its owner's business. */
export class TagBarWidget extends Component<TagBarWidgetProps, TagBarState> implements TagBarRef {
  /**
   * defaultCurrent is read here once; a later change of that prop does not move the choice.
   */
  override state: TagBarState = { current: this.props.defaultCurrent ?? 0, isPopupOpen: false }

  private readonly row = createRef<ScrollViewRef>()

  override componentDidMount() {
    // The first tag is in view from the start, so only another one needs scrolling, and without
    // animation.
    if (this.current) this._animate(this.current, false)
    if (!this.props.tagBarAbsolute) this.triggle()
  }

  /** A reloaded page may have the chosen tag in another place, or another tag in its place. */
  override componentDidUpdate({ itemList: before = [] }: TagBarWidgetProps, { current: place }: TagBarState) {
    const { itemList = [], tagBarAbsolute } = this.props
    // The tag that was chosen before the update, with the same fall back to the first one that the
    // current getter uses.
    const chosen = before[place] ?? before[0]
    // An unchanged list means the update came from the state. This also ends the round after
    // triggerPress below, whose own update arrives with the same list.
    if (tagBarAbsolute || itemList === before || isSameTag(chosen, itemList[this.current])) return
    // If the chosen tag went from place 2 to place 4, triggerPress(4) follows it. If it is gone,
    // the index stays and the owner is told of the tag that now stands there, or of the first one
    // when the list became too short.
    const movedTo = itemList.findIndex((tag) => isSameTag(chosen, tag))
    if (movedTo < 0) this.triggle()
    else this.triggerPress(movedTo)
  }

  private get tags() {
    // Once resetData has been called, the pushed tags win over the bar's own from then on.
    return (this.state.shown ?? this.props).itemList ?? []
  }

  /** A reloaded page may have fewer tags. */
  private get current() {
    return this.tags[this.state.current] ? this.state.current : 0
  }

  /**
   * Choosing the current tag again does nothing. Scrolling and telling wait for the callback of
   * setState, because both need the new state: triggle reads the index from there.
   */
  triggerPress(index: number) {
    if (index === this.current) return
    this.setState({ current: index }, () => {
      this._animate(index)
      this.triggle()
    })
  }

  /**
   * Tells the owner of the current tag without changing anything; an empty bar stays silent.
   */
  triggle() {
    const tag = this.tags[this.current]
    if (tag) this.props.onItemPress?.(this.current, tag)
  }

  /**
   * The owner is not told of this change. The scroll waits for the new state, since it depends on
   * the new number of tags.
   */
  resetData({ itemList, styleObj }: Tags, current: number) {
    this.setState({ shown: { itemList, styleObj }, current }, () => this._animate(current, false))
  }

  private readonly press = (index: number) => {
    if (index === this.current) this.props.onPressAgain?.()
    else this.triggerPress(index)
  }

  /** Brings a tag to the middle of the row, or one of the last two to its end. */
  _animate(index: number, animated = true) {
    const { width } = Theme.devices
    const count = this.tags.length
    // The divisors have to match the tag widths in the styles. With a screen 750 wide and ten tags
    // a tag takes 150, so index 4 scrolls to 4.5 × 150 - 375 = 300.
    const tagWidth = width / (count > WIDE_TAGS ? 5 : 4)
    if (count - index < 3) this.row.current?.scrollToEnd({ animated })
    else this.row.current?.scrollTo({ x: (index + 0.5) * tagWidth - width / 2, animated })
  }

  override render() {
    const { style, tagBarAbsolute, layoutId } = this.props
    const { styleObj } = this.state.shown ?? this.props
    const { tags, current } = this
    // The popup's button covers the right end of the row, so the same condition also adds the
    // extra room there.
    const hasPopup = tagBarAbsolute && tags.length >= POPUP_FROM
    return (
      <View style={style}>
        <ScrollView ref={this.row} horizontal role="tablist" contentContainerStyle={hasPopup && styles.roomForMore}>
          {tags.map((tag, index) => (
            <Tag
              key={tag.key}
              tag={tag}
              colors={styleObj}
              isChosen={index === current}
              isNarrow={tags.length > WIDE_TAGS}
              onPress={() => this.press(index)}
            />
          ))}
        </ScrollView>
        {hasPopup && this.renderMore()}
        {this.state.isPopupOpen && (
          <TagBarPopup
            itemList={tags}
            current={current}
            layoutId={layoutId}
            onItemPress={this.press}
            onClose={() => this.setState({ isPopupOpen: false })}
          />
        )}
      </View>
    )
  }

  /**
   * The fade runs from left to right and ends in the button's own background colour, so no edge
   * shows between the two.
   */
  private renderMore() {
    return (
      <View style={styles.more}>
        <Gradient
          colors={[Colors.color_F6F7F8_0, Colors.color_F5F6F6]}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={styles.fade}
        />
        <TouchableOpacity
          accessibilityLabel="全部标签"
          style={styles.moreButton}
          onPress={() => this.setState({ isPopupOpen: true })}
        >
          <Image source={pictures.tagsMore} style={styles.moreIcon} />
        </TouchableOpacity>
      </View>
    )
  }
}

/**
 * The extra room of 76 units is wider than the button's 62, so the last tag, scrolled to the end,
 * stops 14 units before it and lies only under the fade.
 */
const styles = StyleSheet.create({
  roomForMore: { paddingRight: getPt(76) },
  tag: { alignItems: 'center', width: Theme.devices.width / 4, paddingVertical: getPt(16) },
  narrowTag: { width: Theme.devices.width / 5, paddingLeft: getPt(6) },
  title: { maxWidth: getPt(170), fontSize: FontSizes.f28, lineHeight: getPt(40) },
  narrowTitle: { maxWidth: getPt(140) },
  chosen: { fontWeight: 'bold' },
  pill: {
    minHeight: getPt(6),
    marginTop: getPt(6),
    paddingHorizontal: getPt(8),
    paddingVertical: getPt(2),
    borderRadius: getPt(15)
  },
  subTitle: { maxWidth: getPt(105), fontSize: FontSizes.f20, lineHeight: getPt(26) },
  more: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  fade: { width: getPt(32) },
  moreButton: { justifyContent: 'center', backgroundColor: Colors.color_F5F6F6 },
  moreIcon: { width: getPt(62), height: getPt(62) }
})
