/*
 * The shared look of prizes that are paid for with coins: a wrapping grid and the card that goes
 * into it. Both only draw what they are given. The caller formats the price and the note, and
 * decides what a press does.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

/** Two columns of prizes. */
export const PrizeGrid = ({ children }: { children: ReactNode }) => <View style={styles.grid}>{children}</View>

interface PrizeCardProps {
  /**
   * Without it, or with an empty string, a stock picture is shown.
   */
  img?: string
  name?: string
  /** A line under the name. */
  note?: string
  /** Follows the coin. Without it the price's place stays empty. */
  price?: string
  /**
   * Changes only the look: a badge over the picture and a paler price.
   */
  isSoldOut: boolean
  /**
   * Called for a sold-out card too. A caller that wants no reaction has to stop it there.
   */
  onPress: () => void
}

export function PrizeCard({ img, name, note, price, isSoldOut, onPress }: PrizeCardProps) {
  // The cover follows the picture so that it is painted on top of it. The note is dropped when
  // empty, but the price is compared with undefined, so an empty string still shows the coin.
  return (
    <TouchableOpacity activeOpacity={0.9} style={styles.card} onPress={onPress}>
      <Image source={img || pictures.coinPrize} resizeMode="cover" style={styles.picture} />
      {isSoldOut && (
        <View style={styles.cover}>
          <Image source={pictures.soldOut} style={styles.badge} />
          <Text style={styles.soldOut}>已售罄</Text>
        </View>
      )}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {note ? <Text style={styles.note}>{note}</Text> : null}
        <View style={[styles.priceLine, isSoldOut && styles.dimmed]}>
          {price !== undefined && <Image source={pictures.coin} style={styles.coin} />}
          <Text numberOfLines={1} style={styles.price}>
            {price}
          </Text>
        </View>
      </View>
    </TouchableOpacity>
  )
}

/**
 * In a grid 750 wide, the padding of 20 on each side leaves 710. Two cards of 350 fit with 10
 * between them, the same as the gap between rows, and a third wraps.
 */
const square = { width: getPt(350), height: getPt(350) }

/**
 * `priceLine` has a fixed height, so a card keeps its size while its price is still missing.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: getPt(10),
    paddingHorizontal: getPt(20),
    paddingVertical: getPt(10)
  },
  card: { width: square.width, borderRadius: getPt(16), overflow: 'hidden', backgroundColor: Colors.white },
  picture: square,
  cover: { ...square, position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', width: getPt(148), height: getPt(148) },
  soldOut: { fontSize: FontSizes.f28, color: Colors.white },
  words: { gap: getPt(6), paddingHorizontal: getPt(20), paddingVertical: getPt(18) },
  name: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  note: { fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  priceLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(8), height: getPt(44) },
  dimmed: { opacity: 0.4 },
  coin: { width: getPt(32), height: getPt(32) },
  price: { flexShrink: 1, fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.priceRed }
})
