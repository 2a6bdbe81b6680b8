/*
 * Shows recommended campaigns as cards in a row that scrolls by itself, and opens a campaign's
 * product when its card is pressed. The card measures serve both the styles and the scroll step,
 * which have to agree.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { twoDecimals } from '../../../foundation/util/money'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { BaseImage } from '../../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { openGroupProduct } from '../groupLinks'
import type { RecommendedCampaign } from '../groupRecords'
import { INSET, looks } from '../parts/looks'
import { AutoScrollRow } from './AutoScrollRow'

/**
 * In design units. Card and gap make a step of 280 + 20 = 300, so index 2 scrolls by 600 and every
 * card stops at the same inset as the first. Changing a width in the styles alone would make the
 * stops drift.
 */
const CARD_WIDTH = 280
const CARD_GAP = 20

/**
 * `mainImg` may be null or empty; the image then gets an undefined source, and the picture box
 * keeps its place.
 */
function renderCard({ campaignId, name, mainImg, currentPrice, originalPrice }: RecommendedCampaign) {
  return (
    <TouchableOpacity key={campaignId} style={styles.card} onPress={() => openGroupProduct(campaignId)}>
      <View style={styles.picture}>
        <BaseImage source={mainImg?.[0]} size={getPt(CARD_WIDTH)} />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <View style={styles.prices}>
        <Price value={twoDecimals(currentPrice)} size={28} signSize={22} decimalSize={22} />
        <Text style={styles.original}>{readable` 原价：${twoDecimals(originalPrice)}`}</Text>
      </View>
    </TouchableOpacity>
  )
}

export function Recommendations({ list }: { list: RecommendedCampaign[] }) {
  // Drops the heading along with the row, and no scroll timer is started.
  if (list.length === 0) return null
  return (
    <View style={looks.block}>
      <View style={looks.line}>
        <Text style={[looks.label, styles.heading]}>你可能会喜欢</Text>
      </View>
      <AutoScrollRow
        list={list}
        itemWidth={CARD_WIDTH + CARD_GAP}
        renderRow={renderCard}
        contentContainerStyle={styles.row}
      />
    </View>
  )
}

/**
 * The fixed height of `picture` holds the space before the image is there, and `overflow` clips
 * the image to the rounded corners.
 */
const styles = StyleSheet.create({
  heading: { fontWeight: '500' },
  row: { gap: getPt(CARD_GAP), paddingHorizontal: INSET, paddingBottom: INSET },
  card: { gap: getPt(8), width: getPt(CARD_WIDTH) },
  picture: {
    height: getPt(CARD_WIDTH),
    borderRadius: getPt(12),
    overflow: 'hidden',
    backgroundColor: Colors.background
  },
  name: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  original: { fontSize: FontSizes.f20, color: Colors.text.tipsGray }
})
