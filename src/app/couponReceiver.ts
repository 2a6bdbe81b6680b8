import { WidgetActionMapper } from '../shell/action/WidgetActionMapper'

// A configured link can give a coupon. The store for that loads with the first such press.
WidgetActionMapper.loadCouponReceiver = async () => {
  const { CouponListStore } = await import('../coupons/lists/CouponListStore')
  return new CouponListStore()
}
