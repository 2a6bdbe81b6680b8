/*
 * Draws a member block in one of three modes, chosen by cardType: products or pictures handed in
 * by the layout, or content that the block fetches by its labels into a store of its own. The
 * cards stand in a horizontal list over a picture or gradient, below an optional header. Products
 * leave the whole press to the layout's handler, whereas pictures and contents open their link
 * here and then tell the handler what was pressed. A change of the store's content draws the block
 * again.
 */
import { observer } from 'mobx-react'
import { useState } from 'react'
import { articleType } from '../../foundation/enums/ArticleTypeEnums'
import { PlusVipTypeEnum } from '../../foundation/enums/WidgetEnums'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import type { CommodityItem, PictureCard } from '../../layout/model/viewModels'
import { StyleSheet, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { BlockHeader } from '../BlockHeader'
import { contentPageAction } from '../content/contentActions'
import { IndicatorScrollList } from '../IndicatorScrollList'
import { openLink } from '../openLink'
import { useReload } from '../useReload'
import { CommodityCard } from './CommodityCard'
import { PlusVipItem } from './PlusVipItem'
import { PlusVipWidgetStore, type RecommendedContent } from './PlusVipWidgetStore'
import { showcaseHeader } from './showcaseHeader'

type PlusVipWidgetProps = Partial<RendererProps<'PLUS_VIP'>>

/** Sides of the product pictures in design units, by how many are in view. */
const productSides: Record<number, number | undefined> = { 3: 218, 4: 162 }
/** The one card that fills the block is a wide picture; the others are square. */
const WIDE = { width: 620, height: 271 }

/** Where a picture or a content leads, and what its statistic tells. */
function pressOf(card: PictureCard | RecommendedContent, { cardType, labelIds = [] }: PlusVipWidgetProps) {
  // The casts below rest on cardType alone, so the mode has to agree with the kind of cards that
  // is passed in.
  if (cardType === PlusVipTypeEnum.PICTURE_MODE) {
    const { content } = card as PictureCard
    return { action: content, told: { config_info: JSON.stringify(content) } }
  }
  const { id, type } = card as RecommendedContent
  // A content of another type has no page to open: action stays undefined, and the handler is told
  // the module name only.
  if (type !== articleType.VIDEO && type !== articleType.PICTURE_ARTICLE) return {}
  return {
    action: contentPageAction(type, { labelIds, articleId: id }),
    told: { content_info: { id, type, labelIds } }
  }
}

interface CardProps {
  card: CommodityItem | PictureCard | RecommendedContent
  /**
   * The whole props of the block are passed down, since mode, column settings and handlers are all
   * needed to draw a card and to answer its press.
   */
  widget: PlusVipWidgetProps
  hasHeader: boolean
  isLast: boolean
}

/** Told by the widget: a content keeps whatever fields its service sends. */
const isProduct = (_card: CardProps['card'], { cardType }: PlusVipWidgetProps): _card is CommodityItem =>
  cardType === PlusVipTypeEnum.COMMODITY_MODEL

function Card({ card, widget, hasHeader, isLast }: CardProps) {
  const { columnStyle = 0, columnWidth = 280, moduleName = '', onItemPress } = widget
  if (isProduct(card, widget)) {
    const press = onItemPress && (() => onItemPress({ ...card }))
    // The sides fit the block of 710 units: with the indent and the margins, 20 + 3 × (218 + 8) =
    // 698 and 20 + 4 × (162 + 8) = 700.
    const side = productSides[columnStyle] ?? 0
    return <CommodityCard type="market" product={card} side={side} style={styles.product} onPress={press} />
  }
  // The link is opened whether or not the layout passed a handler.
  const onNewItemPress = () => {
    const { action, told } = pressOf(card, widget)
    openLink(action)
    onItemPress?.({ moduleName, ...told })
  }
  // A columnWidth of 620 gives the wide picture of 620 by 271; any other width, such as 280, is
  // used for the height too.
  return (
    <PlusVipItem
      data={card}
      width={columnWidth}
      height={columnWidth === WIDE.width ? WIDE.height : columnWidth}
      row={2}
      borderRadius={hasHeader ? 12 : 0}
      titleFontStyle={columnStyle === 3 && styles.smallTitle}
      wrapperStyle={{ marginRight: getPt(isLast ? 20 : 10) }}
      onPress={onNewItemPress}
    />
  )
}

/** The members' supermarket: a strip of products, of pictures, or of content that it loads itself. */
export const PlusVipWidget = observer(function PlusVipWidget(props: PlusVipWidgetProps) {
  const { itemList = [], cardType, labelIds, headerImage, componentBgColor = [], onHeaderItemPress } = props
  // The initializer runs once per mounted block, so the content outlives redraws and is not shared
  // between blocks.
  const [store] = useState(() => new PlusVipWidgetStore())
  const loadsContent = cardType === PlusVipTypeEnum.GOODS_MODE
  // This hook has to stay above the early return, because React needs the same hooks in each
  // render. In the other modes the callback loads nothing.
  useReload(() => loadsContent && store.fetchcontentListData(labelIds), props.refreshFlag)
  // A block that loads its own content goes on with an empty list, so its ground and header show
  // before the content arrives.
  if (!loadsContent && !itemList.length) return null

  const cards = loadsContent ? store.contentList : itemList
  const header = showcaseHeader(props)
  return (
    <PressArea
      activeOpacity={1}
      style={[styles.block, Boolean(header || headerImage) && styles.padded]}
      onPress={onHeaderItemPress}
    >
      {headerImage ? (
        <BaseImage source={headerImage} resizeMode="cover" style={styles.ground} />
      ) : (
        <Gradient colors={componentBgColor} style={styles.ground} />
      )}
      {header && <BlockHeader {...header} style={styles.header} onMorePress={onHeaderItemPress} />}
      <IndicatorScrollList indicatorStatus={false}>
        {header && <View style={styles.indent} />}
        {cards.map((card, index) => (
          <Card
            key={card.id}
            card={card}
            widget={props}
            hasHeader={Boolean(header)}
            isLast={index === cards.length - 1}
          />
        ))}
      </IndicatorScrollList>
    </PressArea>
  )
})

/**
 * The minimum height keeps the block visible while it has no cards. The ground is taken out of the
 * flow, so it stretches with the block and adds no height.
 */
const styles = StyleSheet.create({
  block: { width: getPt(710), minHeight: getPt(200), overflow: 'hidden', borderRadius: getPt(12) },
  padded: { paddingTop: getPt(24), paddingBottom: getPt(20) },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  header: { marginBottom: getPt(20) },
  indent: { width: getPt(20) },
  product: { marginRight: getPt(8) },
  smallTitle: { fontSize: FontSizes.f24 }
})
