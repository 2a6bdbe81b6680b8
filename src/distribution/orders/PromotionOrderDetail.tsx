/*
 * Shows an order as three cards, for goods, prices and payment, below a head with the status.
 * Nothing is fetched here: the record comes in as a prop, and analysisOrderData turns it into
 * finished strings and rows at each render, so the markup only lays them out. The scroll offset
 * ties the scroll view to the title bar above it, and a bar at the foot offers the hotline.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { FadingTitleBar, followScroll } from '../../kit/bars/FadingTitleBar'
import { TopImagePageContainer } from '../../kit/bars/TopImagePageContainer'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { RowBox } from '../../kit/controls/RowBox'
import { callHotline } from '../../kit/modal/callHotline'
import { OrderGoodsItem } from '../../orders/core/OrderGoodsItem'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import ground from '../../sources/orders/head-ground.svg'
import { Animated, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { KeyValueList } from '../KeyValueList'
import type { PromotionOrder } from './PromotionOrderListStore'
import { analysisOrderData } from './promotionOrderLines'

/** One order of a fan, drawn from the record that the list hands over. */
class PromotionOrderDetail extends BasePage<{ orderData: PromotionOrder }> {
  /**
   * Belongs to the page instance, not to a render. A new value at each render would part the
   * scroll handler from the title bar.
   */
  private readonly offset = new Animated.Value(0)

  /**
   * The key of a goods line is taken out before the rest is spread, since React wants it given to
   * the element directly and warns about a key inside spread props. The price rows use their label
   * as key, which works because the labels in priceLines differ.
   */
  override renderPageContent() {
    // Either step may be missing: the orderData itself, or the order inside it. The empty object
    // still gives a page that can be drawn, with the paid icon, a blank phase and '--' in the
    // price and payment rows.
    const detail = analysisOrderData(this.props.orderData?.order ?? {})
    return (
      <View style={styles.page}>
        <ScrollView bounces={false} onScroll={followScroll(this.offset)}>
          <TopImagePageContainer
            icon={detail.statusIcon}
            desc={detail.dealPhaseDesc}
            needBgIcon={ground}
            extraHeight={NavBarStyles.General.StatusBarHeight}
          />
          <View style={[styles.card, styles.raised]}>
            {detail.orderSkuList.map(({ key, ...line }) => (
              <OrderGoodsItem key={key} {...line} />
            ))}
          </View>
          <View style={styles.card}>
            {detail.orderPrice.map(({ key, value }) => (
              <RowBox
                key={key}
                renderLeft={<Text style={styles.label}>{key}</Text>}
                renderRight={<Text style={styles.words}>{value}</Text>}
              />
            ))}
          </View>
          <View style={styles.card}>
            <KeyValueList list={detail.orderPayment} separator="：" />
          </View>
        </ScrollView>
        <View style={styles.bar}>
          <CenterTouchable activeOpacity={0.6} style={styles.button} onPress={() => callHotline()}>
            <Text style={styles.words}>联系客服</Text>
          </CenterTouchable>
        </View>
        <FadingTitleBar offset={this.offset} title="订单详情" />
      </View>
    )
  }
}

export default defineScene(PromotionOrderDetail, { own: ['orderData'] })

/**
 * The first card is raised by 218 so that it overlaps the head; card itself sets no top margin
 * that this would have to override. The bar counts the bottom inset in its height and again as
 * padding, so the button is centred in the remaining 112 whatever the inset is.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  card: {
    gap: getPt(24),
    marginHorizontal: getPt(20),
    marginBottom: getPt(20),
    paddingVertical: getPt(32),
    paddingHorizontal: getPt(24),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  raised: { marginTop: -getPt(218) },
  label: { fontSize: FontSizes.f26, color: Colors.text.tipsGray },
  words: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  bar: {
    alignItems: 'flex-end',
    justifyContent: 'center',
    height: getPt(112) + screen.bottomInset,
    paddingRight: getPt(32),
    paddingBottom: screen.bottomInset,
    backgroundColor: Colors.white
  },
  button: {
    height: getPt(64),
    paddingHorizontal: getPt(32),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.gray,
    borderRadius: getPt(32)
  }
})
