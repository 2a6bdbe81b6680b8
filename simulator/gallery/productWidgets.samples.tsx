/*
 * Builds gallery entries for product lists, product tabs, tag bars and product cards. The three
 * widget drafts pass through `viewOf` once, at load, and the entries spread the result and
 * override single props to show variants. The cards skip that step and get their props from a
 * shared base joined with one price variant.
 */
import { WidgetWrapper } from '../../src/layout/container/WidgetWrapper'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, View } from '../../src/toolkit'
import { ProductCard, type ProductCardProps } from '../../src/widgets/products/ProductCard'
import { ProductWidget } from '../../src/widgets/products/ProductWidget'
import { TabProductWidget } from '../../src/widgets/products/TabProductWidget'
import { TagBarWidget } from '../../src/widgets/tagBar/TagBarWidget'
import { drawing } from '../services/samples/drawing'
import { tags } from '../services/samples/widgets/pictures'
import { productGrid, productTabs } from '../services/samples/widgets/products'
import type { Samples } from './Gallery'
import { viewOf } from './sampleViews'

/**
 * The header image of this view appears just in the entry with two in a row; the other three pass
 * an empty string in its place.
 */
const grid = viewOf('productList', productGrid)
const tabs = viewOf('tabProduct', productTabs)
const tagBar = viewOf('tagBar', tags)
/**
 * Nine tags, with a subtitle on those with an even key: key 0 gives 第1个标签 with 为你精选, key 1 gives
 * 第2个标签 with an empty subtitle. This shows both kinds side by side.
 */
const manyTags = Array.from({ length: 9 }, (_, key) => ({
  key,
  title: `第${key + 1}个标签`,
  subTitle: key % 2 ? '' : '为你精选'
}))
const flush = { paddingTop: 0, paddingHorizontal: 0 }
const press = () => Toast.show('已点击')

/**
 * What the cards have in common. The price variant is spread after it, so a variant would win if
 * both set the same prop.
 */
const card: ProductCardProps = {
  title: '澜朵 云境 520升 十字对开门冰箱 超薄嵌入式',
  source: drawing('fridge', 400, 400),
  imgSize: 110,
  onPress: press
}
/**
 * `productType` also serves as the React key in a row of cards, so it must differ between these
 * variants. `priceRow2` may be a ready text, a number or absent.
 */
const prices: ProductCardProps[] = [
  { showPlusTag: true, productType: 'member', priceRow1: 4499, priceRow2: '零售价¥4999' },
  { productType: 'deduction', priceRow1: 429, priceRow2: 50 },
  { productType: 'common', priceRow1: 12999, needMovePriceUI: true }
]

export default {
  'ProductWidget: one, two, three and four in a row': () =>
    [1, 2, 3, 4].map((numberOfRow) => (
      <WidgetWrapper key={numberOfRow} wrapStyle={{ paddingTop: 0 }}>
        <ProductWidget
          {...grid}
          headerImage={numberOfRow === 2 ? grid.headerImage : ''}
          numberOfRow={numberOfRow}
          onItemPress={press}
        />
      </WidgetWrapper>
    )),
  // The wrapper takes its background colours from the view itself, not from a fixed white.
  TabProductWidget: () => (
    <WidgetWrapper wrapStyle={flush} wrapBackgroundColorList={tabs.wrapBackgroundColorList}>
      <TabProductWidget {...tabs} productItemPress={press} />
    </WidgetWrapper>
  ),
  'TagBarWidget: on the page, and its copy with many tags': () => (
    <WidgetWrapper wrapStyle={flush} wrapBackgroundColorList={tagBar.wrapBackgroundColorList}>
      <TagBarWidget {...tagBar} />
      <TagBarWidget {...tagBar} itemList={manyTags} tagBarAbsolute />
    </WidgetWrapper>
  ),
  'ProductCard: market and focus': () =>
    ['market', 'focus'].map((type) => (
      <View key={type} style={styles.row}>
        {prices.map((price) => (
          <ProductCard key={price.productType} {...card} {...price} type={type} />
        ))}
      </View>
    ))
} satisfies Samples

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10, padding: 10 } })
