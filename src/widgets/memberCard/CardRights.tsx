/*
 * Draws the white panel of member rights: a head with the title, an optional note, help button and
 * tip, above a horizontal strip with one cell per right. The number of rights drives the layout,
 * since the strip takes its height and the cells take their width from the same rightsRow, so both
 * must be given the same count. Presses go up to the caller through two optional handlers, and the
 * panel keeps no state of its own.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { MemberRight } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import { Image, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { rightsRow } from './cardMeasures'
import type { GradeLook } from './gradeLooks'

interface CardRightsProps {
  look: GradeLook
  rights: MemberRight[]
  onHelpPress?: () => void
  onRightPress?: (right: MemberRight) => void
}

interface RightProps {
  right: MemberRight
  /** How many rights the row has. */
  count: number
  onPress?: () => void
}

/**
 * The cell asks rightsRow for its own width instead of sharing the space by flex, because it lies
 * in a scrolling strip. Two rights get 670 / 2 - 24 / 2 = 323 units each, four get 167.5, and from
 * five on each has a fixed 132. A right without a description has its name moved down 10 units,
 * but not in rows of five or more.
 */
function Right({ right: { img, title, desc }, count, onPress }: RightProps) {
  const { liesAcross, width } = rightsRow(count)
  return (
    <PressArea style={[styles.right, liesAcross && styles.across, { width: getPt(width) }]} onPress={onPress}>
      <BaseImage source={img} size={getPt(80)} />
      <View style={liesAcross ? styles.wordsBeside : styles.wordsBelow}>
        <Text numberOfLines={1} style={[styles.name, !desc && count < 5 && styles.nameAlone]}>
          {title}
        </Text>
        {desc ? (
          <Text numberOfLines={1} style={styles.desc}>
            {desc}
          </Text>
        ) : null}
      </View>
    </PressArea>
  )
}

/** What the shopper's grade brings, or the year card would. */
export function CardRights({ look, rights, onHelpPress, onRightPress }: CardRightsProps) {
  // One or two rights make a strip 160 high with 12 units of inset on either side, and that inset
  // is the 24 which rightsRow takes off the widths: 2 × 323 + 24 = 670. Three or more make it 192
  // high without an inset. Change the inset and the 24 together.
  const { liesAcross, height } = rightsRow(rights.length)
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <View style={styles.titleLine}>
          <Text style={styles.title}>{look.rightsTitle}</Text>
          {look.rightsNote && <Text style={styles.desc}>{look.rightsNote}</Text>}
          {!look.offersPlus && (
            <PressArea accessibilityLabel="权益说明" hitSlop={getPt(20)} onPress={onHelpPress}>
              <Image source={pictures.memberCardHelp} style={styles.help} />
            </PressArea>
          )}
        </View>
        {look.tip && <Text style={styles.tip}>{look.tip}</Text>}
      </View>
      <ScrollView
        horizontal
        style={[styles.strip, { height: getPt(height) }]}
        contentContainerStyle={liesAcross && styles.inset}
      >
        {rights.map((right) => (
          <Right
            key={right.id}
            right={right}
            count={rights.length}
            onPress={onRightPress && (() => onRightPress(right))}
          />
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * The box fills what the card leaves it and the strip has a fixed height, so the head absorbs the
 * difference and keeps its text at the bottom, right above the icons.
 */
const styles = StyleSheet.create({
  box: { flex: 1, marginTop: getPt(16), borderRadius: getPt(12), backgroundColor: Colors.white },
  head: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: getPt(20) },
  titleLine: { flexDirection: 'row', alignItems: 'center', columnGap: getPt(10) },
  title: { fontSize: FontSizes.f28, lineHeight: getPt(44), fontWeight: 'bold', color: Colors.text.titleGray },
  help: { width: getPt(28), height: getPt(28) },
  tip: { fontSize: FontSizes.f22, lineHeight: getPt(32), color: Colors.priceRed },
  strip: { flexGrow: 0 },
  inset: { paddingHorizontal: getPt(12) },
  right: { alignItems: 'center', paddingTop: getPt(20) },
  across: { flexDirection: 'row', columnGap: getPt(16), paddingTop: 0, paddingHorizontal: getPt(8) },
  wordsBelow: { alignItems: 'center', width: '100%', marginTop: getPt(8) },
  wordsBeside: { flex: 1, height: getPt(64) },
  name: { fontSize: FontSizes.f22, lineHeight: getPt(34), color: Colors.text.titleGray },
  nameAlone: { marginTop: getPt(10) },
  desc: { fontSize: FontSizes.f20, lineHeight: getPt(30), color: Colors.text.tipsGray }
})
