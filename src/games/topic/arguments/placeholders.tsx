import { sideEnum } from '../../../foundation/enums/TopicBattleEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { pictures } from '../../../settings'
import edit from '../../../sources/icons/edit.svg'
import empty from '../../../sources/states/empty.svg'
import noComments from '../../../sources/states/no-comments.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { colorsOf } from '../sideColors'

/** Where the user's own argument will stand. */
export function AddBox({ side, onPress }: { side: number; onPress: () => void }) {
  // The light colour fills the box; the strong one tints the icon and the text. The reward picture
  // keeps its own colours.
  const { light, strong } = colorsOf(side)
  return (
    <TouchableOpacity role="button" style={[styles.box, styles.add, { backgroundColor: light }]} onPress={onPress}>
      <Image source={edit} style={[styles.icon, { tintColor: strong }]} />
      <Text style={[styles.invitation, { color: strong }]}>说说你的论点</Text>
      <Image source={pictures.topicReward} style={styles.icon} />
    </TouchableOpacity>
  )
}

/** The column of a side for which nobody has argued. */
export const SilentSide = ({ side }: { side: number }) => (
  <View style={[styles.box, styles.silent, { backgroundColor: colorsOf(side).light }]}>
    <Image source={noComments} style={styles.smallPicture} />
    <Text style={styles.note}>{side === sideEnum.PROS ? '暂无红方论点' : '暂无蓝方论点'}</Text>
  </View>
)

/**
 * Tells a battle that has not begun from one in which nobody has written yet, by both picture and
 * text. It belongs to no side and so has no coloured box.
 */
export const NoArguments = ({ isComing }: { isComing: boolean }) => (
  <View style={styles.area}>
    <Image source={isComing ? empty : noComments} style={styles.picture} />
    <Text style={styles.note}>{isComing ? '活动即将开始，敬请期待' : '暂无论点'}</Text>
  </View>
)

/**
 * box holds what the invitation and the silent column share, and each adds its own height, 112 and
 * 320. The margin of 18 equals that of a card, so arguments below the invitation keep the same
 * distance.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', marginBottom: getPt(18), borderRadius: getPt(16) },
  add: { flexDirection: 'row', gap: getPt(8), height: getPt(112) },
  icon: { width: getPt(40), height: getPt(40) },
  invitation: { fontSize: FontSizes.f28, fontWeight: '500' },
  silent: { height: getPt(320) },
  smallPicture: { width: getPt(200), height: getPt(200) },
  area: { alignItems: 'center', height: getPt(848), paddingTop: getPt(40) },
  picture: { width: getPt(332), height: getPt(332) },
  note: { fontSize: FontSizes.f26, color: Colors.text.tipsGray }
})
