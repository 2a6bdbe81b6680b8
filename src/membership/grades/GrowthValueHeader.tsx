/*
 * Lays a title, a large number and an optional warning strip over a background picture. It holds
 * no state: what appears follows from the props alone, and a number that hasn't arrived is drawn
 * as two dashes.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { numberStyle } from '../../kit/images/BrandFonts'
import { pictures } from '../../settings'
import warning from '../../sources/icons/warning.svg'
import info from '../../sources/membership/info.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'

interface GrowthValueHeaderProps {
  title: string
  /** Undefined while it isn't known. */
  value?: number
  /**
   * Shown unless it is explicitly false. The icon has no press handler of its own; a page that
   * wants one lays a touch area over the title, as `GrowthValueListPage` does.
   */
  showInfoIcon?: boolean
  /** Shows `outDateDec` in a box under the value. */
  outDate?: boolean
  /**
   * Has no effect without `outDate`, and is cut to one line.
   */
  outDateDec?: string
}

/** A balance in large figures. It lies at the top of its parent, behind the `ValueList` that follows it. */
export function GrowthValueHeader({ title, value, showInfoIcon = true, outDate, outDateDec }: GrowthValueHeaderProps) {
  // Only a missing value turns into dashes. A balance of 0 is drawn as 0, which `||` in place of
  // `??` would lose.
  return (
    <View style={styles.header}>
      <Image source={pictures.valueHeader} style={styles.ground} />
      <View style={styles.titleLine}>
        <Text style={styles.title}>{title}</Text>
        {showInfoIcon && <Image source={info} style={styles.icon} />}
      </View>
      <Text numberOfLines={1} style={[styles.value, numberStyle]}>
        {value ?? '--'}
      </Text>
      {outDate && (
        <View style={styles.tip}>
          <Image source={warning} style={styles.icon} />
          <Text numberOfLines={1} style={styles.tipText}>
            {outDateDec}
          </Text>
        </View>
      )}
    </View>
  )
}

/**
 * The header takes no room in its parent's layout, so what follows has to leave space for it.
 * Inside, the title line ends at 30 + 40 = 70, the value runs from 80 to 190, and the strip from
 * 210 to 272 of the 320. The place of the title line is repeated in `overTitle` of
 * `GrowthValueListPage`; move both together.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, height: getPt(320), paddingLeft: getPt(58) },
  ground: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(10), height: getPt(40), marginTop: getPt(30) },
  title: { fontSize: FontSizes.f28, color: Colors.text.contentGray },
  icon: { width: getPt(28), height: getPt(28) },
  value: { marginTop: getPt(10), fontSize: getPt(88), lineHeight: getPt(110), color: Colors.text.titleGray },
  tip: {
    position: 'absolute',
    top: getPt(210),
    left: getPt(20),
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(8),
    width: getPt(710),
    height: getPt(62),
    paddingLeft: getPt(16),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  tipText: { flex: 1, fontSize: FontSizes.f24, color: Colors.color_D49C46 }
})
