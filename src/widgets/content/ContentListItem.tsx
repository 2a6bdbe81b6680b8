/*
 * Draws one content entry as a wide row or a narrow card, with its cover, badges, title and
 * labels. `ContentListItem` settles the layout once and hands it to `Badges` and `Words` together
 * with the item, so the parts agree on it. A press on the entry gives `onItemPress` the content
 * along with the ids of its list, while a press on a label goes to `onItemJump`. The component
 * keeps no state and opens nothing itself.
 */
import { articleType } from '../../foundation/enums/ArticleTypeEnums'
import { contentListStyle } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { BrandFonts } from '../../kit/images/BrandFonts'
import type { ContentItem } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import type { ContentPress } from './contentActions'

/**
 * `labelIds` and `ids` aren't drawn. They travel unchanged into the press, where they describe the
 * list around the content.
 */
interface ContentListItemProps extends Pick<ContentPress, 'labelIds' | 'ids'> {
  item?: ContentItem | null
  showTagList?: boolean
  /** A value of contentListStyle. */
  wrapperStyle?: number
  onItemPress?: (press: ContentPress) => void
  /** A label was pressed. */
  onItemJump?: (labelId: number, type: number | undefined, key: ContentItem['key']) => void
}

/**
 * What the parts get once the item is known to exist, so they needn't check for null again.
 */
type PartProps = ContentListItemProps & { item: ContentItem; isRow: boolean }

/** Over the cover: how long a video is, and whether the content is new or much read. */
function Badges({ item: { type, videoTime, isNew, isTop10 }, isRow }: PartProps) {
  // The length needs both the video type and a non-empty `videoTime`. The two corner marks share
  // one place, so content that is both new and in the top ten shows 最新.
  return (
    <>
      {type === articleType.VIDEO && videoTime ? (
        <View style={styles.length}>
          <Image source={pictures.contentPlay} style={isRow ? styles.smallPlay : styles.play} />
          <Text style={[styles.lengthText, BrandFonts.TovraRegular]}>{videoTime}</Text>
        </View>
      ) : null}
      {isNew || isTop10 ? (
        <Image
          source={isNew ? pictures.contentNew : pictures.contentHot}
          accessibilityLabel={isNew ? '最新' : '热门'}
          style={[styles.corner, isRow && styles.smallCorner]}
        />
      ) : null}
    </>
  )
}

/**
 * Labels appear when `showTagList` is set and `tag` is a non-empty array. There is no default
 * here, so a caller that leaves the flag out gets no labels.
 */
function Words({ item: { key, type, title, tag }, isRow, showTagList, onItemJump }: PartProps) {
  // The manual icon needs a row as well as a manual; in a card, a manual's labels carry the topic
  // icon.
  const icon = isRow && type === articleType.INSTRUCTIONS ? pictures.contentManual : pictures.contentTopic
  return (
    <View style={isRow ? styles.rowWords : styles.cardWords}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {showTagList && Array.isArray(tag) && tag.length > 0 && (
        <View style={styles.labels}>
          {tag.map(({ id, name }) => (
            <PressArea key={id} style={styles.label} onPress={onItemJump && (() => onItemJump(id, type, key))}>
              <Image source={icon} style={styles.labelIcon} />
              <Text numberOfLines={1} style={styles.labelName}>
                {name}
              </Text>
            </PressArea>
          ))}
        </View>
      )}
    </View>
  )
}

/** An article, a video, a topic or a manual: as a row, or as a card in one of two columns. */
export function ContentListItem(props: ContentListItemProps) {
  const { item, labelIds, ids, wrapperStyle, onItemPress } = props
  // Lists may hold empty entries; they draw nothing.
  if (!item) return null
  const { key, type, tag, title, img } = item
  // Any value other than `LIST`, undefined included, gives the card.
  const isRow = wrapperStyle === contentListStyle.LIST
  // `item` comes after the spread so that its narrowed type replaces the nullable one from the
  // props.
  const part = { ...props, item, isRow }
  // The badges are placed absolutely over the view around the cover, so an entry without `img`
  // loses them too. In a row that view clips them to the rounded cover; in a card the card's own
  // `overflow` does it. Without `onItemPress` the area gets no handler at all, rather than one
  // that does nothing.
  return (
    <PressArea
      style={isRow ? styles.row : styles.card}
      onPress={onItemPress && (() => onItemPress({ key, type, tag, labelIds, ids, title }))}
    >
      {img ? (
        <View style={isRow && styles.rowCover}>
          <BaseImage needDefault source={img} resizeMode="cover" style={isRow ? styles.rowCover : styles.cardCover} />
          <Badges {...part} />
        </View>
      ) : null}
      <Words {...part} />
    </PressArea>
  )
}

/**
 * Shared by the box and the labels in it, so that exactly one line fits. If the two heights
 * differed, the second line would show or the first would be cut.
 */
const LABEL_HEIGHT = getPt(34)

/**
 * The sizes of a row depend on each other: its height of 232 less twice the padding of 20 leaves
 * the 192 of the cover. In a card the cover is as wide as the card, 350, and its height is capped
 * at 496.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: getPt(20), width: getPt(710), height: getPt(232), padding: getPt(20) },
  rowCover: { width: getPt(192), height: getPt(192), overflow: 'hidden', borderRadius: getPt(6) },
  rowWords: { flex: 1, justifyContent: 'space-between' },
  card: {
    width: getPt(350),
    marginBottom: getPt(10),
    overflow: 'hidden',
    borderRadius: getPt(12),
    backgroundColor: Colors.white
  },
  cardCover: { width: getPt(350), maxHeight: getPt(496) },
  cardWords: { rowGap: getPt(12), padding: getPt(20), paddingBottom: getPt(24) },
  title: { fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.titleGray },
  length: {
    position: 'absolute',
    top: getPt(10),
    left: getPt(10),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: getPt(4),
    paddingRight: getPt(12),
    borderRadius: getPt(18),
    backgroundColor: Colors.transparent40
  },
  lengthText: { fontSize: FontSizes.f20, color: Colors.white },
  play: { width: getPt(36), height: getPt(36) },
  smallPlay: { width: getPt(28), height: getPt(28) },
  corner: { position: 'absolute', top: 0, right: 0, width: getPt(110), height: getPt(50) },
  smallCorner: { width: getPt(76), height: getPt(34) },
  // A label without room falls into a second line, which is cut off.
  labels: { flexDirection: 'row', flexWrap: 'wrap', columnGap: getPt(16), height: LABEL_HEIGHT, overflow: 'hidden' },
  label: { flexDirection: 'row', alignItems: 'center', columnGap: getPt(6), maxWidth: '100%', height: LABEL_HEIGHT },
  labelIcon: { width: getPt(26), height: getPt(26) },
  labelName: { flexShrink: 1, fontSize: FontSizes.f22, color: Colors.brand }
})
