/*
 * Shows an invoice's document in PdfScreen from the invioceUrl param; a null or absent one is
 * passed on as an empty string.
 */
import { PdfScreen } from '../../content/pdf/PdfScreen'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'

class InvoicePaperPage extends BasePage<{ invioceUrl?: string | null }> {
  override renderPageContent() {
    return <PdfScreen title="查看发票" url={this.props.invioceUrl ?? ''} />
  }
}

export default defineScene(InvoicePaperPage, { own: ['invioceUrl'] })
