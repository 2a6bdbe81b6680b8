/*
 * Shows what is agreed on besides the price: the delivery day, the invoice and, for a pre-sale,
 * its rule. It keeps no state of its own; values come from the settlement and its store, and
 * changes go back through the settlement's handlers or the callbacks passed in.
 */
import { observer } from 'mobx-react'
import type { Ref } from 'react'
import { DelayDeliveryPicker } from '../../delivery/DelayDeliveryPicker'
import { InvoiceEntryRow } from '../../invoice/InvoiceEntryRow'
import { PreSaleRule } from '../presale/PreSaleRule'
import { MySectionBox } from '../rows/parts'
import type { Settlement } from '../Settlement'
import { dayText } from '../store/previewTexts'

interface TermsSectionProps {
  settlement: Settlement
  /**
   * Empty while the invoice row isn't drawn, as for a partner's right or an order code, so its
   * holder has to expect null.
   */
  invoiceRow: Ref<InvoiceEntryRow>
  showInvoiceModel: (show: boolean) => void
  /** An invoice needs an address. */
  showTipsModel: () => void
}

/** The day of delivery, the invoice and the pre-sale agreement. */
export const TermsSection = observer(({ settlement, invoiceRow, ...invoicePresses }: TermsSectionProps) => {
  const { hasOrderCode, isPreSale, isThirdParty } = settlement
  // The balance is null until its own preview has been answered, hence the optional reads below.
  const { order, balance } = settlement.store
  if (isThirdParty) return null
  // The day can be picked only without an order code and where the order shows an address. A
  // pre-sale also needs its preSaleDays, whose start and end go before the order's own times.
  return (
    <MySectionBox>
      {order.showAddress && !hasOrderCode && (!isPreSale || order.preSaleDays) && (
        <DelayDeliveryPicker
          delayDeliverCurrentTime={order.delayDeliverCurrentTime}
          delayDeliveryBeginTime={order.preSaleDays?.preSaleStartDate ?? order.delayDeliveryBeginTime}
          delayDeliveryEndTime={order.preSaleDays?.preSaleEndDate ?? order.delayDeliveryEndTime}
          selectedTime={settlement.delayDeliverySelectedTime}
          onDeliverySelected={settlement.onDeliverySelected}
        />
      )}
      {!hasOrderCode && (
        <InvoiceEntryRow
          ref={invoiceRow}
          currentAddress={settlement.currentDefalutAddress}
          invoiceForm={settlement.invoice.invoiceForm ?? {}}
          {...invoicePresses}
        />
      )}
      {isPreSale && (
        <PreSaleRule
          hasOrderCode={hasOrderCode}
          preSaleDelayDeliverTime={dayText(balance?.delayDeliverTime)}
          preSaleInvoiceTypeDesc={balance?.invoiceTypeDesc}
          preSaleInvoiceTitle={balance?.invoiceTitle}
          isAccepted={settlement.preSaleRuleType}
          change={settlement.acceptPreSaleRule}
        />
      )}
    </MySectionBox>
  )
})
