/*
 * Samples of prices, product cards and the strip of service guarantees. The cards start from one
 * shared set of props, and each sample overrides what it wants to show, so a change to the shared
 * set reaches several of them.
 */
import { useState } from 'react'
import { Price } from '../../src/kit/cards/Price'
import { ProductItemCard } from '../../src/kit/cards/ProductItemCard'
import { ServiceGuaranteeStrip } from '../../src/kit/cards/ServiceGuaranteeStrip'
import { pictures } from '../../src/settings'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

/**
 * Builds a full address, since the path alone has no origin. The leading slash replaces the path
 * of the present page: fridge with tone 0 ends in /services/pictures/drawing-fridge.svg?tone=0.
 */
const picture = (drawing: string, tone: number) =>
  new URL(`/services/pictures/drawing-${drawing}.svg?tone=${tone}`, location.href).href

/**
 * The name is long on purpose of the layout: it shows what a card does with more text than fits on
 * a line.
 */
const fridge = {
  name: '智能十字对开门冰箱 550 升 风冷无霜 一级能效 变频双循环 家用超薄嵌入式 21 英寸大屏',
  attrs: '已选：星云灰；550L；送货入户并安装',
  image: picture('fridge', 0),
  price: '5999.00',
  onItemPress: () => Toast.show('商品')
}

/**
 * Props after the spread win over those of fridge, so their order matters. Each press of the
 * button raises the count in the activity line, while a press on the card still shows the shared
 * toast.
 */
function CardWithButton() {
  const [count, setCount] = useState(0)
  return (
    <ProductItemCard
      {...fridge}
      name="滚筒洗衣机 10 公斤"
      attrs=""
      image={picture('washer', 1)}
      price="2499.00"
      showPlusLabel
      activityPrice={`活动价 ¥2299.00，已加购 ${count} 件`}
      btnIcon={pictures.loginGift}
      onBtnPress={() => setCount(count + 1)}
    />
  )
}

/**
 * Price is given numbers as well as strings, among them 0, which has to be drawn as a price and
 * not left out. The last card points to a picture that does not exist, to show the card without
 * one.
 */
export default {
  'Price: plain, with a small sign, with small decimals, struck through': () => (
    <View style={styles.strips}>
      <Price value={0} />
      <Price value="5999.00" size={40} signSize={24} label="到手 " />
      <Price value={129.9} size={56} signSize={28} decimalSize={28} sign="￥" />
      <Price value={6499} size={24} isStruck />
    </View>
  ),
  'ProductItemCard: newcomer price, member price with a button, sold out, without a picture': () => (
    <View>
      <ProductItemCard {...fridge} priceTag="新人价" showPlusLabel showPlusUpgradeMessage />
      <CardWithButton />
      <ProductItemCard {...fridge} image={picture('tv', 2)} disabled disabledTag="已售罄" disabledDesc="该商品已下架" />
      <ProductItemCard name="扫地机器人" image="https://pictures.example/missing.png" price="1299.00" />
    </View>
  ),
  // The third strip joins an entry of the standard list with a custom one that brings its own icon
  // and text.
  ServiceGuaranteeStrip: () => (
    <View style={styles.strips}>
      <ServiceGuaranteeStrip list={[1, 2, 3]} />
      <ServiceGuaranteeStrip list={[4, 5, 6]} />
      <ServiceGuaranteeStrip list={[4]} customList={[{ icon: pictures.loginGift, desc: '满额赠礼' }]} />
    </View>
  )
} satisfies Samples

const styles = StyleSheet.create({ strips: { gap: 16, padding: 12, backgroundColor: '#fff' } })
