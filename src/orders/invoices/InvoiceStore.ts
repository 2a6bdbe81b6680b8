/*
 * Loads one of the two invoice lists page by page and sends applications for an invoice. The
 * status given to the constructor picks the list for the store's whole life. fetchList hands the
 * request to the list adapter together with listPicker, which turns a reply into rows;
 * savePreviewInvoiceForm reloads the list unless the service refused.
 */
import type { InvoiceForm } from '../../checkout/invoice/invoiceForm'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { ResultPage } from '../../foundation/net/results'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import type { Id } from '../../foundation/util/ids'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { skuImgStore } from '../aftersales/skuImgStore'
import { checkOrder } from '../core/checkOrder'
import { applyRequestOf, type InvoiceOrderRecord } from './invoiceRecords'

type InvoicePage = ResultPage<InvoiceOrderRecord> | null

declare global {
  interface ApiResults {
    INVOICE_LIST: InvoicePage
  }
}

/**
 * The values go out as the invoiceStatus of the list request.
 */
export const invoiceLists = { WITHOUT_INVOICE: 0, INVOICED: 1 } as const

const PAGE_SIZE = 10

/** The orders without an invoice, or those with one. */
export class InvoiceStore extends BaseListStore<InvoiceOrderRecord> {
  override readonly listAdapter = new ListAdapter<InvoiceOrderRecord>(this)

  constructor(private readonly invoiceStatus: number) {
    super()
  }

  /**
   * Without a user code nothing is asked for, and the rows stay as they are.
   */
  async fetchList() {
    const userCode = (await loginStore.checkLogin())?.userInfo?.userCode
    if (!userCode) return
    const { invoiceStatus } = this
    // An application may have been taken since the last load began.
    this.listAdapter.drop()
    await this.listAdapter.fetchDataList(
      ApiCatalog.INVOICE_LIST(userCode),
      PAGE_SIZE,
      { invoiceStatus },
      this.listPicker
    )
  }

  readonly listPicker = ({ result }: { result?: InvoicePage }) => {
    // Entries without an order are dropped first, as the steps below read from order.
    const entries = (result?.list ?? []).filter(({ order }) => order)
    for (const { order } of entries) checkOrder(order)
    // Asks for the images of the whole page's SKUs in one call; an order without goods adds none.
    skuImgStore.requestSkuImg(entries.flatMap(({ order }) => order.orderSkuInfoList ?? []).map(({ skuId }) => skuId))
    return entries
  }

  /** Answers whether the application was taken. */
  async savePreviewInvoiceForm(form: InvoiceForm, orderId?: Id) {
    const call = httpClient.post(ApiCatalog.INVOICE_APPLY, null, applyRequestOf(form, orderId))
    const { kind, ok, desc } = await outcomeOf(call)
    if (kind === 'refusal') Toast.show(desc || '申请失败，请联系客服')
    else this.reloadList() // Even if the reply was lost the order may have its invoice.
    // A refusal has shown its desc above, so this line is left to an accepted application.
    if (ok && desc) Toast.show(desc)
    return ok
  }
}
