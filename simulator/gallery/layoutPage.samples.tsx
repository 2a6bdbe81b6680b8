/*
 * Shows the parts that float over or pop up on a layout page: popups, the guide with its way to
 * the top, the float icon, the notification bar and the hover button. Evaluating the module
 * injects the login state manager before any sample renders. Samples that depend on scrolling sit
 * in `LongPage`, which reports its offset to a callback; the callback passes it on through a ref,
 * so scrolling causes no render of the sample itself.
 */
import { type ReactNode, useRef } from 'react'
import { PAGE_TYPE } from '../../src/foundation/enums/Guide4LoginEnums'
import { LoginInjector } from '../../src/foundation/inject/points'
import { getPt } from '../../src/foundation/theme/Theme'
import { BootstrapButton } from '../../src/layout/page/BootstrapButton'
import { FloatIcon } from '../../src/layout/page/FloatIcon'
import { GuideAndGoTop } from '../../src/layout/page/GuideAndGoTop'
import { HoverButton } from '../../src/layout/page/HoverButton'
import { MarketingPopup, type PopupRequest } from '../../src/layout/popup/MarketingPopup'
import '../../src/shell/injectorSetup'
import { loginStateManager } from '../../src/shell/login/loginStateManager'
import { Toast } from '../../src/shell/overlay/Toast'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import { drawing } from '../services/samples/drawing'
import type { Samples } from './Gallery'

// The gallery opens without the shop's start-up.
LoginInjector.inject(loginStateManager)

/**
 * Jump targets travel as JSON text: `toLayout(9002)` gives `{"actionID":102008,"layoutId":9002}`.
 */
const toLayout = (layoutId: number) => JSON.stringify({ actionID: 102008, layoutId })

/**
 * Brings its own picture and jump target, unlike the other requests, which are plain numbers.
 */
const ownPicture: PopupRequest = {
  businessType: 'common',
  extraParam: { popupImageUrl: drawing('gift', 622, 700, '登录有礼', 1), jumpPage: toLayout(9002) }
}

/**
 * The keys serve both as button labels and as React keys, so they must differ from one another.
 */
const requests: Record<string, PopupRequest> = {
  焕新季: 4101,
  会员日: 4102,
  没有的活动: 4199,
  页面自己的图片: ownPicture
}

/**
 * All the buttons share one mounted popup. Each press hands its request to `activatePopup`, and
 * the outcome comes back through the two callbacks: one when it fails, one with the `closeType`
 * when it closes.
 */
function Popups() {
  const popup = useRef<MarketingPopup>(null)
  return (
    <View style={styles.buttons}>
      {Object.entries(requests).map(([label, request]) => (
        <TouchableOpacity key={label} style={styles.button} onPress={() => popup.current?.activatePopup(request)}>
          <Text>{label}</Text>
        </TouchableOpacity>
      ))}
      <MarketingPopup
        ref={popup}
        layoutId={9001}
        failCallback={() => Toast.show('现在不显示')}
        closePopupCallback={({ closeType }) => Toast.show(`关闭方式 ${closeType}`)}
      />
    </View>
  )
}

/** A long page with something that follows its scrolling. */
function LongPage({ onScroll, children }: { onScroll?: (offset: number) => void; children: ReactNode }) {
  // The frame is 300 high and cuts off its overflow, while sixty padded lines run far beyond it,
  // so there is always something to scroll. The children come after the `ScrollView`, as siblings,
  // so they don't move with the lines. Without `onScroll` the offset is simply dropped, as in the
  // `HoverButton` sample.
  return (
    <View style={styles.page}>
      <ScrollView onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}>
        {Array.from({ length: 60 }, (_none, row) => (
          <Text key={row} style={styles.line}>
            第 {row + 1} 行
          </Text>
        ))}
      </ScrollView>
      {children}
    </View>
  )
}

/**
 * `getPt(350)` is the threshold handed over for the offsets that `setScrollY` reports. Going to
 * the top merely shows a toast here; the list stays where it is.
 */
function Guide({ isLogin }: { isLogin: boolean }) {
  const guide = useRef<GuideAndGoTop>(null)
  return (
    <LongPage onScroll={(offset) => guide.current?.setScrollY(offset)}>
      <GuideAndGoTop
        ref={guide}
        pageType={PAGE_TYPE.SHOP_PAGE}
        isLogin={isLogin}
        thresholdValue={getPt(350)}
        goToTop={() => Toast.show('回到顶部')}
      />
    </LongPage>
  )
}

function Icon() {
  const icon = useRef<FloatIcon>(null)
  // One jump target serves the tourist, the new user and the old user, so the pictures are what
  // tells the three apart.
  const jump = { link: toLayout(9002) }
  return (
    <LongPage onScroll={(offset) => icon.current?.setScrollY(offset)}>
      <FloatIcon
        ref={icon}
        layoutId={9001}
        floatIconObj={{
          touristImg: drawing('gift', 140, 140, '登录有礼', 4),
          newUserImg: drawing('gift', 140, 140, '新人礼', 1),
          oldUserImg: drawing('coupon', 140, 140, '回购券', 2),
          touristJumpConfig: jump,
          newUserJumpConfig: jump,
          oldUserJumpConfig: jump
        }}
      />
    </LongPage>
  )
}

export default {
  MarketingPopup: Popups,
  'GuideAndGoTop for a visitor': () => <Guide isLogin={false} />,
  'GuideAndGoTop for a user': () => <Guide isLogin />,
  BootstrapButton: () => (
    <BootstrapButton
      canClose
      text="开启消息通知，接收优惠券过期提醒"
      btnText="去开启"
      containerStyle={styles.bar}
      onPress={() => Toast.show('去开启')}
    />
  ),
  FloatIcon: Icon,
  // `content` is JSON within JSON: `link` holds a string that is itself serialized, so it has to
  // be parsed a second time.
  HoverButton: () => (
    <LongPage>
      <HoverButton
        image={drawing('coupon', 100, 100, '', 1)}
        name="领券"
        content={JSON.stringify({ link: JSON.stringify({ actionID: 108002 }) })}
      />
    </LongPage>
  )
} satisfies Samples

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12, backgroundColor: '#fff' },
  button: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 4, backgroundColor: '#F0F2F7' },
  page: { height: 300, backgroundColor: '#fff', overflow: 'hidden' },
  line: { padding: 12 },
  bar: { marginHorizontal: 10 }
})
