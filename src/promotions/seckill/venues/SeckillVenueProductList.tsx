/*
 * Draws one slot of the flash sale as a list: a countdown on top, a row for each product and a
 * closing line. The slot brings its header and a store of its own for the products, and as an
 * observer the component redraws when that store gets a new `dataList`. A press on a row reports
 * the click and then jumps to the product.
 */
import { observer } from 'mobx-react'
import { useCallback } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CountDownDigits } from '../../../kit/countdown/CountDownDigits'
import { RouterMapper } from '../../../shell/action/RouterMapper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../../toolkit'
import { List, type ListRow } from '../../../toolkit/List'
import { screen } from '../../../toolkit/screen'
import { type SecKillVenueRow, SecKillVenuesStatus, type SlotHeader } from './SecKillVenuesHandler'
import type { Slot } from './Venue'
import { VenueRow } from './VenueRow'

const SECKILL_PRODUCT = 105000

const { NO_BEGIN, BEGIN, END } = SecKillVenuesStatus

/**
 * Counts down to the start while the slot has the status `NO_BEGIN`, and to `endTimeStamp` in
 * every other case. The colour of the digits changes on the same condition.
 */
function TimeLeft({ countDownDes, status, beginTimeStamp, endTimeStamp }: SlotHeader) {
  // A timestamp of 0 counts as missing here, as does an empty description.
  if (!countDownDes || !beginTimeStamp || !endTimeStamp) return null
  return (
    <>
      <Text style={styles.headerText}>{countDownDes}</Text>
      <CountDownDigits
        textColor={Colors.white}
        borderColor={Colors.color_4E4E4E}
        secondBg={status === NO_BEGIN ? Colors.brand : Colors.priceRed}
        endTime={status === NO_BEGIN ? beginTimeStamp : endTimeStamp}
      />
    </>
  )
}

/**
 * Two rows of one slot must not share a `campaignId`, or their keys would clash.
 */
const keyOf = ({ campaignId }: SecKillVenueRow) => String(campaignId)

export interface SlotPageProps {
  slot: Slot
  tabLabel?: string
}

export const SeckillVenueProductList = observer(function SeckillVenueProductList({ slot }: SlotPageProps) {
  const { clusterId, header, products } = slot
  const status = header?.status
  // The function stays the same until the slot or its status changes, so the rows aren't given a
  // new renderer on each redraw. Whatever else it comes to read from the component belongs in the
  // dependencies.
  const renderRow = useCallback(
    ({ item }: ListRow<SecKillVenueRow>) => {
      const { campaignId, skuId } = item
      const open = () => {
        const value = { session_id: clusterId, sku_id: skuId, act_id: campaignId, session_status: status }
        reportClick(categoryConf.SECKILL_VENUES_DETAIL, value)
        RouterMapper.jump({ actionID: SECKILL_PRODUCT, campaignId })
      }
      // An ended slot counts as begun and keeps showing what was sold. Without a header the status
      // is undefined, and the row shows the interest instead.
      return <VenueRow row={item} hasBegun={status === BEGIN || status === END} onPress={open} />
    },
    [clusterId, status]
  )
  const hasRows = products.dataList.length > 0
  // An empty list stays, so that it can be pulled.
  return (
    <List
      data={products.dataList}
      renderItem={renderRow}
      keyExtractor={keyOf}
      contentContainerStyle={hasRows && styles.sheet}
      ListHeaderComponent={hasRows ? <View style={styles.header}>{header && <TimeLeft {...header} />}</View> : null}
      ListFooterComponent={hasRows ? <Text style={styles.footer}>没有更多内容了</Text> : null}
    />
  )
})

const styles = StyleSheet.create({
  // One ground for all rows: between grounds of their own the red would shine through.
  sheet: {
    marginTop: getPt(6),
    marginHorizontal: getPt(20),
    marginBottom: getPt(20) + screen.bottomInset,
    borderRadius: getPt(20),
    backgroundColor: Colors.white
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(14),
    height: getPt(80),
    paddingTop: getPt(12)
  },
  headerText: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  footer: { fontSize: FontSizes.f24, lineHeight: getPt(88), textAlign: 'center', color: Colors.text.tipsGrayLight }
})
