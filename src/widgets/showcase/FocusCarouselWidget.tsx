/*
 * Shows a self-running carousel of products or pictures on a rounded ground, which is either a
 * header picture or a gradient. The ground comes first in the layout, and a negative margin then
 * pulls the carousel back up over it; the header is drawn last, on top. A press on a card goes to
 * the layout's item handler together with details of that card, and a press on the frame goes to
 * the header handler.
 */
import { focusTypeEnum } from '../../foundation/enums/WidgetEnums'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { CardCarousel } from '../../kit/swipers/CardCarousel'
import type { RendererProps } from '../../layout/container/renderer'
import type { CommodityItem, PictureCard } from '../../layout/model/viewModels'
import { StyleSheet, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { BlockHeader } from '../BlockHeader'
import { CommodityCard } from './CommodityCard'
import { PlusVipItem } from './PlusVipItem'
import { showcaseHeader } from './showcaseHeader'

type FocusCarouselWidgetProps = Partial<RendererProps<'FOCUS_CAROUSEL'>>
type Card = CommodityItem | PictureCard

/** In design units. */
const CARD = 280
const WIDTH = 710

/**
 * The shape of the data picks the card: an entry with an image field is a product, the rest are
 * pictures.
 */
function FocusCard({ card, widget }: { card: Card; widget: FocusCarouselWidgetProps }) {
  const { focusStyle = focusTypeEnum.COMMODITY_MODEL, content, onItemPress } = widget
  const { key, moduleName } = card
  // Without onItemPress this gives undefined instead of a function, so the card gets no handler at
  // all. What is told comes last in the spread and would win over a field of the same name.
  const pressTelling = (told: object) =>
    onItemPress && (() => onItemPress({ key, moduleName, CatogoryEntryName: 'HOMEPAGE_FOCUS_PIC', ...told }))

  if ('image' in card) {
    const sku_info = { sku_id: card.skuId, prod_name: card.name, priceUnitYuan: card.price }
    return <CommodityCard type="focus" product={card} side={CARD} onPress={pressTelling({ sku_info })} />
  }
  // Pictures need the style to be set explicitly: when focusStyle is left out it counts as the
  // product style, and a picture then draws nothing.
  if (focusStyle !== focusTypeEnum.NON_COMMERCIAL_MODE) return null
  return (
    <PlusVipItem
      data={card}
      borderRadius={0}
      cardType={1}
      wrapperStyle={styles.pictureCard}
      titleFontStyle={styles.pictureTitle}
      onPress={pressTelling({ config_info: JSON.stringify(content) })}
    />
  )
}

/** Products or pictures that take turns in the middle. */
export function FocusCarouselWidget(props: FocusCarouselWidgetProps) {
  const { itemList = [], headerImage, componentBgColor: colors = [], onHeaderItemPress } = props
  if (!itemList.length) return null
  const header = showcaseHeader(props)
  // The cards reach beyond the gradient, whose last colour goes on behind them.
  const ground = !headerImage && { backgroundColor: colors.at(-1) }
  return (
    <PressArea activeOpacity={1} style={[styles.frame, ground]} onPress={onHeaderItemPress}>
      {headerImage ? (
        <BaseImage source={headerImage} style={styles.picture} />
      ) : (
        <Gradient colors={colors} style={styles.gradient} />
      )}
      <View style={header ? styles.belowHeader : styles.alone}>
        <CardCarousel<Card>
          autoplay
          autoplayInterval={5000}
          itemWidth={CARD}
          sliderWidth={WIDTH}
          carouselData={itemList}
          itemContent={({ item }) => <FocusCard card={item} widget={props} />}
        />
      </View>
      {header && <BlockHeader {...header} style={styles.header} />}
    </PressArea>
  )
}

/**
 * Over the gradient of 396 units the cards start at the same height with or without a header: 396
 * - 396 + 88 = 88, and 396 - 332 + 24 = 88. A new gradient height has to go into both negative
 * margins.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: getPt(12) },
  picture: { width: getPt(WIDTH) },
  gradient: { height: getPt(396) },
  header: { position: 'absolute', top: 0, left: 0, right: 0, height: getPt(88) },
  belowHeader: { marginTop: getPt(-396), paddingTop: getPt(88) },
  alone: { marginTop: getPt(-332), paddingTop: getPt(24) },
  pictureCard: { alignItems: 'center' },
  pictureTitle: { fontSize: FontSizes.f30, fontWeight: '600', textAlign: 'center' }
})
