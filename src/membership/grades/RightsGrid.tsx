/*
 * Draws the rights of one grade as a headed grid with two cells to a row, and opens the
 * description page at the right that was pressed. The grid binds its grade and each cell's index
 * into a press handler, so a cell knows only its own data. Nothing is kept between draws: the list
 * passed in decides the pictures, the texts and which cells can be pressed.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import ornament from '../../sources/membership/ornament.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { RightOfGrade } from './MemberRightsTable'

/**
 * The index is the position in the list given to the grid, so sorting or filtering that list
 * changes which index the page receives.
 */
function rightsDescription(grade: number, index: number) {
  reportClick(categoryConf.PRIVILEGE_EQUITY)
  NavigationHelper.open('RightsDescriptionPage', { grade, index })
}

function RightsGridItem({ itemData, onItemPress }: { itemData: RightOfGrade; onItemPress: () => void }) {
  // An active right differs only in its picture. Whether the cell can be pressed depends on `desc`
  // alone, so an inactive right that has one still opens.
  const { title, img, activeImg, desc, rights } = itemData
  return (
    <TouchableOpacity style={styles.cell} disabled={!desc} onPress={onItemPress}>
      <Image source={rights.active ? activeImg : img} style={styles.icon} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.subTitle}>{rights.subTitle}</Text>
    </TouchableOpacity>
  )
}

/**
 * With an empty list the heading is still drawn, alone.
 */
export function RightsGrid({ grade, rightsList }: { grade: number; rightsList: RightOfGrade[] }) {
  return (
    <View style={styles.grid}>
      <View style={styles.heading}>
        <Image source={ornament} style={styles.ornament} />
        <Text style={styles.headingText}>会员权益</Text>
        <Image source={ornament} style={[styles.ornament, styles.mirrored]} />
      </View>
      {rightsList.map((right, index) => (
        <RightsGridItem key={right.key} itemData={right} onItemPress={() => rightsDescription(grade, index)} />
      ))}
    </View>
  )
}

/**
 * The heading takes the full width, so the wrapping row gives it a line to itself. Cells of 50%
 * then pair up: five rights make three rows, the last holding one cell at the left.
 */
const styles = StyleSheet.create({
  grid: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', marginTop: getPt(44) },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(20),
    width: '100%',
    marginBottom: getPt(16)
  },
  headingText: { fontSize: FontSizes.f34, fontWeight: 'bold', color: Colors.text.titleGray },
  ornament: { width: getPt(48), height: getPt(16) },
  mirrored: { transform: [{ scaleX: -1 }] },
  cell: { alignItems: 'center', width: '50%', paddingVertical: getPt(28) },
  icon: { width: getPt(96), height: getPt(96) },
  title: { marginTop: getPt(16), fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  subTitle: { marginTop: getPt(6), fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
