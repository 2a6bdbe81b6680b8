/*
 * Shows the pre-sale agreement as a scrollable sheet, one text per paragraph, with headings in
 * bold. It is opened through the inherited `show()` and closes itself with `hide()`.
 */
import { getPt } from '../../../foundation/theme/Theme'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { ScrollView, StyleSheet, Text } from '../../../toolkit'
import { texts } from '../rows/parts'
import { Sheet } from '../Sheet'
import { preSaleAgreement } from './preSaleAgreement'

export class PreSaleAgreementModal extends BaseModal {
  /**
   * The paragraph's text is also its React key, so no two paragraphs in preSaleAgreement may be
   * identical.
   */
  override renderModalContent() {
    return (
      <Sheet title="预售服务协议告知书" onClose={() => this.hide()}>
        <ScrollView contentContainerStyle={styles.page}>
          {preSaleAgreement.map(({ text, isHeading }) => (
            <Text key={text} style={[isHeading ? texts.bold : texts.plain, styles.paragraph]}>
              {text}
            </Text>
          ))}
        </ScrollView>
      </Sheet>
    )
  }
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: getPt(32) },
  paragraph: { marginBottom: getPt(20), lineHeight: getPt(44) }
})
