/*
 * Draws the grade card: picture, grade name, growth value, progress line and a sentence about the
 * next grade. Everything comes ready from the `card` getter of `MemberRightsStore`. Pressing the
 * content reports the click and opens the list of growth values.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { GradeProgressLine } from './GradeProgressLine'
import type { MemberRightsStore } from './MemberRightsStore'

/**
 * Tied to what the getter returns, so a field added or renamed there changes these props too.
 */
type MemberGradeCardProps = MemberRightsStore['card']

function toGrowthValueList() {
  reportClick(categoryConf.PRIVILEGE_GROWTH)
  NavigationHelper.open('GrowthValueListPage')
}

/**
 * A `nextGrade` of -1 means that there is no higher grade; 0 and above name one. With a value of
 * 200 and a next grade at 300, the store passes a difference of 100 and the sentence asks for 100
 * more.
 */
const signMessage = ({ nextGrade, growthValueDiff, nextGradeName }: MemberGradeCardProps) =>
  nextGrade > -1
    ? readable`再获取${growthValueDiff}成长值升级为${nextGradeName}会员`
    : '恭喜您！已经达到了澜朵商城最高的会员等级'

export function MemberGradeCard(props: MemberGradeCardProps) {
  // An empty `gradeList` means that nothing has been loaded. Then only the picture shows, and
  // there is nothing to press, instead of a nameless grade with a value of 0.
  const { cardImg, grade, gradeName, growthValue, gradeList, lineColor } = props
  return (
    <View style={styles.card}>
      <Image source={cardImg} style={styles.ground} />
      {gradeList.length > 0 && (
        <TouchableOpacity style={styles.content} onPress={toGrowthValueList}>
          <Text style={styles.title}>{readable`${gradeName}会员`}</Text>
          <View style={styles.row}>
            <Text style={styles.text}>当前成长值</Text>
            <Text style={styles.text}>{growthValue}</Text>
            <Image source={arrow} style={styles.arrow} />
          </View>
          <GradeProgressLine {...{ growthValue, gradeList, lineColor }} currentGrade={grade} />
          <Text style={[styles.text, styles.message]}>{signMessage(props)}</Text>
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * The negative margin pulls the card up over the page's header picture: of its height of 330, 290
 * overlap and 40 stick out below. The width less both paddings, 686 - 64 = 622, is what the
 * progress line is measured for, so changing either one shifts its dots against the track.
 */
const styles = StyleSheet.create({
  card: { width: getPt(686), height: getPt(330), marginTop: -getPt(290), borderRadius: getPt(20), overflow: 'hidden' },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  content: { flex: 1, paddingHorizontal: getPt(32), paddingVertical: getPt(26) },
  title: { fontSize: getPt(42), lineHeight: getPt(56), fontWeight: 'bold', color: Colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(8), marginTop: getPt(4) },
  text: { fontSize: FontSizes.f24, color: Colors.white },
  arrow: { width: getPt(24), height: getPt(24), tintColor: Colors.white },
  message: { marginTop: 'auto', fontWeight: 'bold' }
})
