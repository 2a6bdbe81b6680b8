/*
 * Shows the agreement line of a pre-sale and, at the balance stage, the delivery day and invoice
 * that can no longer be changed. Acceptance is held by the parent: the tick reports the wanted
 * value and waits to be rendered again. Pressing the sentence opens the agreement and doesn't
 * touch the tick.
 */
import { useRef } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { RowBox } from '../../../kit/controls/RowBox'
import fixedTick from '../../../sources/icons/selected.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Row, SECTION_INSET, Tick, texts } from '../rows/parts'
import { PreSaleAgreementModal } from './PreSaleAgreementModal'

interface PreSaleRuleProps {
  /** The balance: the agreement was accepted with the deposit, and day and invoice are fixed. */
  hasOrderCode: boolean
  preSaleDelayDeliverTime?: string
  preSaleInvoiceTypeDesc?: string | null
  preSaleInvoiceTitle?: string | null
  /**
   * Ignored once there is an order code, because a faded, unpressable tick is drawn then whatever
   * this says.
   */
  isAccepted: boolean
  /**
   * Receives the new value, not a bare signal to toggle.
   */
  change: (isAccepted: boolean) => void
}

const Fixed = ({ label, value }: { label: string; value: string }) => (
  <Row label={label} height={100}>
    <Text numberOfLines={1} style={texts.plain}>
      {value}
    </Text>
  </Row>
)

export function PreSaleRule(props: PreSaleRuleProps) {
  const { hasOrderCode, preSaleDelayDeliverTime: day, isAccepted, change } = props
  // The invoice row needs both parts: title "A" and kind "B" give "A-B", and if either is missing
  // or empty the row is left out.
  const { preSaleInvoiceTitle: title, preSaleInvoiceTypeDesc: kind } = props
  // Stays null until the modal at the end of the tree has mounted, hence the optional call on
  // press.
  const agreement = useRef<PreSaleAgreementModal>(null)
  return (
    <View style={styles.rows}>
      {hasOrderCode && day ? <Fixed label="延迟发货" value={day} /> : null}
      {hasOrderCode && title && kind ? <Fixed label="发票" value={`${title}-${kind}`} /> : null}
      <RowBox
        height={getPt(100)}
        renderLeft={
          <TouchableOpacity hitSlop={getPt(20)} onPress={() => agreement.current?.show()}>
            <Text style={texts.plain}>
              我已知悉并同意<Text style={texts.red}>《预售服务协议告知书》</Text>
            </Text>
          </TouchableOpacity>
        }
        renderRight={
          hasOrderCode ? (
            <Image source={fixedTick} accessibilityLabel="已同意" style={styles.fixed} />
          ) : (
            <Tick label="同意预售服务协议" isOn={isAccepted} hitSlop={getPt(30)} onPress={() => change(!isAccepted)} />
          )
        }
      />
      <PreSaleAgreementModal ref={agreement} />
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: SECTION_INSET },
  fixed: { width: getPt(32), height: getPt(32), opacity: 0.4 }
})
