/*
 * Sets out the prizes of the campaign on a shelf. Up to four stand still in a row, and a longer
 * list goes into a carousel that moves by itself. Both ways draw a prize with the same component,
 * so it looks alike in either.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { CardCarousel } from '../../kit/swipers/CardCarousel'
import { pictures } from '../../settings'
import { StyleSheet, Text, View } from '../../toolkit'
import type { LotteryPrize } from '../lottery/lotteryRecords'

/** In design units. */
const GIFT_WIDTH = 166
/**
 * The carousel gets this and the gift width as they are, while the styles convert them with getPt.
 */
const ROW_WIDTH = 690
/**
 * Follows from the widths: four gifts take 664 of the 690, five would need 830. Change it together
 * with them.
 */
const IN_A_ROW = 4

const Gift = ({ item }: { item: LotteryPrize }) => (
  <View style={styles.gift}>
    <BaseImage source={item.prizeImg} size={getPt(100)} />
    <Text numberOfLines={2} style={styles.name}>
      {item.prizeName}
    </Text>
  </View>
)

/** What can be won. More prizes than fit go round. */
export function GiftView({ prizes }: { prizes: LotteryPrize[] }) {
  // Scale and opacity of 1 keep the carousel's side cards as large and clear as the middle one. In
  // the row, the index makes the keys unique even if a prize id is listed twice. An empty list
  // leaves the bare shelf.
  return (
    <View style={styles.shelf}>
      <BaseImage source={pictures.eggPrizeShelf} resizeMode="stretch" style={styles.picture} />
      {prizes.length > IN_A_ROW ? (
        <CardCarousel
          carouselData={prizes}
          itemContent={({ item }) => <Gift item={item} />}
          itemWidth={GIFT_WIDTH}
          sliderWidth={ROW_WIDTH}
          autoplay
          autoplayInterval={1500}
          inactiveSlideScale={1}
          inactiveSlideOpacity={1}
          paginationType={null}
        />
      ) : (
        <View style={styles.row}>
          {prizes.map((prize, index) => (
            <Gift key={`${index}-${prize.prizeId}`} item={prize} />
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * Gives the picture the same size as the shelf, whose top padding moves the prizes down but not
 * the absolutely placed picture.
 */
const SHELF = { width: Theme.devices.width, height: getPt(320) }

const styles = StyleSheet.create({
  shelf: { ...SHELF, alignItems: 'center', paddingTop: getPt(92) },
  picture: { ...SHELF, position: 'absolute', top: 0 },
  row: { flexDirection: 'row', justifyContent: 'space-evenly', width: getPt(ROW_WIDTH) },
  gift: { alignItems: 'center', gap: getPt(10), width: getPt(GIFT_WIDTH), paddingHorizontal: getPt(6) },
  name: { fontSize: FontSizes.f22, lineHeight: getPt(28), textAlign: 'center', color: Colors.text.titleGray }
})
