import { Component } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { ChoiceLine } from '../ChoiceLine'
import type { InvoiceAddress, InvoiceForm } from './invoiceForm'

interface InvoiceEntryRowProps {
  invoiceForm?: InvoiceForm | null
  currentAddress?: InvoiceAddress | null
  showInvoiceModel: (show: boolean) => void
  /** There is no delivery address yet, and an invoice needs one. */
  showTipsModel: () => void
}

function describe({ isElectType, invoiceTitle, companyName }: InvoiceForm) {
  const title = invoiceTitle || companyName
  return title ? `${isElectType ? '电子普通发票' : '增值税发票'}-${title}` : undefined
}

/** The line of the settlement that shows the chosen invoice and asks for its editor. */
export class InvoiceEntryRow extends Component<InvoiceEntryRowProps> {
  readonly press = () => {
    const { currentAddress, showInvoiceModel, showTipsModel } = this.props
    if (!currentAddress) return showTipsModel()
    reportClick(categoryConf.SETTLE_INVOICE)
    showInvoiceModel(true)
  }

  override render() {
    const choice = describe(this.props.invoiceForm ?? {})
    return <ChoiceLine title="发票" choice={choice} placeholder="暂不需要" maxWidth={MAX_WIDTH} onPress={this.press} />
  }
}

/** The kind of the invoice, and 354 for its title. */
const MAX_WIDTH = getPt(180 + 354)
