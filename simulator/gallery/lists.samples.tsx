/*
 * Puts the list components under load with 2,000 cards and tries loading on, starting anew,
 * refreshing and jumping back to the top. The cards are built once at module level and shared, so
 * the lists get the same array on every render. Samples with plain props are written inline, while
 * those that need state or refs are components of their own. The frames have fixed heights, which
 * gives each list a window smaller than its content.
 */
import { useMemo, useRef, useState } from 'react'
import { Colors } from '../../src/foundation/theme/Colors'
import { getPt, Theme } from '../../src/foundation/theme/Theme'
import { CampaignInfoBanner } from '../../src/kit/bars/CampaignInfoBanner'
import { UpToTopList } from '../../src/kit/bars/UpToTopList'
import { BaseImage } from '../../src/kit/images/BaseImage'
import { ImageFlatList } from '../../src/kit/images/ImageFlatList'
import { ProductExtraImgsDesc } from '../../src/kit/images/ProductExtraImgsDesc'
import { ItemInfo, RecyclerList } from '../../src/kit/images/RecyclerList'
import { PagedListView } from '../../src/kit/lists/PagedListView'
import { type ScrollEvent, StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import { List, type ListRef } from '../../src/toolkit/List'
import type { Samples } from './Gallery'

const names = ['智能冰箱 550L 十字对开门', '滚筒洗衣机 10kg 洗烘一体', '壁挂空调 1.5 匹 新一级能效 冷暖两用', '4K 电视']
const drawings = ['fridge', 'washer', 'aircon', 'tv', 'vacuum', 'purifier', 'cooker', 'oven']

/**
 * The remainder 8 must match the length of `drawings`; a larger one would put `undefined` into the
 * address. Index 10 gives `drawings[2]`, the aircon, in tone 4. Resolving against `location.href`
 * turns the path into an absolute address.
 */
const pictureOf = (index: number, height = 350) =>
  new URL(
    `/services/pictures/drawing-${drawings[index % 8]}.svg?width=350&height=${height}&tone=${index % 6}`,
    location.href
  ).href

/**
 * Everything follows from the index, so each load gives the same cards. Every third card, from
 * index 0, has one tag and the others two, which makes the content uneven. Prices stay between 999
 * and 5998: index 200 gives 7400 % 5000 = 2400, so 3399.
 */
const cards = Array.from({ length: 2000 }, (_none, index) => ({
  key: `card-${index}`,
  name: names[index % 4],
  picture: pictureOf(index),
  tags: index % 3 ? ['满减', '以旧换新'] : ['新人专享'],
  price: 999 + ((index * 37) % 5000)
}))
type CardItem = (typeof cards)[number]

/**
 * Names repeat every four cards, so the key, not the name, has to identify a card.
 */
const keyOf = ({ key }: CardItem) => key
const renderCard = ({ item, index }: { item: CardItem; index: number }) => (
  <View style={styles.card}>
    <BaseImage source={item.picture} style={styles.picture} />
    <Text numberOfLines={2}>{`${index + 1} ${item.name}`}</Text>
    <View style={styles.tags}>
      {item.tags.map((tag) => (
        <Text key={tag} style={styles.tag}>
          {tag}
        </Text>
      ))}
    </View>
    <Text style={styles.price}>¥{item.price}</Text>
  </View>
)

/**
 * Shared by the samples that show the two-column grid, so the lists can be compared on equal
 * input.
 */
const grid = { data: cards, numColumns: 2, keyExtractor: keyOf, renderItem: renderCard }

/**
 * Two refs work together: `list` knows the position and does the scrolling, while `frame` leads to
 * the icon, which is driven by method calls instead of state. A scroll event updates the icon,
 * settling hides the number again, and pressing the icon comes back through `touchUpList` to
 * scroll to index 0.
 */
function WithWayBack() {
  const frame = useRef<UpToTopList>(null)
  const list = useRef<ListRef>(null)
  const follow = ({ nativeEvent }: ScrollEvent) => {
    const icon = frame.current?.upToTopIconRef.current
    const { y } = nativeEvent.contentOffset
    // At the very top, or pulled beyond it to a negative offset, the icon hides.
    if (y > 0) icon?.showIcon()
    else icon?.hideIcon()
    // Counts in steps of 20: a `rowAt` result of 0 gives 1, results from 1 to 20 give 2, and 21
    // gives 3. Before the list is mounted the fallback 0 also gives 1.
    icon?.showNumber(Math.ceil((list.current?.rowAt(0) ?? 0) / 20) + 1, 100)
  }
  return (
    <View style={styles.frame}>
      <UpToTopList
        ref={frame}
        showUpToTopIcon
        touchUpList={(animated) => list.current?.scrollToIndex({ index: 0, animated })}
      >
        <List
          {...grid}
          ref={list}
          onScroll={follow}
          onSettled={() => frame.current?.upToTopIconRef.current?.hideNumber()}
        />
      </UpToTopList>
    </View>
  )
}

/**
 * `RecyclerList` passes the type first. It is ignored because every row is declared with type 0.
 */
const renderLine = (_type: number, item: CardItem) => <Text style={styles.line}>{item.name}</Text>

const renderText = ({ item }: { item: string }) => <Text style={styles.line}>{item}</Text>

/**
 * Both the first amount shown and the step by which `Batches` and `Pages` grow.
 */
const PAGE = 30

function Batches() {
  // Batch and count share one state so that a new batch and its reset to 30 lines arrive in the
  // same update.
  const [{ batch, count }, setShown] = useState({ batch: 1, count: PAGE })
  // The batch number is part of each text, and the texts are also the keys, so no key of an old
  // batch turns up in the next one.
  const data = useMemo(
    () => Array.from({ length: count }, (_none, index) => `第 ${batch} 批 ${index + 1}`),
    [batch, count]
  )
  // The updater reads the state when the timer fires, not when it was set. Two calls within the
  // 300 ms therefore add 60 lines, not 30. This sample has no last page.
  const loadOn = () => setTimeout(() => setShown((shown) => ({ ...shown, count: shown.count + PAGE })), 300)
  return (
    <View style={styles.lowFrame}>
      <TouchableOpacity onPress={() => setShown({ batch: batch + 1, count: PAGE })}>
        <Text style={[styles.line, styles.action]}>换一批</Text>
      </TouchableOpacity>
      <List data={data} renderItem={renderText} keyExtractor={(item) => item} onEndReached={loadOn} />
    </View>
  )
}

function Pages() {
  const [count, setCount] = useState(PAGE)
  // Stands in for a paged data source with the fields `PagedListView` is given. It is always
  // `ready`, and the number put before each name keeps the keys distinct although the names
  // repeat.
  const list = {
    status: 'ready' as const,
    dataList: cards.slice(0, count).map(({ name }, index) => `${index + 1} ${name}`),
    canLoadMore: count < 3 * PAGE,
    // Goes 30, 60, 90 and stops there: the cap holds even if a call arrives late, and at 90
    // `canLoadMore` turns false.
    loadMore: () => setTimeout(() => setCount((shown) => Math.min(3 * PAGE, shown + PAGE)), 300),
    // Pulling goes back to the first 30 lines, which makes `canLoadMore` true again.
    refreshList: () => setCount(PAGE),
    renewList: () => undefined
  }
  return (
    <View style={styles.lowFrame}>
      <PagedListView pull list={list} renderItem={renderText} keyExtractor={(item) => item} endText="没有更多了" />
    </View>
  )
}

/**
 * In the `RecyclerList` sample the height of 44 is declared in advance and must agree with the
 * `line` style, which is what `renderLine` uses.
 */
export default {
  'List of 2,000 cards': () => (
    <View style={styles.frame}>
      <List {...grid} />
    </View>
  ),
  'ImageFlatList, whose pictures load near the screen': () => (
    <View style={styles.frame}>
      <ImageFlatList {...grid} listKey="sample" />
    </View>
  ),
  'RecyclerList of rows as high as told': () => (
    <View style={styles.lowFrame}>
      <RecyclerList
        items={cards}
        getItemTypeAndDimensions={() => [new ItemInfo(0, Theme.devices.width, 44)]}
        renderRow={renderLine}
      />
    </View>
  ),
  'List that loads on, and starts anew': Batches,
  'PagedListView of three pages': Pages,
  'UpToTopList, which tells the page while it is flung': WithWayBack,
  CampaignInfoBanner: () => (
    <>
      <CampaignInfoBanner desc="以下商品可使用满 3000 减 300 优惠券" />
      <CampaignInfoBanner disabled desc="活动已结束" />
    </>
  ),
  ProductExtraImgsDesc: () => <ProductExtraImgsDesc productExtraImgsArr={[pictureOf(0, 200), pictureOf(1, 300)]} />
} satisfies Samples

/**
 * `lowFrame` is 176, exactly four lines of 44, so thirty lines always overflow it.
 */
const styles = StyleSheet.create({
  frame: { height: 560 },
  lowFrame: { height: 176 },
  card: {
    flex: 1,
    margin: getPt(10),
    padding: getPt(12),
    borderRadius: getPt(12),
    backgroundColor: Colors.white
  },
  picture: { width: '100%', height: getPt(320), marginBottom: 8 },
  tags: { flexDirection: 'row', gap: 4, marginVertical: 4 },
  tag: {
    paddingHorizontal: 3,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.priceRed,
    fontSize: 10,
    color: Colors.priceRed
  },
  price: { fontSize: 17, fontWeight: '600', color: Colors.priceRed },
  line: {
    height: 44,
    paddingHorizontal: 12,
    lineHeight: 44,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineBorder,
    backgroundColor: Colors.white
  },
  action: { textAlign: 'center', color: Colors.brand }
})
