/*
 * Opens the overlays that live outside the page: toasts, the loading layer, the global modal and
 * the two alert boxes. Apart from `Toast`, they are reached through global functions, not imports,
 * and two overlay modules are imported purely for their effects. Every sample is a row of buttons
 * whose presses make the calls.
 */
import { useEffect } from 'react'
import '../../src/shell/overlay/GlobalModal'
import '../../src/shell/overlay/LoadingLayout'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, Text, View } from '../../src/toolkit'
import type { Samples } from './Gallery'
import { Openers } from './Openers'

const question = '确定要取消这个订单吗？取消后优惠券会退回到您的账户。'
const terms = Array.from({ length: 40 }, (_, line) => `${line + 1}. 活动商品以页面展示的价格为准。`).join('\n')

function Loading() {
  // `showGlobalLoading` runs at the press, and the function it returns is what the timer calls
  // four seconds later. `show(true)` itself only builds the handler.
  const show = (canBackgroundTouch: boolean) => () => setTimeout(showGlobalLoading(canBackgroundTouch), 4000)
  return <Openers actions={{ 加载: show(true), 加载并锁定: show(false) }} />
}

function ModalHost() {
  // The modal isn't a child of this component, so unmounting wouldn't take it away; the cleanup
  // hides it when the sample is left.
  useEffect(() => () => hideModal(), [])
  const content = (
    <View style={styles.content}>
      <Text>配送说明</Text>
    </View>
  )
  return (
    <Openers
      actions={{
        底部内容: () => showModal(content),
        居中内容: () => showModal(content, { position: 'center' })
      }}
    />
  )
}

export default {
  Toast: () => (
    <Openers
      actions={{
        提示: () => Toast.show('已加入购物车'),
        长提示: () => Toast.show('当前网络环境较差，请稍后再试。如果问题一直存在，请联系客服或者在设置中检查网络权限')
      }}
    />
  ),
  'LoadingLayout, for four seconds': Loading,
  GlobalModal: ModalHost,
  'CenterAlertBox, myAlert': () => (
    <Openers
      actions={{
        一个按钮: () => myAlert('订单已提交'),
        // The fourth argument is skipped to reach the label of the second button.
        居中确认: () => myAlert(question, '取消订单', '确定取消', undefined, '再想想'),
        很长: () => myAlert(terms, '活动规则', '我知道了')
      }}
    />
  ),
  'BottomAlertBox, alert2': () => (
    <Openers
      actions={{
        底部一个按钮: () => alert2('订单已提交'),
        底部确认: () => alert2(question, '取消订单', '确定取消', undefined, '再想想')
      }}
    />
  )
} satisfies Samples

const styles = StyleSheet.create({
  content: { padding: 24, alignItems: 'center', backgroundColor: '#fff' }
})
