/*
 * Shows bottom sheets and input dialogs that are opened through refs by the buttons of `Openers`.
 * The first sheet has content that grows while it is open, the second has no close icon and a
 * title too long for one line. The two dialogs differ in how they start and what they show, but
 * report through the same `tell`.
 */
import { useRef, useState } from 'react'
import { InputDialog } from '../../src/kit/modal/InputDialog'
import { TitledBottomModal } from '../../src/kit/modal/TitledBottomModal'
import { pictures } from '../../src/settings'
import { Toast } from '../../src/shell/overlay/Toast'
import { ScrollView, StyleSheet, Text, TouchableOpacity } from '../../src/toolkit'
import type { Samples } from './Gallery'
import { Openers } from './Openers'

/**
 * Receives the index of the button and the text entered, and shows both.
 */
const tell = (index: number, text: string) => Toast.show(`${index}: ${text}`)

function Sheet() {
  const sheet = useRef<TitledBottomModal>(null)
  const bare = useRef<TitledBottomModal>(null)
  // Lives in the sample and not in the sheet. Pressing a row raises it, which renders the title
  // and the rows anew: from 3 to 4, the title reads 相关商品（4） and a fourth row appears.
  const [count, setCount] = useState(3)
  // Called inside `renderContent`, so the rows are built from the count of the latest render.
  const rows = () =>
    Array.from({ length: count }, (_, index) => (
      <TouchableOpacity key={index} style={styles.row} onPress={() => setCount(count + 1)}>
        <Text>第 {index + 1} 件商品，按一下再加一件</Text>
      </TouchableOpacity>
    ))
  return (
    <Openers actions={{ 相关商品: () => sheet.current?.show(), 没有关闭按钮: () => bare.current?.show() }}>
      <TitledBottomModal
        ref={sheet}
        title={`相关商品（${count}）`}
        renderContent={() => <ScrollView style={styles.list}>{rows()}</ScrollView>}
        onDismiss={({ isBackgroundPress }) => Toast.show(isBackgroundPress ? '从旁边关闭' : '由按钮关闭')}
      />
      <TitledBottomModal
        ref={bare}
        showCloseIcon={false}
        title="一个很长很长的标题，长到在一行里放不下，所以会缩短"
        renderContent={() => <Text style={styles.note}>按旁边的暗处或返回键关闭</Text>}
      />
    </Openers>
  )
}

/**
 * The first dialog opens with a text already filled in through `showWithValue`, the second with
 * plain `show`. The second also hides what is typed and adds an icon and a link with its own
 * callback.
 */
function Inputs() {
  const name = useRef<InputDialog>(null)
  const password = useRef<InputDialog>(null)
  return (
    <Openers
      actions={{ 方案名称: () => name.current?.showWithValue('我的方案'), 密码: () => password.current?.show() }}
    >
      <InputDialog
        ref={name}
        hasClear
        title="方案名称"
        placeholder="请输入方案名称"
        tips="最多 20 个字"
        onPress={tell}
      />
      <InputDialog
        ref={password}
        isHidden
        hasClear
        icon={pictures.loginGift}
        title="支付密码"
        placeholder="请输入密码"
        link="忘记密码"
        onLinkPress={() => Toast.show('找回密码')}
        onPress={tell}
      />
    </Openers>
  )
}

export default { TitledBottomModal: Sheet, InputDialog: Inputs } satisfies Samples

/**
 * The limit on the height makes a grown list scroll inside the sheet instead of stretching it
 * further.
 */
const styles = StyleSheet.create({
  list: { maxHeight: 320 },
  row: { padding: 16, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#E6E6E6' },
  note: { padding: 24, textAlign: 'center' }
})
