import { Colors } from '../../foundation/theme/Colors'
import { type StyleProp, StyleSheet, Text, type TextStyle } from '../../toolkit'

interface MatchedTextProps {
  text: string
  /** What the shopper has typed. */
  keyword: string
  style?: StyleProp<TextStyle>
}

/** Cuts a text into runs of characters that occur anywhere in the keyword, and runs of the others. */
export function matchedRuns(text: string, keyword: string) {
  const typed = new Set(keyword)
  const runs: { text: string; isTyped: boolean }[] = []
  for (const character of text) {
    const isTyped = typed.has(character)
    const last = runs.at(-1)
    if (last?.isTyped === isTyped) last.text += character
    else runs.push({ text: character, isTyped })
  }
  return runs
}

/** A suggestion or a result, with every typed character in the shop's colour. */
export function MatchedText({ text, keyword, style }: MatchedTextProps) {
  return (
    <Text numberOfLines={1} style={[styles.text, style]}>
      {matchedRuns(text, keyword).map((run, index) =>
        run.isTyped ? (
          <Text key={index} style={styles.typed}>
            {run.text}
          </Text>
        ) : (
          run.text
        )
      )}
    </Text>
  )
}

const styles = StyleSheet.create({
  text: { color: Colors.text.contentGray },
  typed: { color: Colors.brand }
})
