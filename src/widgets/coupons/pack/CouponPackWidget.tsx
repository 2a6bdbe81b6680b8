/*
 * Connects the store of a pack to its two appearances: the tile that lists the coupons, and the
 * picture that opens them in a popup. useReloadForUser runs the store's load with the current
 * configuration, and as an observer the component draws again when the store shows something new.
 * A press claims through the store, and the popup gets its dialog only after a success.
 */
import { observer } from 'mobx-react'
import { useRef, useState } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import type { RendererProps } from '../../../layout/container/renderer'
import { couponPackTypeConf } from '../../../layout/model/widgetTypes'
import { StyleSheet, TouchableOpacity, View } from '../../../toolkit'
import { useReloadForUser } from '../../useReload'
import { CouponPackPopup } from '../CouponPackPopup'
import { CouponRules } from '../CouponRules'
import { ClaimedPackDialog } from './ClaimedPackDialog'
import { CouponPackTile } from './CouponPackTile'
import { CouponPackWidgetStore } from './CouponPackWidgetStore'

/** Coupons that one press claims together: a panel that lists them, or a picture that shows them in a dialog. */
export const CouponPackWidget = observer(function CouponPackWidget(props: Partial<RendererProps<'COUPON_PACK'>>) {
  const { couponPackType, unReceivedMainImg, unReceivedSubImg, receivedImg } = props
  // The initializer runs once, so the store and what it has loaded outlive later renders.
  const [store] = useState(() => new CouponPackWidgetStore())
  const popup = useRef<CouponPackPopup>(null)
  useReloadForUser(() => store.reLoad(props.itemList, props.couponPackId), props.refreshFlag)

  // The tile layout renders no popup, so the ref is null there and this does nothing.
  const hideModal = () => popup.current?.hide()
  const links = {
    onUse(key: number) {
      hideModal()
      props.onItemPress?.({ key })
    },
    onShowAll() {
      hideModal()
      props.onMorePress?.()
    }
  }
  const claim = async () => {
    // The tile needs no more than the claim, as it redraws from the store. The dialog gets the
    // coupons as they are at this moment, so the store has to update them before it answers.
    if (!(await store.getCouponPackReceived()) || couponPackType !== couponPackTypeConf.POPUP) return
    popup.current?.show(
      <ClaimedPackDialog {...links} ground={receivedImg} coupons={store.uiObj.coupons} onClose={hideModal} />
    )
  }

  if (couponPackType === couponPackTypeConf.TILE) {
    const images = { unReceivedMainImg, unReceivedSubImg, receivedImg }
    return <CouponPackTile {...images} {...links} pack={store.dataValid ? store.uiObj : undefined} onClaim={claim} />
  }
  if (!unReceivedMainImg) return null
  return (
    <View>
      <TouchableOpacity accessibilityLabel="领取券包" onPress={claim}>
        <BaseImage source={unReceivedMainImg} style={styles.picture} />
      </TouchableOpacity>
      <CouponRules ruleList={store.uiObj.ruleList} style={styles.rules} />
      <CouponPackPopup ref={popup} />
    </View>
  )
})

const styles = StyleSheet.create({
  picture: { width: getPt(750) },
  rules: { top: getPt(32), right: getPt(32) }
})
