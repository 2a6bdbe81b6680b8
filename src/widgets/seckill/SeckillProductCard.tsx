/*
 * Draws one seckill product as a card with picture, name, limit, price and an optional ribbon for
 * its group of shoppers. The caller chooses the size, and the size decides the layout: 670 wide
 * with a picture of 162 puts the texts beside it, 218 with 218 puts them below.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, View } from '../../toolkit'
import { Ribbon, ribbonText } from '../Ribbon'
import type { SeckillProductItem } from './WidgetHandlerSecKill'

/** In design units. A card that is wider than its picture has its texts beside it. */
export interface CardSizes {
  /**
   * Plain numbers here; the card turns them into points with getPt, so they must not be converted
   * before.
   */
  width: number
  picture: number
}

interface SeckillProductCardProps extends CardSizes {
  product: SeckillProductItem
  /** In place of the list price. */
  showsDiscount: boolean
  onPress: () => void
}

export function SeckillProductCard({ product, width, picture, showsDiscount, onPress }: SeckillProductCardProps) {
  // `discount` and `oriPrice` come and go together, since the discount is worked out from the list
  // price.
  const { imgUrl, name, limit, price, oriPrice, discount, userTagObj } = product
  // Prepared in either case but placed only when there is a list price. A missing or zero
  // `oriPrice` therefore shows neither a discount nor a struck price, and the seckill price stands
  // alone.
  const contrast = showsDiscount ? (
    <Text style={styles.discount}>{readable`${discount}折`}</Text>
  ) : (
    <Price value={oriPrice} size={20} isStruck />
  )
  return (
    <PressArea style={[styles.card, { width: getPt(width) }, width > picture && styles.row]} onPress={onPress}>
      <BaseImage source={imgUrl} needDefault resizeMode="contain" size={getPt(picture)} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View>
          {limit ? <Text style={styles.limit}>{readable`限量${limit}件`}</Text> : null}
          <View style={styles.prices}>
            <Price sign="￥" value={price} size={28} signSize={20} />
            {oriPrice ? contrast : null}
          </View>
        </View>
      </View>
      {userTagObj && (
        <Ribbon colors={userTagObj.bgColor}>
          <Text style={[ribbonText, { color: userTagObj.textColor }]}>{userTagObj.text}</Text>
        </Ribbon>
      )}
    </PressArea>
  )
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.white },
  row: { flexDirection: 'row' },
  texts: { flexGrow: 1, flexShrink: 1, justifyContent: 'space-between', padding: getPt(8) },
  name: { fontSize: FontSizes.f22, lineHeight: getPt(30), color: Colors.text.titleGray },
  limit: { fontSize: FontSizes.f20, lineHeight: getPt(28), color: Colors.color_F28100 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: getPt(6) },
  discount: { fontSize: FontSizes.f20, color: Colors.priceRed }
})
