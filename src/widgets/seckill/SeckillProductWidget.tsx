/*
 * Shows a block of seckill products with a header and reports every press on it. `useProducts`
 * owns the store, the list and a mark that says the list may be stale; opening a product or
 * leaving through another area sets the mark for automatic products. When the page shows again,
 * the listener asks for a reload if the mark is set. The number of products picks the card size,
 * the background and whether the row scrolls.
 */
import { useRef, useState } from 'react'
import { seckillProductSource } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, TouchableOpacity, View } from '../../toolkit'
import { BlockHeader } from '../BlockHeader'
import { IndicatorScrollList } from '../IndicatorScrollList'
import { openLink } from '../openLink'
import { useReload } from '../useReload'
import { PullMoreScrollView } from './PullMoreScrollView'
import { type CardSizes, SeckillProductCard } from './SeckillProductCard'
import { SeckillProductWidgetStore } from './SeckillProductWidgetStore'
import type { SeckillProductItem } from './WidgetHandlerSecKill'

type Props = Partial<RendererProps<'SECKILL_PRODUCT'>>

const SECKILL_PRODUCT_PAGE = 105000
/**
 * Four cards still stand in a plain row; the fifth turns it into a scrolling strip.
 */
const MOST_IN_A_ROW = 4

/** The `click_type` of a press beside the products. */
const areas = { TITLE: 1, SUBTITLE: 2, MORE: 3, GROUND: 4, PULL: 5 }

/** By the number of products. */
const fewCards: Record<number, CardSizes> = {
  1: { width: 670, picture: 162 },
  2: { width: 330, picture: 162 },
  3: { width: 218, picture: 218 }
}
/**
 * Four of these take 648 units, which is less than the 670 of a single card.
 */
const manyCards: CardSizes = { width: 162, picture: 162 }

/**
 * A page life component gets its calls as methods, so this small class passes them on to a
 * function component. It reads the prop at the time of the call and so reaches the handler of the
 * last render.
 */
class LaterShowListener extends PageLifeComponent<{ onLaterShow: () => void }> {
  override pageOnLaterShow() {
    this.props.onLaterShow()
  }
}

/** The products stay until a load brings others. The venue may have changed while the shopper looked at it. */
function useProducts({ campaignIds, recommendType, refreshFlag }: Props) {
  const [store] = useState(() => new SeckillProductWidgetStore())
  const [list, setList] = useState<SeckillProductItem[]>([])
  // A ref, because setting the mark must not draw the widget again, and its value has to be there
  // when the page comes back.
  const shouldBeReload = useRef(false)
  const fetchData = () =>
    store.fetchData(campaignIds, (records) => {
      // No products: the old list stays on screen and the mark stays set, so the next return to
      // the page tries again.
      if (!records) return
      shouldBeReload.current = false
      setList(records)
    })
  // It is handed the promise of `fetchData`, which tells whether products came.
  useReload(fetchData, refreshFlag)
  return {
    list,
    markForReload() {
      // Assigned rather than only switched on: configured campaigns leave the mark false, and
      // going back to the page does not load them again.
      shouldBeReload.current = recommendType === seckillProductSource.AUTOMATIC
    },
    reloadIfMarked: () => shouldBeReload.current && fetchData()
  }
}

/** Up to eight seckill products on a picture: those of the configured campaigns, or of the current venue. */
export function SeckillProductWidget(props: Props) {
  const { moduleName, wrapBackgroundImgList: grounds, seckillProductKey = '', onOtherPress } = props
  const { list, markForReload, reloadIfMarked } = useProducts(props)
  // This return must stay below the hooks, which React needs in the same order at each render.
  if (!list.length) return null

  // The part that both kinds of click report have in common.
  const origin = { featurepage_id: props.layoutId, label_name: props.widgetName, module_name: moduleName }
  const openProduct = ({ campaignId, skuId, sort }: SeckillProductItem) => {
    // The report and the mark come before the link, so both are done by the time another page
    // covers this one.
    reportClick(categoryConf.CLICK_SECKILL_PRODUCT, { ...origin, act_id: campaignId, sku_id: skuId, sort_id: sort })
    markForReload()
    openLink({ actionID: SECKILL_PRODUCT_PAGE, campaignId })
  }
  // Makes the handler for one area. The press is reported even without `onOtherPress`, but then
  // nothing opens and so nothing is marked.
  const pressOn = (area: number) => () => {
    reportClick(categoryConf.CLICK_SECKILL_PRODUCT_BACKGROUND, { click_type: area, ...origin })
    if (!onOtherPress) return
    markForReload()
    onOtherPress(seckillProductKey)
  }
  // `sort` is the place in the list, from 1, and so a unique key. Lengths 1 to 3 have their own
  // sizes, and longer lists fall back to `manyCards`.
  const cards = list.map((product) => (
    <SeckillProductCard
      key={product.sort}
      {...(fewCards[list.length] ?? manyCards)}
      product={product}
      showsDiscount={props.contrastType === '1'}
      onPress={() => openProduct(product)}
    />
  ))
  // Three or more products use the first picture, one or two the second.
  const ground = list.length > 2 ? grounds?.img1 : grounds?.img2
  return (
    <TouchableOpacity style={styles.block} onPress={pressOn(areas.GROUND)}>
      <LaterShowListener onLaterShow={reloadIfMarked} />
      {ground ? <BaseImage source={ground} resizeMode="cover" style={styles.ground} /> : null}
      <BlockHeader
        title={moduleName}
        titleColor={props.moduleNameColor}
        subTitle={props.subTitle}
        subTitleColor={props.subTitleColor}
        moreDesc={props.moreDesc}
        moreDescColor={props.moreDescColor || Colors.text.titleGray}
        moreImage={props.moreDescImg}
        onTitlePress={pressOn(areas.TITLE)}
        onSubTitlePress={pressOn(areas.SUBTITLE)}
        onMorePress={pressOn(areas.MORE)}
      />
      {list.length > MOST_IN_A_ROW ? (
        <PullMoreScrollView
          maxJumpHeaderOffset={getPt(300)}
          jumpHeight={getPt(55)}
          onHeaderItemPress={pressOn(areas.PULL)}
        >
          <IndicatorScrollList indicatorOuterStyle={styles.indicator}>
            <View style={[styles.row, styles.strip]}>{cards}</View>
          </IndicatorScrollList>
        </PullMoreScrollView>
      ) : (
        <View style={styles.row}>{cards}</View>
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  block: { overflow: 'hidden', rowGap: getPt(20), paddingVertical: getPt(20), borderRadius: getPt(12) },
  ground: { position: 'absolute', top: 0, width: '100%', height: '100%' },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: getPt(20) },
  strip: { columnGap: getPt(10) },
  indicator: { marginTop: getPt(20) }
})
