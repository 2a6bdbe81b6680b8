/*
 * Opens the PDF given by `pdfLink` in the shared PDF screen, with zoom up to 8 and a back button
 * that pops the page.
 */
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { PdfScreen } from './PdfScreen'

class PdfViewerPage extends BasePage<{ pdfLink?: string; pageTitle?: string }> {
  override renderPageContent() {
    // `||` also replaces an empty title with the default one.
    const { pdfLink, pageTitle } = this.props
    return (
      <PdfScreen
        title={pageTitle || 'PDF阅读器'}
        url={pdfLink}
        maxScale={8}
        onLeftPress={() => NavigationHelper.pop()}
      />
    )
  }
}

export default defineScene(PdfViewerPage)
