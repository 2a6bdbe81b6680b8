/*
 * Lays out channels two to a row, each with its texts and the first of its products. The widget
 * walks the channels and their products, one component frames a channel and another draws a
 * product. A press on a product hands its channel to onItemPress, not the product itself.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, Text, View } from '../../toolkit'

/**
 * Further products of a channel are cut off before drawing, so they never wrap into a second line.
 */
const PRODUCTS_SHOWN = 2
/** The first row of channels has its prices in red. */
const ACTIVE_CHANNELS = 2

interface ActivityItemProps {
  /** Side of the picture in points. */
  size: number
  source?: string
  priceTag?: string
  priceText: string
  active: boolean
  /**
   * Stays undefined when the widget has no onItemPress, so that PressArea can tell there is
   * nothing to press.
   */
  onPress?: () => void
}

/**
 * One size serves for the picture and the width of the item, which keeps the price centred under
 * the picture.
 */
function ActivityItem({ size, source, priceTag, priceText, active, onPress }: ActivityItemProps) {
  return (
    <PressArea style={{ width: size }} onPress={onPress}>
      <BaseImage source={source} size={size} style={styles.picture} />
      <Text style={[styles.price, active && styles.active]}>
        {priceTag}
        {priceText}
      </Text>
    </PressArea>
  )
}

/**
 * An empty title or tips takes no line, so the products of that channel move up.
 */
function ActivityItemLayout({ title, tips, children }: { title?: string; tips?: string; children: ReactNode }) {
  return (
    <View style={styles.channel}>
      {title ? (
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : null}
      {tips ? (
        <Text numberOfLines={1} style={styles.tips}>
          {tips}
        </Text>
      ) : null}
      <View style={styles.products}>{children}</View>
    </View>
  )
}

/** Channels of the shop in two columns, each with a taste of its products. */
export function ActivityWidget(props: Partial<RendererProps<'ACTIVITY'>> & { size?: number }) {
  // A size from the caller is used as it is, in points; only the default is converted from design
  // units.
  const { itemList = [], size = getPt(144), onItemPress } = props
  if (!itemList.length) return null
  return (
    <View style={styles.box}>
      {itemList.map((channel, index) => (
        <ActivityItemLayout key={channel.key} title={channel.title} tips={channel.subTitle}>
          {channel.itemList.slice(0, PRODUCTS_SHOWN).map(({ key, image, priceTag, priceText }) => (
            <ActivityItem
              key={key}
              {...{ size, priceTag, priceText }}
              source={image}
              active={index < ACTIVE_CHANNELS}
              onPress={onItemPress && (() => onItemPress(index, channel))}
            />
          ))}
        </ActivityItemLayout>
      ))}
    </View>
  )
}

/**
 * The width of 50% together with the wrapping makes indexes 0 and 1 the first row. ACTIVE_CHANNELS
 * relies on this: with three channels to a row, the third would lack the red price.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingBottom: getPt(20),
    borderRadius: getPt(12),
    backgroundColor: Colors.white
  },
  channel: { width: '50%', paddingTop: getPt(20), paddingHorizontal: getPt(22) },
  title: { fontSize: FontSizes.f30, lineHeight: getPt(42), fontWeight: '600', color: Colors.text.titleGray },
  tips: { fontSize: FontSizes.f22, lineHeight: getPt(32), color: Colors.text.tipsGray },
  products: { flexDirection: 'row', justifyContent: 'space-between', marginTop: getPt(12) },
  picture: { borderRadius: getPt(8) },
  price: {
    marginTop: getPt(8),
    fontSize: FontSizes.f22,
    lineHeight: getPt(32),
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  active: { color: Colors.priceRed }
})
