/*
 * Hands the agreement's name and address to the shared PDF screen as they come. Without an address
 * that screen shows its empty layout.
 */
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { PdfScreen } from './PdfScreen'

/** An agreement that exists as a PDF. */
class ProtocolPage extends BasePage<{ protocalName?: string; protocalUrl?: string }> {
  override renderPageContent() {
    const { protocalName, protocalUrl } = this.props
    return <PdfScreen title={protocalName} url={protocalUrl} onError={console.debug} />
  }
}

export default defineScene(ProtocolPage)
