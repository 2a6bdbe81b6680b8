/*
 * Draws the balance over a background picture, with three profit figures in a row beneath it. The
 * card keeps no state and passes each figure through `asSent`, so the empty object that the wallet
 * holds before its first answer shows placeholders.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { numberStyle } from '../../kit/images/BrandFonts'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { asSent } from '../asSent'
import type { WalletAccountInfo } from './walletService'

/**
 * The first of each pair is a key of `WalletAccountInfo`. `as const` keeps it a literal, so
 * `walletData[figure]` fails to compile if the key doesn't exist there. The order is that of the
 * columns from left to right.
 */
const columns = [
  ['todayProfit', '今日收益 (元)'],
  ['monthProfit', '今月收益 (元)'],
  ['totalProfit', '累计收益 (元)']
] as const

export function WalletCard({ walletData }: { walletData: WalletAccountInfo }) {
  return (
    <View style={styles.card}>
      <Image source={pictures.walletGround} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <View>
        <Text numberOfLines={1} style={[styles.balance, numberStyle]}>
          {asSent(walletData.accountBalance)}
        </Text>
        <Text style={styles.label}>账户余额 (元)</Text>
      </View>
      <View style={styles.columns}>
        {columns.map(([figure, label]) => (
          <View key={figure} style={styles.column}>
            <Text numberOfLines={1} style={[styles.figure, numberStyle]}>
              {asSent(walletData[figure])}
            </Text>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * The fixed height lets `space-between` push the balance to the top and the columns to the bottom,
 * and `overflow` cuts the picture to the round corners. Each column gets (686 - 2 × 40 - 2 × 16) /
 * 3, about 191 design units, which is why figures are held to one line.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    justifyContent: 'space-between',
    width: getPt(686),
    height: getPt(360),
    marginVertical: getPt(24),
    padding: getPt(40),
    borderRadius: getPt(24),
    overflow: 'hidden',
    backgroundColor: Colors.brand
  },
  balance: { fontSize: FontSizes.f68, color: Colors.white },
  columns: { flexDirection: 'row', gap: getPt(16) },
  column: { flex: 1 },
  figure: { fontSize: FontSizes.f36, color: Colors.white },
  label: { marginTop: getPt(4), fontSize: FontSizes.f24, color: Colors.white, opacity: 0.85 }
})
