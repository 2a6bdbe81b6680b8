/*
 * Offers a small button that opens a bottom sheet with the rules of a coupon. The sheet is an
 * element made at the press and handed to `CouponPackPopup`, which keeps it as its content and
 * shows it. The cross and the confirm button both just hide the popup again.
 */
import { useRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { CloseButton } from '../../kit/modal/CloseButton'
import { ScrollView, type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from '../../toolkit'
import { CouponPackPopup } from './CouponPackPopup'

/**
 * Rules are plain texts that may repeat, so the index serves as the key; the rows hold no state
 * that could move to another rule.
 */
function RulesSheet({ ruleList, onClose }: { ruleList: string[]; onClose: () => void }) {
  return (
    <BottomPanel style={styles.sheet}>
      <Text style={styles.title}>优惠券使用规则</Text>
      <CloseButton onPress={onClose} />
      <ScrollView contentContainerStyle={styles.rules}>
        {ruleList.map((rule, index) => (
          <Text key={index} style={styles.rule}>
            {rule}
          </Text>
        ))}
      </ScrollView>
      <GradientButton desc="确定" containerStyle={styles.confirm} onPress={onClose} />
    </BottomPanel>
  )
}

/** The small button "规则" with its sheet. `style` says where on its widget it lies. */
export function CouponRules({ ruleList, style }: { ruleList: string[]; style: StyleProp<ViewStyle> }) {
  const popup = useRef<CouponPackPopup>(null)
  // If the ref is empty, `?.` skips the arguments as well, so `popup.current.onClose` isn't read
  // from null. An open sheet keeps the rules it was opened with; a changed `ruleList` shows at the
  // next press.
  const open = () => popup.current?.show(<RulesSheet ruleList={ruleList} onClose={popup.current.onClose} />)
  return (
    <>
      <TouchableOpacity style={[styles.button, style]} hitSlop={getPt(10)} onPress={open}>
        <Text style={styles.buttonText}>规则</Text>
      </TouchableOpacity>
      <CouponPackPopup ref={popup} />
    </>
  )
}

/**
 * The button is absolute but has no offsets of its own; the caller's `style` comes last in the
 * array and supplies them. Its radius of 21 is half its height, which makes the ends round.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(72),
    height: getPt(42),
    borderRadius: getPt(21),
    backgroundColor: Colors.transparent20
  },
  buttonText: { fontSize: FontSizes.f20, color: Colors.white },
  sheet: { height: getPt(1060), maxHeight: '90%' },
  title: {
    fontSize: FontSizes.f34,
    lineHeight: getPt(112),
    fontWeight: '500',
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  rules: { rowGap: getPt(20), paddingHorizontal: getPt(40) },
  rule: { fontSize: FontSizes.f28, lineHeight: getPt(44), color: Colors.text.contentGray },
  confirm: { marginVertical: getPt(20), marginHorizontal: getPt(40) }
})
