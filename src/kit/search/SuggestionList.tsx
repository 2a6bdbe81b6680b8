/*
 * Draws the typed text's suggested words as a scrolling column of rows. Both the words and the
 * typed text come from the owner, and nothing is kept here. Each row hands word and keyword to
 * MatchedText, and a press gives the whole word back through onPress.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import searchIcon from '../../sources/icons/search.svg'
import { Image, ScrollView, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { MatchedText } from './MatchedText'

interface SuggestionListProps {
  words: readonly string[]
  /** What the shopper has typed. */
  keyword: string
  onPress: (word: string) => void
  style?: StyleProp<ViewStyle>
}

type SuggestionRowProps = Pick<SuggestionListProps, 'keyword' | 'onPress'> & { word: string }

export const SuggestionRow = ({ word, keyword, onPress }: SuggestionRowProps) => (
  <TouchableOpacity testID="suggestion" style={styles.row} onPress={() => onPress(word)}>
    <Image source={searchIcon} style={styles.icon} />
    <MatchedText text={word} keyword={keyword} style={styles.word} />
  </TouchableOpacity>
)

/** Words that go on from what is being typed. Nothing while there is no text, or no word. */
export function SuggestionList({ words, keyword, onPress, style }: SuggestionListProps) {
  // An empty keyword hides the list even if the owner still holds words from earlier typing.
  if (!keyword || words.length === 0) return null
  // The setting "always" lets a press reach its row while the keyboard is open, instead of being
  // spent on closing it. Keys are positions, so a word that occurs twice causes no clash.
  return (
    <ScrollView keyboardShouldPersistTaps="always" style={[styles.panel, style]} contentContainerStyle={styles.rows}>
      {words.map((word, index) => (
        <SuggestionRow key={index} {...{ word, keyword, onPress }} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  panel: { backgroundColor: Colors.white },
  rows: { paddingHorizontal: getPt(32), paddingBottom: screen.bottomInset },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(92),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.divider.dividerGray
  },
  icon: { width: getPt(28), height: getPt(28), marginRight: getPt(16), tintColor: Colors.text.tipsGrayLight },
  word: { flex: 1 }
})
