/*
 * Draws one of three fixed lists of notes as dotted lines, picked by the about key. The texts are
 * put together once, when the module loads, with the service hotline filled in.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { serviceHotline } from '../../settings'
import { StyleSheet, Text, View } from '../../toolkit'

/**
 * The keys are also the allowed values of about, so a new list becomes available to callers just
 * by being added here.
 */
const notes = {
  electronic: ['电子普通发票与纸质普通发票具有同等法律效力，可支持报销入账'],
  vatSpecial: [
    '增值税专用发票暂只支持纸质发票；',
    `默认纸质发票邮寄地址为商品收货地址，如需更改发票寄送地址，请在提交订单后联系客服 ${serviceHotline}；`,
    '发票一经寄出概不支持修改地址。'
  ],
  general: [
    '1.订单完成时30天内申请开具发票；',
    '2.已经开具过的电子发票的订单无法再次开票的；',
    '3.电子发票是税务局认可的有效收付款凭证，具有售后维权的法律效力，可用作单位报销使用。个人用户选择开具电子发票后无法换取个人抬头的普通纸质发票；',
    '4.申请开具增值税专用发票，请认真校对开票信息、收票地址，不受理重开增值税专用发票的要求；',
    `5.收票地址与商品收货地址不一致，联系${serviceHotline}客服热线提供收票地址。`
  ]
}

/** The small print of the invoice editor. */
export function InvoiceNotes({ about }: { about: keyof typeof notes }) {
  // Each text serves as its own React key, so no list may hold the same text twice.
  return (
    <View style={styles.notes}>
      {notes[about].map((text) => (
        <View key={text} style={styles.line}>
          <View style={styles.dot} />
          <Text style={styles.text}>{text}</Text>
        </View>
      ))}
    </View>
  )
}

/**
 * A margin of 15 centres the dot of 6 on the first text line of 36: (36 - 6) / 2 = 15.
 */
const styles = StyleSheet.create({
  notes: { gap: getPt(6), marginTop: getPt(20) },
  line: { flexDirection: 'row', gap: getPt(12) },
  dot: {
    width: getPt(6),
    height: getPt(6),
    marginTop: getPt(15),
    borderRadius: getPt(3),
    backgroundColor: Colors.text.tipsGrayLight
  },
  text: { flex: 1, fontSize: getPt(24), lineHeight: getPt(36), color: Colors.text.tipsGray }
})
