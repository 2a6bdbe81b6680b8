/*
 * Draws the head of the winners page from one BattleOutcome: a picture for the winning side, a
 * text over it, and a white bar with the number of winners. Both boxes have fixed heights and are
 * rendered even without an outcome, so the rows below don't jump when it arrives. The text is left
 * out when both sides win, and the count when it is zero.
 */
import { battleResultEnums } from '../../../foundation/enums/TopicBattleEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import type { BattleOutcome } from './WinnersStore'

/**
 * Blue has no entry: the banner falls back to the blue picture for it and for any other unlisted
 * side.
 */
const grounds: Record<number, string | undefined> = {
  [battleResultEnums.PROS]: pictures.topicWonByRed,
  [battleResultEnums.BOTH]: pictures.topicWonByBoth
}

const FULL_SIZE = 34
/** So many characters of the full size fill the two lines. */
const CHARACTERS_THAT_FIT = 32

/**
 * The factor stays between 0.8 and 1: 20 characters give 1.6, cut to 1 and size 34; 36 give 0.89
 * and about 30; from 40 on it is 0.8 and 27.2. An empty text divides to Infinity and also ends at
 * 1.
 */
const sizeOf = (text: string) => getPt(FULL_SIZE * Math.min(Math.max(CHARACTERS_THAT_FIT / text.length, 0.8), 1))

/** The winning side and the number of winners. It keeps its place until the outcome is known. */
export function ResultBanner({ outcome }: { outcome?: BattleOutcome }) {
  return (
    <>
      <View style={styles.banner}>
        {outcome && <Image source={grounds[outcome.winSide] ?? pictures.topicWonByBlue} style={styles.ground} />}
        {outcome && outcome.winSide !== battleResultEnums.BOTH && (
          <View style={styles.textBox}>
            <Text numberOfLines={2} style={[styles.result, { fontSize: sizeOf(outcome.resultText) }]}>
              {outcome.resultText}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.bar}>
        {outcome && outcome.winNum > 0 && <Text style={styles.count}>{readable`中奖人数：${outcome.winNum}`}</Text>}
      </View>
    </>
  )
}

/**
 * The bar's negative margin pulls it up over the picture, which then shows behind its rounded
 * corners.
 */
const styles = StyleSheet.create({
  banner: { height: getPt(394), backgroundColor: Colors.brand },
  ground: { width: getPt(750), height: getPt(394) },
  textBox: {
    position: 'absolute',
    top: getPt(222),
    left: getPt(85),
    justifyContent: 'center',
    width: getPt(580),
    height: getPt(108)
  },
  result: { lineHeight: getPt(46), fontWeight: 'bold', textAlign: 'center', color: Colors.white },
  bar: {
    alignItems: 'center',
    justifyContent: 'center',
    height: getPt(88),
    marginTop: getPt(-36),
    borderTopLeftRadius: getPt(36),
    borderTopRightRadius: getPt(36),
    backgroundColor: Colors.white
  },
  count: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.priceRed }
})
