/*
 * Sample scenes for the tab controls. The tab views get their pages as children, and each page
 * carries its own label as tabLabel, so no scene passes a separate list of labels; ButtonTab has
 * no pages and takes keys and titles instead. Orders is the scene with long lists, and it also
 * moves the tabs from outside through a ref.
 */
import { useRef, useState } from 'react'
import { Colors } from '../../src/foundation/theme/Colors'
import { BorderRadiusTabView } from '../../src/kit/controls/BorderRadiusTabView'
import { ButtonTab } from '../../src/kit/controls/ButtonTab'
import { UnderlineTabView, type UnderlineTabViewRef } from '../../src/kit/controls/UnderlineTabView'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import { List } from '../../src/toolkit/List'
import type { Samples } from './Gallery'

const Page = ({ tabLabel }: { tabLabel: string }) => (
  <View style={styles.page}>
    <Text>{tabLabel}</Text>
  </View>
)

/**
 * The label is also the React key, so the labels of one call have to differ.
 */
const pagesOf = (...labels: string[]) => labels.map((label) => <Page key={label} tabLabel={label} />)

/**
 * Stands outside OrderList so that the list gets the same function at each drawing.
 */
const renderOrder = ({ item }: { item: string }) => <Text style={styles.order}>{item}</Text>

function OrderList({ tabLabel }: { tabLabel: string }) {
  // The initialiser runs once for each mounted list, so a redraw hands over the same array. The
  // rows count from 1: under 全部 they run from 全部 1 to 全部 200. A changed tabLabel would not rebuild
  // them, but the label is also the key in Orders, so another label means a new list.
  const [orders] = useState(() => Array.from({ length: 200 }, (_none, index) => `${tabLabel} ${index + 1}`))
  return <List data={orders} renderItem={renderOrder} />
}

/**
 * Accepts both kinds of argument because the tab view's onTabPress and ButtonTab's onChangeTab
 * share it.
 */
const report = (index: number | string) => Toast.show(`onTabPress ${index}`)

function Orders() {
  // Pages count from 0: the scene starts at 1, which is 待付款, and goToPage(4) leads to 待评价, the
  // last of the five. A further label at the end would need a 5 there.
  const tabs = useRef<UnderlineTabViewRef>(null)
  return (
    <View style={styles.box}>
      <UnderlineTabView ref={tabs} initialPage={1} onTabPress={report}>
        {['全部', '待付款', '待发货', '待收货', '待评价'].map((label) => (
          <OrderList key={label} tabLabel={label} />
        ))}
      </UnderlineTabView>
      <TouchableOpacity style={styles.button} onPress={() => tabs.current?.goToPage(4)}>
        <Text>goToPage(4)</Text>
      </TouchableOpacity>
    </View>
  )
}

export default {
  UnderlineTabView: Orders,
  'with more labels than fit': () => (
    <View style={styles.box}>
      <UnderlineTabView initialPage={0}>
        {pagesOf('对开门冰箱', '十字对开门冰箱', '三门冰箱', '酒柜', '冷柜', '母婴冰箱', '车载冰箱')}
      </UnderlineTabView>
    </View>
  ),
  'with tabs of its own, locked': () => (
    <View style={styles.box}>
      <UnderlineTabView
        initialPage={0}
        locked
        styles={styles.redBar}
        tabBarUnderlineStyle={styles.whiteMarker}
        renderTab={({ tabLabel }, _index, isActive) => (
          <Text style={{ color: '#fff', fontSize: isActive ? 18 : 14 }}>{tabLabel}</Text>
        )}
      >
        {pagesOf('10:00', '14:00', '20:00')}
      </UnderlineTabView>
    </View>
  ),
  // The keys start at 1 here, unlike the page numbers of the tab views.
  ButtonTab: () => (
    <View style={styles.pill}>
      <ButtonTab
        data={[
          { key: 1, title: '冷藏' },
          { key: 2, title: '变温' },
          { key: 3, title: '冷冻' }
        ]}
        defaultSelected={2}
        onChangeTab={report}
      />
    </View>
  ),
  // No box of fixed height surrounds this one, so the minHeight in the page style keeps its pages
  // from shrinking to their text.
  BorderRadiusTabView: () => <BorderRadiusTabView>{pagesOf('商品详情', '购买须知', '售后保障')}</BorderRadiusTabView>
} satisfies Samples

/**
 * The fixed height of box gives the flexible pages something to fill and leaves the 200 orders to
 * scroll inside it. An order's lineHeight equals its height, which centres its single line; change
 * both together.
 */
const styles = StyleSheet.create({
  box: { height: 240 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 80, backgroundColor: '#F0FAFB' },
  order: {
    height: 44,
    paddingHorizontal: 16,
    lineHeight: 44,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineBorder,
    backgroundColor: Colors.white
  },
  button: { marginTop: 8, padding: 8, alignItems: 'center', backgroundColor: '#fff' },
  redBar: { backgroundColor: '#F64359' },
  whiteMarker: { backgroundColor: '#fff' },
  pill: { padding: 16, backgroundColor: '#fff' }
})
