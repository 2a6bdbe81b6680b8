/*
 * Shows one kind of balance movement as a paged list with a skeleton, an empty state and an end
 * text. Each list owns a store, which an effect tells to fetch on mount and again when the type
 * changes; as an observer the list then follows the store. The type also picks icon, label and
 * colours for the rows.
 */
import { observer } from 'mobx-react'
import { useCallback, useEffect, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { formatTimeStampToDate } from '../../foundation/util/time'
import { figureText } from '../../foundation/util/unreadable'
import { PagedListView } from '../../kit/lists/PagedListView'
import type { PointsEntry } from '../../membership/coins/points'
import { pictures } from '../../settings'
import skeleton from '../../sources/states/balance-skeleton.svg'
import noCoupons from '../../sources/states/no-coupons.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import type { ListRow } from '../../toolkit/List'
import { type DetailType, detailTypes, PointDetailStore } from './PointDetailStore'

const { titleGray, tipsGray } = Colors.text

/**
 * Movement looks its type up here without a fallback, so a new value in `detailTypes` needs an
 * entry as well.
 */
const looks = {
  [detailTypes.INCOME]: { icon: pictures.balance, source: '发放计划：', name: titleGray, amount: Colors.priceRed },
  [detailTypes.SPENDING]: { icon: pictures.balance, source: '券编号：', name: titleGray, amount: titleGray },
  [detailTypes.EXPIRY]: { icon: pictures.balanceExpired, source: '发放计划：', name: tipsGray, amount: tipsGray }
}

/**
 * A leading minus is cut off, so '-20' is shown as '20', and the direction is left to the tab and
 * the colour. A missing `orderId` leaves the label standing alone, and without an `expiredDate`
 * its text is dropped.
 */
function Movement({ entry: { name, orderId, points, expiredDate }, type }: { entry: PointsEntry; type: DetailType }) {
  const look = looks[type]
  return (
    <View style={styles.row}>
      <Image source={look.icon} style={styles.icon} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.name, { color: look.name }]}>
            {name}
          </Text>
          <Text style={[styles.amount, { color: look.amount }]}>{figureText(points ?? '').replace(/^-/, '')}</Text>
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.tip, styles.source]}>{`${look.source}${orderId ?? ''}`}</Text>
          {expiredDate ? <Text style={styles.tip}>{`有效期:${formatTimeStampToDate(expiredDate)}`}</Text> : null}
        </View>
      </View>
    </View>
  )
}

/** One tab of the balance's movements. */
export const PointDetailList = observer(function PointDetailList(props: { tabLabel: string; type: DetailType }) {
  const { tabLabel, type } = props
  // The initializer runs once per mounted list. A store made directly in the body would be new at
  // each render and lose the rows already loaded.
  const [store] = useState(() => new PointDetailStore())
  useEffect(() => {
    store.fetchListData(type)
  }, [store, type])
  // Stays the same function until `type` changes, so a render caused by the store does not hand
  // the list a new row renderer.
  const renderItem = useCallback(({ item }: ListRow<PointsEntry>) => <Movement entry={item} type={type} />, [type])
  // The skeleton stands in only while `hasShowSkeleton` is false. The empty text is built from the
  // tab's label: '收入' gives '暂无收入明细'.
  return (
    <PagedListView
      list={store}
      renderItem={renderItem}
      placeholder={store.hasShowSkeleton ? null : <Image source={skeleton} style={styles.skeleton} />}
      empty={{ img: noCoupons, desc: `暂无${tabLabel}明细` }}
      endText="没有更多商品了"
      statusProps={{ contentContainerStyle: styles.status }}
    />
  )
})

/**
 * The divider belongs to `lines` and not to `row`, so it begins beside the icon. `name` and
 * `source` take the space left over and are cut to one line, which keeps the amount and the date
 * whole.
 */
const styles = StyleSheet.create({
  skeleton: { width: getPt(750), height: getPt(568) },
  status: { paddingTop: getPt(80) },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(24), paddingLeft: getPt(32) },
  icon: { width: getPt(72), height: getPt(72) },
  lines: {
    flex: 1,
    gap: getPt(10),
    paddingVertical: getPt(28),
    paddingRight: getPt(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(24) },
  name: { flex: 1, fontSize: FontSizes.f28 },
  amount: { fontSize: FontSizes.f32, fontWeight: 'bold' },
  source: { flex: 1 },
  tip: { fontSize: FontSizes.f22, color: tipsGray }
})
