/*
 * Draws the hour tabs, the rules and the coupon cards of the chosen tab, and reports what is shown
 * and pressed. Each mounted widget owns one store, which loads through useReloadForUser and stops
 * its clock on unmounting. A tab press moves the store's index; a card press signs the user in,
 * claims the coupon and reports the outcome. Nothing is drawn until a load has succeeded and there
 * is at least one tab.
 */
import { observer } from 'mobx-react'
import { useEffect, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { RendererProps } from '../../../layout/container/renderer'
import { loginStore } from '../../../shell/login/loginStore'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { useReloadForUser } from '../../useReload'
import { CouponRules } from '../CouponRules'
import { type CouponTimingItem, type CouponTimingTab, status, tabStatus } from './CouponTimingHandler'
import { CouponTimingStore } from './CouponTimingStore'
import { TimedCouponCard } from './TimedCouponCard'

/** The `type` of a press on a coupon, in the statistics. */
const pressTypes = { TOO_EARLY: 1, CLAIMED: 2, HELD: 3, REFUSED: 4 }

/**
 * Being chosen changes only the colours of the pill, so the row does not shift when the user
 * switches tabs.
 */
function HourTab({ tab, isChosen, onPress }: { tab: CouponTimingTab; isChosen: boolean; onPress: () => void }) {
  return (
    <TouchableOpacity accessibilityRole="tab" aria-selected={isChosen} style={styles.tab} onPress={onPress}>
      <Text style={styles.hour}>{tab.tabText}</Text>
      <Text style={[styles.pill, isChosen && styles.chosenPill]}>{tab.tabStatusText}</Text>
    </TouchableOpacity>
  )
}

/** Coupons that can be claimed from a full hour on. The white tabs need the ground that the layout gives the widget. */
export const CouponTimingWidget = observer(function CouponTimingWidget(props: Partial<RendererProps<'COUPON_TIMING'>>) {
  const { couponPackId, couponTimingKey = '', layoutId: featurepage_id, beforeImg, afterImg, onItemPress } = props
  // The initialiser runs once per mounted widget; a store made directly in the body would lose its
  // tabs and its clock at the next render.
  const [store] = useState(() => new CouponTimingStore())
  useReloadForUser(() => store.reLoad(couponPackId), props.refreshFlag)
  // With the empty list this runs at mount only, so the exposure is reported even if no coupons
  // are drawn afterwards.
  useEffect(() => {
    reportEvent(categoryConf.EXPOSE_TIMING_COUPON, 'expose', { featurepage_id, coupon_package_id: couponPackId })
    return () => void store.stop()
  }, [])
  // This return has to stay below the hooks, since React needs the same hooks in every render.
  if (!store.dataValid || !store.nowShowList.length) return null

  const itemHeaderTap = (index: number, tab: CouponTimingTab) => {
    // This scale belongs to the tabs alone: 2 stands for a tab in the START status here, but for a
    // claimed coupon in pressTypes.
    const type = tab.tabStatus === tabStatus.START ? 2 : 1
    reportClick(categoryConf.CLICK_TIMING_COUPON_TAB, { type, featurepage_id, tab_time: tab.tabText })
    store.chooseTab(index)
  }
  // itemStatus is the one drawn when the user pressed, so the report tells what the user saw even
  // if the tabs have moved on during the sign-in or the claim.
  const itemTap = async ({ couponDefId, itemStatus }: CouponTimingItem) => {
    const report = (type: number) =>
      reportClick(categoryConf.CLICK_TIMING_COUPON, { type, featurepage_id, coupon_id: couponDefId })
    if (!(await loginStore.signIn())) return
    // A coupon already held is not claimed again; the press is passed to the layout instead.
    if (itemStatus === status.RECEIVED) {
      onItemPress?.(couponTimingKey)
      return report(pressTypes.HELD)
    }
    const answer = await store.earnCoupon(couponDefId)
    // Any other answer goes unreported. A refusal is sent as 1 if the coupon was drawn as not
    // started, and as 4 otherwise.
    if (answer === 'claimed') report(pressTypes.CLAIMED)
    if (answer === 'refused') report(itemStatus === status.NOSTART ? pressTypes.TOO_EARLY : pressTypes.REFUSED)
  }
  // The index is part of a card's key because two coupons of one tab can share a beginTime.
  return (
    <View>
      <View style={styles.tabs}>
        {store.nowShowList.map((tab, index) => (
          <HourTab
            key={tab.timeStamps}
            tab={tab}
            isChosen={index === store.currentIndex}
            onPress={() => itemHeaderTap(index, tab)}
          />
        ))}
        <CouponRules ruleList={store.ruleList} style={styles.rules} />
      </View>
      <View style={styles.cards}>
        {store.couponList.map((coupon, index) => (
          <TimedCouponCard
            key={`${coupon.beginTime}_${index}_timing`}
            coupon={coupon}
            ground={coupon.itemStatus === status.RECEIVED ? afterImg : beforeImg}
            onPress={() => itemTap(coupon)}
          />
        ))}
      </View>
    </View>
  )
})

/**
 * An unchosen pill has no background, so its white text relies on what lies behind the widget. The
 * chosen one turns this round, with red text on white.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', alignItems: 'center', height: getPt(112) },
  tab: { alignItems: 'center', justifyContent: 'center', rowGap: getPt(4), width: getPt(250), height: getPt(92) },
  hour: { fontSize: FontSizes.f30, lineHeight: getPt(42), fontWeight: 'bold', color: Colors.white },
  pill: {
    paddingHorizontal: getPt(12),
    borderRadius: getPt(17),
    fontSize: FontSizes.f22,
    lineHeight: getPt(34),
    color: Colors.white
  },
  chosenPill: { backgroundColor: Colors.white, color: Colors.color_B83F3C },
  rules: { top: getPt(58), right: 0, width: getPt(62), borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  cards: { rowGap: getPt(10), paddingBottom: getPt(20), paddingLeft: getPt(20) }
})
