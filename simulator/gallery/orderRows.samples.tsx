/*
 * Shows order lines and address blocks in their plain and their fuller forms. One goods line and
 * one address are defined at the top and spread or passed into each variant, so differences on
 * screen come from the extra props.
 */
import { OrderAddressBlock } from '../../src/orders/address/OrderAddressBlock'
import { OrderGoodsItem } from '../../src/orders/core/OrderGoodsItem'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, View } from '../../src/toolkit'
import { goods } from '../services/samples/goods'
import type { Samples } from './Gallery'

const { img, name } = goods.fridge
const line = { img, name, attrs: '珍珠白 520升 ', price: '¥4999', count: 'x1' }
/**
 * Read once, so the end time and service time of the second line share a base and lie exactly 1e8
 * ms apart, which is 27 hours, 46 minutes and 40 seconds.
 */
const now = Date.now()

const address = {
  name: '欧阳晓雨和家人',
  phone: '13800010001',
  fullDivisionName: '上海市 上海市 浦东新区',
  address: '海棠路88弄6号1202室，放在门口的鞋柜旁边',
  type: 1
}

/**
 * The reduced prices agree with each other: 4999 less the discount of 300 in the second line is
 * the 4699 given as `discountPrice` in the third.
 */
export default {
  'OrderGoodsItem: plain, with a reduction, after the sale': () => (
    <View style={styles.rows}>
      <OrderGoodsItem {...line} newUser goodsTypeDesc="赠品" showPlusUpgradeMessage />
      <OrderGoodsItem {...line} preferentialDiscount={300} endTime={now + 1e8} serviceTime={now} />
      <OrderGoodsItem
        {...line}
        imgSize={160}
        discountPrice={4699}
        originalPrice={4999}
        status="退款中"
        btnDesc="售后详情"
        onBtnPress={() => Toast.show('售后详情')}
        priceProtectTitle="30天内降价可补差价"
        priceProtectStatusText="去申请"
      />
    </View>
  ),
  'OrderAddressBlock: full, compact': () => (
    <View>
      <OrderAddressBlock initialAddress={address} canChangeAddress tips="部分商品不支持配送到该地区" />
      <OrderAddressBlock initialAddress={address} isMini />
    </View>
  )
} satisfies Samples

const styles = StyleSheet.create({ rows: { gap: 16, padding: 12, backgroundColor: '#fff' } })
