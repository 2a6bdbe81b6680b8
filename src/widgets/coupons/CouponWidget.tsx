/*
 * Draws a line of coupon pictures whose look depends on whether the user holds them. The marks
 * come from a `WidgetCouponStore`, and being an observer the widget redraws when the store
 * replaces its `dataList`. A press needs a signed-in user; it then claims the coupon or passes it
 * on to the page.
 */
import { observer } from 'mobx-react'
import { useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { loginStore } from '../../shell/login/loginStore'
import { StyleSheet, View } from '../../toolkit'
import { useFirstLoad, useReloadForUser } from '../useReload'
import { type CouponWidgetItem, WidgetCouponStore } from './WidgetCouponStore'

/** By the number of coupons. Of more than three only the first shows. */
const widths: Record<number, number> = { 2: 350, 3: 230 }

/** A line of coupon pictures. A press claims the coupon, or opens its link once it is held. */
export const CouponWidget = observer(function CouponWidget(props: Partial<RendererProps<'COUPON'>>) {
  const { itemList = [], couponIdList = [], isCompact, onItemPress } = props
  // The function form creates one store per mounted widget and keeps it through later drawings.
  const [store] = useState(() => new WidgetCouponStore())
  const [isWaiting, load] = useFirstLoad(() => store.getCouponDetails(itemList, couponIdList))
  useReloadForUser(load, props.refreshFlag)
  // While the marks are awaited, the layout's own items hold the place: they are laid out but
  // invisible, and can't be pressed.
  const dataList = isWaiting ? itemList : store.dataList
  if (!dataList.length) return null

  const onReceived = async (item: CouponWidgetItem, index: number) => {
    // A sign-in that doesn't succeed ends the press, with no claim and no link.
    if (!(await loginStore.signIn())) return
    if (item.hasReceived) onItemPress?.(index, item)
    else await store.earnCoupon(item.couponId)
  }
  // A compact line divides 750 evenly, so three coupons get 250 each. Otherwise two get 350 and
  // three get 230, a little less than a third of 710, which leaves room between them; a single one
  // gets the full 710.
  const width = getPt(isCompact ? 750 / dataList.length : (widths[dataList.length] ?? 710))
  return (
    <View style={[styles.line, !isCompact && [styles.rounded, styles.apart], isWaiting && styles.awaited]}>
      {dataList.map((item, index) => (
        <PressArea
          key={item.key}
          accessibilityLabel={item.hasReceived ? '使用优惠券' : '领取优惠券'}
          onPress={isWaiting ? undefined : () => onReceived(item, index)}
        >
          <BaseImage
            source={item.hasReceived ? item.afterImg : item.beforeImg}
            style={[{ width }, !isCompact && styles.rounded]}
          />
        </PressArea>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', overflow: 'hidden' },
  rounded: { borderRadius: getPt(12) },
  apart: { marginTop: getPt(10) },
  /** Whether it is held decides on the picture. */
  awaited: { opacity: 0 }
})
