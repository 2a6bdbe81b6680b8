/*
 * Draws the top of the product page from the finished view model: a picture swiper, the price bar,
 * the group rules and the activity time. It holds no state and asks for nothing, so what it shows
 * changes only when its parent passes another product.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { ImageSwiper } from '../../../kit/swipers/ImageSwiper'
import { StyleSheet, Text, View } from '../../../toolkit'
import { GroupRuleNotice } from '../parts/GroupRuleNotice'
import { looks } from '../parts/looks'
import { GroupPurchasePriceBar } from './GroupPurchasePriceBar'
import type { GroupPurchaseViewModel } from './GroupPurchaseProductDetailHandler'

const TURN_INTERVAL = 3500
/**
 * Kept outside the component so that each render passes the swiper the same object.
 */
const indicator = { activeColor: Colors.white, inactiveColor: Colors.color_FFFFFF_40 }

/** Pictures, price and terms of the campaign. */
export function ProductHead({ product }: { product: GroupPurchaseViewModel }) {
  // The price shown is the lowest one, and the person count beside it belongs to that same price,
  // so the two must be changed together. The bar's unStart follows hasCount of the bottom button
  // and is undefined when the product has no such button.
  return (
    <>
      <ImageSwiper
        items={product.mainImg.map((img, key) => ({ img, key }))}
        height={getPt(750)}
        autoplay
        loop
        interval={TURN_INTERVAL}
        indicatorProps={indicator}
        style={looks.white}
      />
      <GroupPurchasePriceBar
        name={product.productName}
        currentPrice={product.lowestPrice}
        originalPrice={product.originalPrice}
        groupPersonCount={product.lowestPriceGroupPersonCount}
        participatePersonCount={product.allParticipatePersonCount}
        chiefTargetUserGroup={product.chiefTargetUserGroup}
        unStart={product.bottomGroupButton?.hasCount}
      />
      <View style={looks.block}>
        <View style={looks.ruled}>
          <GroupRuleNotice rightText={product.groupNotice} />
        </View>
        <View style={looks.line}>
          <Text style={styles.time}>{readable`活动时间：${product.activityTime}`}</Text>
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({ time: { fontSize: FontSizes.f24, color: Colors.text.contentGrayLight } })
