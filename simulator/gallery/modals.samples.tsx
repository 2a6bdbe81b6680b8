/*
 * Shows the dialogs of the kit, from the bare base class to ready-made messages and the awaited
 * `ask`. Each component keeps its dialogs mounted inside `Openers` and holds refs to them; the
 * labelled actions open them through `show`. Two small subclasses supply the content that the base
 * classes leave to be overridden.
 */
import { useRef } from 'react'
import { AbstractDialog } from '../../src/kit/modal/AbstractDialog'
import { ask } from '../../src/kit/modal/ask'
import { BaseModal, type ContentPosition } from '../../src/kit/modal/BaseModal'
import { MessageDialog } from '../../src/kit/modal/MessageDialog'
import { MyMessageDialog } from '../../src/kit/modal/MyMessageDialog'
import { pictures } from '../../src/settings'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, Text, View } from '../../src/toolkit'
import type { Samples } from './Gallery'
import { Openers } from './Openers'

/**
 * Thirty numbered lines, to see how a dialog copes with a text that is longer than usual.
 */
const terms = Array.from({ length: 30 }, (_, line) => `${line + 1}. 活动商品以页面展示的价格为准，数量有限。`).join(
  '\n'
)

/**
 * Overrides the whole content of the modal, so the white box and its margins come from here.
 */
class Note extends BaseModal {
  override renderModalContent() {
    return (
      <View style={styles.note}>
        <Text>按旁边的暗处或返回键关闭</Text>
      </View>
    )
  }
}

/**
 * Overrides the content alone; the buttons arrive as a prop from `Buttons`.
 */
class Choice extends AbstractDialog {
  override renderContent() {
    return <Text style={styles.choice}>三个按钮，长名称会缩短</Text>
  }
}

/**
 * Tells a press beside the dialog from other ways of closing, by the flag passed to `onDismiss`.
 */
const dismissed = ({ isBackgroundPress }: { isBackgroundPress: boolean }) =>
  Toast.show(isBackgroundPress ? '从旁边关闭' : '由按钮关闭')

function Places() {
  // The hooks sit in a literal of fixed size, so they run in the same order on every render.
  // Adding a place means adding a ref here and a position in `places`.
  const notes = {
    上面: useRef<Note>(null),
    中间: useRef<Note>(null),
    下面: useRef<Note>(null)
  }
  const places: ContentPosition[] = ['top', 'center', 'bottom']
  // `Object.entries` keeps the order in which these labels are written, which is what lets
  // `places[index]` pair 上面 with `top`, 中间 with `center` and 下面 with `bottom`.
  const entries = Object.entries(notes)
  return (
    <Openers actions={Object.fromEntries(entries.map(([label, note]) => [label, () => note.current?.show()]))}>
      {entries.map(([label, note], index) => (
        <Note key={label} ref={note} contentPosition={places[index]} onDismiss={dismissed} />
      ))}
    </Openers>
  )
}

function Buttons() {
  const dialog = useRef<Choice>(null)
  // The long middle title tries the shortening, and the last button has a colour of its own.
  // Whichever is pressed, the shared `onPress` hides the dialog.
  const buttons = [{ title: '取消' }, { title: '加入购物车并继续逛' }, { title: '立即购买', color: '#EE3333' }]
  return (
    <Openers actions={{ 三个按钮: () => dialog.current?.show() }}>
      <Choice ref={dialog} buttons={buttons} onPress={() => dialog.current?.hide()} />
    </Openers>
  )
}

function Messages() {
  const full = useRef<MessageDialog>(null)
  const long = useRef<MessageDialog>(null)
  return (
    <Openers actions={{ 图标和链接: () => full.current?.show(), 很长的说明: () => long.current?.show() }}>
      <MessageDialog
        ref={full}
        icon={pictures.loginGift}
        title="新人礼包已到账"
        message="188 元优惠券已放入您的账户，7 天内有效。"
        link="查看我的优惠券"
        onLinkPress={() => Toast.show('打开优惠券')}
      />
      <MessageDialog ref={long} title="活动规则" message={terms} horizontalPosition="START" showButton={false} />
    </Openers>
  )
}

function MyMessages() {
  const dialog = useRef<MyMessageDialog>(null)
  // Passes its arguments on unchanged. The type is taken from the class, so a changed signature of
  // `show` surfaces in the calls below.
  const show: MyMessageDialog['show'] = (...words) => dialog.current?.show(...words)
  return (
    <Openers
      actions={{
        // The title is left `undefined`, so the sentence goes in as the message.
        一句话: () => show(undefined, '确定要删除这 3 件商品吗？'),
        只有标题: () => show('确定要清空购物车吗？'),
        标题和说明: () => show('删除商品', '删除后可以在“猜你喜欢”里找回它们。'),
        // The third argument is skipped to reach the list of buttons. The handler of the second
        // button shows a toast and does nothing to hide the dialog.
        自己的按钮: () =>
          show('澜币不足', '完成任务可以得到更多澜币。', undefined, [
            { title: '我知道了' },
            { title: '去赚澜币', onPress: () => Toast.show('不会自己关闭') }
          ])
      }}
    >
      <MyMessageDialog ref={dialog} onDismiss={dismissed} />
    </Openers>
  )
}

/**
 * Waits for the answer, and a falsy one ends it silently.
 */
async function askToDelete() {
  if (await ask('确定删除吗？', { yes: '删除' })) Toast.show('已删除')
}

export default {
  BaseModal: Places,
  AbstractDialog: Buttons,
  MessageDialog: Messages,
  MyMessageDialog: MyMessages,
  'ask, which needs no dialog of its own': () => <Openers actions={{ 删除: askToDelete }} />
} satisfies Samples

const styles = StyleSheet.create({
  note: { alignSelf: 'center', margin: 40, padding: 24, borderRadius: 12, backgroundColor: '#fff' },
  choice: { margin: 40 }
})
