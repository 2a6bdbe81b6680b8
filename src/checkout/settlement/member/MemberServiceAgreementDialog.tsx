/*
 * Shows the member service agreement in a bottom sheet and reports when it is opened and closed.
 * The text comes as paragraphs made of styled pieces; a paragraph's type sets the space above it,
 * and a piece's styleType sets its look.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, Text } from '../../../toolkit'
import { Sheet } from '../Sheet'
import { memberAgreementParagraphs } from './memberAgreementParagraphs'

/** `onDialogHide` follows the sheet's own controls, not a press beside it. */
export function MemberServiceAgreementDialog({ onDialogHide }: { onDialogHide: () => void }) {
  const close = () => {
    hideModal()
    onDialogHide()
  }
  // Texts serve as keys, so the first pieces of the paragraphs must differ from one another, as
  // must the pieces within a paragraph. Each paragraph needs at least one piece.
  return (
    <Sheet title="会员服务协议" height={getPt(1060)} onClose={close} onConfirm={close}>
      <ScrollView contentContainerStyle={styles.page}>
        {memberAgreementParagraphs.map(({ type, content }) => (
          <Text key={content[0].text} style={[spans.common, spaces[type]]}>
            {content.map(({ styleType, text }) => (
              <Text key={text} style={[spans.common, spans[styleType]]}>
                {text}
              </Text>
            ))}
          </Text>
        ))}
      </ScrollView>
    </Sheet>
  )
}

const onServiceDialogHide = () => reportClick(categoryConf.SETTLE_SERVICE_AGREEMENT_CLOSE)

export function showMemberAgreementDialog() {
  showModal(<MemberServiceAgreementDialog onDialogHide={onServiceDialogHide} />, { position: 'bottom' })
  reportClick(categoryConf.SETTLE_SERVICE_AGREEMENT)
}

/**
 * The names here have to match the paragraph types, just as those in spans match the style types.
 */
const spaces = StyleSheet.create({
  date: { marginTop: 0 },
  warn: { marginTop: getPt(10) },
  title: { marginTop: getPt(40) },
  content: { marginTop: getPt(8) },
  contact: { marginTop: getPt(24) }
})

/**
 * "common" is applied first and the piece's own style after it, so "mini" replaces the font size
 * but keeps the common line height.
 */
const spans = StyleSheet.create({
  common: { fontSize: FontSizes.f26, lineHeight: getPt(42), color: Colors.text.titleGray },
  bold: { fontWeight: '600' },
  red: { color: Colors.priceRed },
  mini: { fontSize: FontSizes.f22 }
})

const styles = StyleSheet.create({ page: { paddingHorizontal: getPt(32), paddingBottom: getPt(100) } })
