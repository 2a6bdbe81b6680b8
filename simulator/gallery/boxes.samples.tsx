/*
 * Samples of the kit's controls and layout boxes. Presses answer with a toast that names what was
 * hit, which shows which part of a control took the press. Only the first check box has its state
 * kept here.
 */
import { useState } from 'react'
import { CenterTouchable } from '../../src/kit/controls/CenterTouchable'
import { CheckBox } from '../../src/kit/controls/CheckBox'
import { GradientButton } from '../../src/kit/controls/GradientButton'
import { RowBox } from '../../src/kit/controls/RowBox'
import { SpacingBox } from '../../src/kit/controls/SpacingBox'
import { WrapFlowBox } from '../../src/kit/controls/WrapFlowBox'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, Text, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

/**
 * Three ways to use a check box: governed by the state here, left to itself while reporting each
 * change, and left to itself with a tick to begin with.
 */
function Choice() {
  const [checked, setChecked] = useState(true)
  return (
    <View style={[styles.white, styles.row]}>
      <CheckBox checked={checked} onSelect={setChecked} />
      <CheckBox onSelect={() => Toast.show('自己记住')} />
      <CheckBox defaultChecked />
    </View>
  )
}

/**
 * In the RowBox sample the first row has one handler for the whole box, and the second has a
 * handler for each end. The toasts tell them apart.
 */
export default {
  CenterTouchable: () => (
    <CenterTouchable style={styles.touchable} onPress={() => Toast.show('按下')}>
      <Text>再次购买</Text>
    </CenterTouchable>
  ),
  'RowBox: whole row, both ends': () => (
    <>
      <RowBox
        touchable="box"
        height={48}
        style={[styles.padded, styles.lined]}
        renderLeft={<Text>配送方式</Text>}
        renderRight={<Text style={styles.value}>送货上门</Text>}
        onBoxViewPress={() => Toast.show('整行')}
      />
      <RowBox
        touchable="all"
        height={48}
        style={styles.padded}
        renderLeft={<Text>优惠券</Text>}
        renderRight={<Text style={styles.value}>2 张可用</Text>}
        onLeftViewPress={() => Toast.show('左边')}
        onRightViewPress={() => Toast.show('右边')}
      />
    </>
  ),
  // The text inside says that an empty box draws nothing, so the sample needs a child to show its
  // margin and padding.
  SpacingBox: () => (
    <SpacingBox margin={12} padding={16} borderRadius={8}>
      <Text>四周留白，空着时什么也不画</Text>
    </SpacingBox>
  ),
  CheckBox: Choice,
  // The last button is disabled but still has a handler. Its toast says that it should not appear,
  // so seeing it means that a disabled button took a press.
  GradientButton: () => (
    <View style={[styles.white, styles.row]}>
      <GradientButton desc="立即购买" onPress={() => Toast.show('购买')} />
      <GradientButton desc="支付定金" subDes="预计 6 月 18 日发货" colorArr={['#FF7070', '#EE3333']} />
      <GradientButton desc="已售罄" enable={false} onPress={() => Toast.show('不该出现')} />
    </View>
  ),
  // Tags of different lengths, enough of them to go beyond one line on a phone's width and show
  // the wrapping.
  WrapFlowBox: () => (
    <WrapFlowBox style={[styles.white, styles.tags]}>
      {['十字对开门', '一级能效', '零度保鲜', '制冰', '超薄', '风冷无霜', '智能控温'].map((tag) => (
        <Text key={tag} style={styles.tag}>
          {tag}
        </Text>
      ))}
    </WrapFlowBox>
  )
} satisfies Samples

/**
 * Only the first of the two rows uses lined, so a single hairline parts them.
 */
const styles = StyleSheet.create({
  white: { padding: 12, backgroundColor: '#fff' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
  touchable: { height: 44, marginHorizontal: 12, borderRadius: 6, backgroundColor: '#fff' },
  padded: { paddingHorizontal: 14 },
  lined: { borderBottomWidth: StyleSheet.hairlineWidth },
  value: { color: '#999999' },
  tags: { gap: 8 },
  tag: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 4, fontSize: 12, backgroundColor: '#F0FAFB' }
})
