/*
 * Draws the two kinds of card on the package list: a parcel with its goods, and a service work
 * order with its state. Neither keeps state of its own; they show prepared entries and pass
 * presses back through callbacks, which leaves navigation and click reports to the page. On the
 * service card `status` decides colour, emphasis and stamp, while the words come from `conf`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { card } from '../core/cardStyle'
import { GoodsThumbnails } from '../core/GoodsThumbnails'
import { OrderOperationButton } from '../core/OrderOperationButton'
import type { PackageEntry, ServiceWorkOrderEntry } from './OrderTrackingHandler'
import { STATUS_KEY } from './workOrders'

interface PhysicalGoodsItemProps {
  packageItem: PackageEntry
  /**
   * Counts from 0 and is shown plus one, so index 0 reads '包裹1'. The number is the place in the
   * list, not something the parcel carries.
   */
  index: number
  goToLogisticsDetail: () => void
}

/**
 * The callback goes to the card as well as to the thumbnails, so that a press on a picture also
 * leads to the trace.
 */
export function PhysicalGoodsItem({ packageItem, index, goToLogisticsDetail }: PhysicalGoodsItemProps) {
  return (
    <TouchableOpacity activeOpacity={0.8} style={[card, styles.card]} onPress={goToLogisticsDetail}>
      <View style={styles.head}>
        <Text style={styles.title}>{`包裹${index + 1}`}</Text>
        <Text numberOfLines={1} style={styles.state}>
          {packageItem.latestTrackLog}
        </Text>
      </View>
      <GoodsThumbnails items={packageItem.skuList} onItemPress={goToLogisticsDetail} style={styles.strip} />
      <Text numberOfLines={1} style={styles.delivery}>
        {packageItem.deliveryText}
      </Text>
    </TouchableOpacity>
  )
}

/**
 * The comparison with `ServiceIng` relies on the order of the numbers in `STATUS_KEY`: 0 and 1 are
 * still open and get the brand colour, 2 to 5 stay grey. Renumbering the states would change the
 * colours.
 */
export function ServiceGoodsItem({
  packageItem,
  serviceAction
}: {
  packageItem: ServiceWorkOrderEntry
  /**
   * Takes no argument: the page has already bound the entry to it.
   */
  serviceAction: () => void
}) {
  const { mainTitle, goods, goodsDesc, status, conf } = packageItem
  // The empty `View` holds the left place when there is no `goodsDesc`; under `space-between` a
  // button alone in the row would move to the left edge. Without a `buttonText` there is no
  // button, and only a waiting work order has its button highlighted.
  return (
    <View style={[card, styles.card]}>
      <View style={styles.head}>
        <Text style={styles.title}>{mainTitle}</Text>
        <Text style={[styles.state, status <= STATUS_KEY.ServiceIng && styles.active]}>{conf.statusText}</Text>
      </View>
      <View style={styles.service}>
        <BaseImage source={goods.mainImg ?? ''} size={getPt(140)} needDefault style={styles.picture} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.name}>
            {goods.name}
          </Text>
          <View style={styles.foot}>
            {goodsDesc ? <Text style={styles.tag}>{goodsDesc}</Text> : <View />}
            {conf.buttonText && (
              <OrderOperationButton
                desc={conf.buttonText}
                highlight={status === STATUS_KEY.ForService}
                onPress={serviceAction}
              />
            )}
          </View>
        </View>
      </View>
      {status === STATUS_KEY.Done && <Image source={pictures.serviceDone} style={styles.stamp} />}
    </View>
  )
}

/**
 * In `head` the title never shrinks and the state takes the remaining width, so a long track log
 * is cut short on its single line and '包裹1' stays whole. `delivery` gets its height from the line
 * height, without padding. `stamp` is positioned absolutely, so it lies over the card and moves
 * nothing when a work order is done.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: getPt(24) },
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(32), height: getPt(88) },
  title: { flexShrink: 0, fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  state: { flex: 1, fontSize: FontSizes.f24, textAlign: 'right', color: Colors.text.contentGrayLight },
  active: { color: Colors.brand },
  strip: {
    paddingBottom: getPt(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  delivery: { fontSize: FontSizes.f24, lineHeight: getPt(80), color: Colors.text.tipsGray },
  service: { flexDirection: 'row', gap: getPt(24), paddingBottom: getPt(24) },
  picture: { borderRadius: getPt(6) },
  words: { flex: 1, justifyContent: 'space-between', gap: getPt(12) },
  name: { fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.titleGray },
  foot: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  tag: {
    paddingHorizontal: getPt(8),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.priceRed,
    borderRadius: getPt(6),
    fontSize: FontSizes.f20,
    color: Colors.priceRed,
    backgroundColor: Colors.color_FEF5F3
  },
  stamp: { position: 'absolute', top: 0, right: getPt(110), width: getPt(110), height: getPt(110) }
})
