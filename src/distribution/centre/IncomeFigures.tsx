/*
 * Draws the distributor's figures in two parts: a dark card with the total income, and a white row
 * with three figures of today. Both print the strings of a ready profile unchanged, so formatting
 * has to be done before they get it. A press calls `onOpen` with a screen name, and nothing is
 * stored or reported here.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { numberStyle } from '../../kit/images/BrandFonts'
import { pictures } from '../../settings'
import gold from '../../sources/distribution/gold.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { DistributorProfile } from './DistributionCenterStore'
import type { ToolScene } from './DistributionToolsGrid'

interface FiguresProps {
  profile: DistributorProfile
  onOpen: (scene: ToolScene) => void
}

/**
 * The whole card is one touch target. The picture fills it absolutely and stands first among the
 * children, so that the caption and the total are painted over it.
 */
export function TotalIncomeCard({ profile, onOpen }: FiguresProps) {
  return (
    <TouchableOpacity style={styles.card} onPress={() => onOpen('MywalletPage')}>
      <Image source={pictures.distributorIncomeGround} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.caption}>
        <Image source={gold} style={styles.gold} />
        <Text style={styles.captionText}>累计收益 (元)</Text>
      </View>
      <Text numberOfLines={1} style={[styles.total, numberStyle]}>
        {profile.totalProfit}
      </Text>
    </TouchableOpacity>
  )
}

/**
 * `as const` keeps `figure` and `scene` literals, which lets `profile[figure]` and `onOpen(scene)`
 * pass the type checker below. `figure` is also the React key and must not repeat.
 */
const todayFigures = [
  { label: '今日收益 (元)', figure: 'todayProfit', scene: 'IncomeListPage' },
  { label: '今日粉丝 (位)', figure: 'fansCount', scene: 'FansListPage' },
  { label: '今日订单 (单)', figure: 'orderCount', scene: 'PromotionOrderListPage' }
] as const

export function TodayFiguresRow({ profile, onOpen }: FiguresProps) {
  return (
    <View style={styles.row}>
      {todayFigures.map(({ label, figure, scene }) => (
        <CenterTouchable key={figure} activeOpacity={0.6} style={styles.cell} onPress={() => onOpen(scene)}>
          <Text style={styles.label}>{label}</Text>
          <Text numberOfLines={1} style={[styles.figure, numberStyle]}>
            {profile[figure]}
          </Text>
        </CenterTouchable>
      ))}
    </View>
  )
}

/**
 * The negative top margin lifts the row by 44 over the card when the two follow each other: of the
 * card's height of 340, 296 stays clear above the row. A change to either height or to the margin
 * shifts this overlap.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', height: getPt(340), paddingTop: getPt(36), backgroundColor: Colors.black },
  caption: { flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  gold: { width: getPt(30), height: getPt(30) },
  captionText: { fontSize: FontSizes.f26, color: Colors.color_F5E8C9 },
  total: { marginTop: getPt(8), fontSize: getPt(76), lineHeight: getPt(96), color: Colors.color_FFD693 },
  row: {
    flexDirection: 'row',
    height: getPt(168),
    marginTop: -getPt(44),
    marginHorizontal: getPt(20),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  cell: { flex: 1, gap: getPt(12) },
  label: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  figure: { fontSize: FontSizes.f40, color: Colors.text.titleGray }
})
