/*
 * Draws an optional heading and, below it, a column of paragraphs that can be plain strings or
 * records with a style.
 */
import { Colors } from '../foundation/theme/Colors'
import { FontSizes } from '../foundation/theme/FontSizes'
import { getPt } from '../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../toolkit'

/**
 * The flags are independent: with both set the text is bold and red, with neither it keeps the
 * plain style.
 */
export interface Paragraph {
  description?: string
  boldFont?: boolean
  redFont?: boolean
}

/** What has to be said of a prize or a rule, under a heading. */
export function TextSection({ heading, paragraphs }: { heading?: string; paragraphs: (string | Paragraph)[] }) {
  return (
    <View style={styles.section}>
      {heading ? <Text style={styles.heading}>{heading}</Text> : null}
      {paragraphs.map((one, place) => {
        // A bare string is wrapped, so that one path draws both forms: 'Once a day' becomes {
        // description: 'Once a day' }.
        const { description, boldFont, redFont }: Paragraph = typeof one === 'string' ? { description: one } : one
        // The place in the key keeps equal paragraphs apart: the same text at 0 and 2 still gives
        // two keys.
        return (
          <Text
            key={`${place} ${description}`}
            style={[styles.text, boldFont ? styles.bold : null, redFont ? styles.red : null]}
          >
            {description}
          </Text>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: getPt(8), paddingHorizontal: getPt(32), paddingVertical: getPt(20) },
  heading: { marginBottom: getPt(4), fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray },
  text: { fontSize: FontSizes.f26, lineHeight: getPt(42), color: Colors.text.contentGray },
  bold: { fontWeight: 'bold' },
  red: { color: Colors.priceRed }
})
