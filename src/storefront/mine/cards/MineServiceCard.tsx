/*
 * Draws the after-sales card by handing two lists of entries and a press handler to EntryCard,
 * together with the function that draws the mark on an entry. The mark follows from the entry's
 * dotStyle alone: a plain dot, a bubble with words, or nothing. Lists and handler pass through
 * unchanged, so nothing is filtered or counted here.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import { DOT_STYLE, type MineEntry } from '../mineEntries'
import { EntryCard, type EntryPress } from './EntryCard'

interface MineServiceCardProps {
  serverNavList: MineEntry[]
  serverList: MineEntry[]
  servicePress: EntryPress
}

function renderMark({ dotStyle, countText }: MineEntry) {
  if (dotStyle === DOT_STYLE.ONLY_DOT) return <View style={styles.dot} />
  // NUMBER and an absent dotStyle both end here, so a count by itself draws nothing on this card.
  if (dotStyle !== DOT_STYLE.TEXT) return null
  return (
    <View style={styles.mark}>
      <Gradient colors={[Colors.color_FF7070, Colors.color_FA4457]} style={styles.bubble}>
        <Text style={styles.words}>{countText}</Text>
      </Gradient>
      <Image source={pictures.bubbleTip} style={styles.tip} />
    </View>
  )
}

export function MineServiceCard({ serverNavList, serverList, servicePress }: MineServiceCardProps) {
  return (
    <EntryCard
      title="售后服务"
      links={serverNavList}
      entries={serverList}
      renderMark={renderMark}
      onPress={servicePress}
    />
  )
}

/**
 * The dot's radius of 7 is half its side of 14, which makes it a circle. Dot and mark are placed
 * absolutely, so they take no room from the entry.
 */
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: getPt(14),
    height: getPt(14),
    borderRadius: getPt(7),
    backgroundColor: Colors.color_FA4457
  },
  mark: { position: 'absolute', top: getPt(-22), left: getPt(36), alignItems: 'flex-start', width: getPt(120) },
  bubble: { paddingHorizontal: getPt(10), borderRadius: getPt(14) },
  words: { fontSize: FontSizes.f18, lineHeight: getPt(28), color: Colors.white },
  tip: { width: getPt(12), height: getPt(8), marginTop: getPt(-1), marginLeft: getPt(14) }
})
