/*
 * Draws goods as a row of pictures that scrolls sideways, with the total number of pieces beside
 * it. `PurchaseListThumbnails` brings purchase lines with differing field names into the one shape
 * that `GoodsThumbnails` takes. That in turn adds up the counts and gives each item to
 * `Thumbnail`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { BaseImage } from '../../kit/images/BaseImage'
import { ScrollView, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../toolkit'

export interface ThumbnailItem {
  image?: string | null
  count?: number | null
}

interface GoodsThumbnailsProps {
  items?: ThumbnailItem[]
  /**
   * Without this handler the pictures are plain views and cannot be pressed.
   */
  onItemPress?: (index: number, item: ThumbnailItem) => void
  /** The row has no spacing of its own. */
  style?: StyleProp<ViewStyle>
}

/** Several goods in one row that scrolls sideways, and how many pieces they are. */
export function GoodsThumbnails({ items = [{ image: '', count: 0 }], onItemPress, style }: GoodsThumbnailsProps) {
  // A count that is missing, null or not a number adds 0 and does not spoil the sum: 2, null and 3
  // make 5.
  const total = items.reduce((sum, { count }) => sum + (Number(count) || 0), 0)
  return (
    <View style={[styles.row, style]}>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {items.map((item, index) =>
          onItemPress ? (
            <TouchableOpacity
              key={index}
              accessibilityLabel={`第${index + 1}件商品`}
              onPress={() => onItemPress(index, item)}
            >
              <Thumbnail {...item} />
            </TouchableOpacity>
          ) : (
            <Thumbnail key={index} {...item} />
          )
        )}
      </ScrollView>
      <Text style={styles.total}>{readable`共${total}件`}</Text>
    </View>
  )
}

/**
 * The band with the count appears from two pieces on; a single piece or a missing count shows the
 * bare picture.
 */
function Thumbnail({ image, count }: ThumbnailItem) {
  return (
    <View style={styles.thumbnail}>
      <BaseImage source={image ?? ''} size={getPt(140)} needDefault />
      {Number(count) > 1 && <Text style={styles.band}>{readable`${count}件`}</Text>}
    </View>
  )
}

interface PurchaseListThumbnailsProps extends Pick<GoodsThumbnailsProps, 'style'> {
  purchaseList: readonly {
    mainImg?: string | null
    img?: string | null
    count?: number | null
    quantity?: number | null
  }[]
}

export function PurchaseListThumbnails({ purchaseList, style }: PurchaseListThumbnailsProps) {
  // An empty `mainImg` gives way to `img`, and a `count` of 0 to `quantity`: count 0 with quantity
  // 3 shows 3.
  const items = purchaseList.map(({ mainImg, img, count, quantity }) => ({
    image: mainImg || img,
    count: count || quantity
  }))
  return <GoodsThumbnails items={items} style={style} />
}

/**
 * `total` may not shrink, so a long strip cannot squeeze the label. `band` lies over the lower
 * edge of the picture, and the hidden overflow of `thumbnail` cuts it to the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(24), backgroundColor: Colors.white },
  strip: { gap: getPt(10) },
  thumbnail: { borderRadius: getPt(8), overflow: 'hidden' },
  band: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    fontSize: FontSizes.f20,
    lineHeight: getPt(32),
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.transparent60
  },
  total: { flexShrink: 0, fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
