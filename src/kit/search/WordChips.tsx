import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import hotIcon from '../../sources/icons/hot.svg'
import { Image, type LayoutChangeEvent, StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { WrapFlowBox } from '../controls/WrapFlowBox'

interface WordChipsProps {
  words: readonly string[]
  /** So many of the first words carry a flame. */
  hotCount?: number
  onPress: (word: string) => void
  onLayout?: (event: LayoutChangeEvent) => void
}

/** Search words in lines that wrap. Each line takes 88 design units, with the gap above it. An empty word gets no chip. */
export function WordChips({ words, hotCount = 0, onPress, onLayout }: WordChipsProps) {
  return (
    <WrapFlowBox style={styles.chips} onLayout={onLayout}>
      {words.filter(Boolean).map((word, index) => (
        <TouchableOpacity key={index} hitSlop={halfGap} style={styles.chip} onPress={() => onPress(word)}>
          {index < hotCount && <Image source={hotIcon} style={styles.flame} />}
          <Text numberOfLines={1} style={styles.word}>
            {word}
          </Text>
        </TouchableOpacity>
      ))}
    </WrapFlowBox>
  )
}

/** Stands over a section of chips. */
export const ChipsTitle = ({ children }: { children: string }) => <Text style={styles.title}>{children}</Text>

const GAP = getPt(26)
const halfGap = { top: GAP / 2, bottom: GAP / 2 }

const styles = StyleSheet.create({
  chips: { columnGap: getPt(20) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    height: getPt(62),
    marginTop: GAP,
    paddingHorizontal: getPt(28),
    borderRadius: getPt(31),
    backgroundColor: Colors.background
  },
  flame: { width: getPt(28), height: getPt(28), marginRight: getPt(6) },
  word: { flexShrink: 1, fontSize: FontSizes.f26, color: Colors.text.contentGray },
  title: { fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray }
})
