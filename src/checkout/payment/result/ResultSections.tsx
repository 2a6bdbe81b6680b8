/*
 * Draws the two blocks of the payment result page from the store's view, without any state of
 * their own. The head's white text relies on the coloured picture that the page lays behind it.
 * HEAD_SHIFT ties the two together: it enters both the head's top padding and the height of that
 * picture, so they move as one.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { NavBarStyles } from '../../../foundation/theme/NavBarStyles'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { BaseImage } from '../../../kit/images/BaseImage'
import { StyleSheet, Text, View } from '../../../toolkit'
import type { PayResultView } from './PaymentResultStore'

interface ResultHeadProps {
  /**
   * The store replaces this object with each result instead of changing its fields, so a new
   * reference means new content.
   */
  view: PayResultView
  onOrder: () => void
  onHome: () => void
}

const HeadButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <CenterTouchable activeOpacity={0.7} style={styles.button} onPress={onPress}>
    <Text style={styles.text}>{title}</Text>
  </CenterTouchable>
)

/** Status, amount and the two ways on, in white on the page's coloured head. */
export function ResultHead({ view, onOrder, onHome }: ResultHeadProps) {
  // The picture appears only on success. At getPt(50) it fits into the row's minimum of getPt(60),
  // so its arrival doesn't push the amount and the buttons down.
  return (
    <View style={styles.head}>
      <View style={[styles.row, styles.statusRow]}>
        {view.resultType === 'success' && <BaseImage source={view.paySuccessImg} size={getPt(50)} />}
        <Text style={styles.status}>{view.payStatusText}</Text>
      </View>
      <Text style={[styles.text, styles.amount]}>{readable`实付 ¥${view.actualPayment}`}</Text>
      <View style={styles.buttons}>
        <HeadButton title="查看订单" onPress={onOrder} />
        <HeadButton title="返回首页" onPress={onHome} />
      </View>
    </View>
  )
}

/**
 * Its texts and picture belong to the view that the store builds in its constructor, so the card
 * can be drawn before any reply.
 */
export function SafetyNotice({ view }: { view: PayResultView }) {
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <BaseImage source={view.safeMessageImg} size={getPt(32)} />
        <Text style={styles.cardTitle}>{view.safeMessageTitle}</Text>
      </View>
      <Text style={styles.cardText}>{view.safeMessage}</Text>
    </View>
  )
}

/** How far the head lies lower than under a plain status bar. */
export const HEAD_SHIFT = NavBarStyles.General.StatusBarHeight

/**
 * Must stay below HEAD_SHIFT, which is read here while the module is evaluated; the components
 * read the styles only when drawn. The button's radius is half its height, which makes its ends
 * round.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', paddingTop: HEAD_SHIFT + getPt(108), paddingBottom: getPt(48) },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(14) },
  statusRow: { minHeight: getPt(60) },
  status: { fontSize: getPt(44), fontWeight: 'bold', lineHeight: getPt(60), color: Colors.white },
  text: { fontSize: getPt(28), color: Colors.white },
  amount: { marginTop: getPt(12) },
  buttons: { flexDirection: 'row', gap: getPt(32), marginTop: getPt(36) },
  button: {
    width: getPt(220),
    height: getPt(68),
    borderWidth: 1,
    borderRadius: getPt(34),
    borderColor: Colors.color_FFFFFF_50,
    backgroundColor: 'rgba(255, 255, 255, 0.16)'
  },
  card: { marginHorizontal: getPt(20), padding: getPt(28), borderRadius: getPt(16), backgroundColor: Colors.white },
  cardTitle: { fontSize: getPt(28), fontWeight: 'bold', color: Colors.text.titleGray },
  cardText: { marginTop: getPt(16), fontSize: getPt(24), lineHeight: getPt(38), color: Colors.text.tipsGray }
})
