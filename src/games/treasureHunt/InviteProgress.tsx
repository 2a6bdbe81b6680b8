/*
 * Draws a row of nodes for further codes over a bar that fills up to the codes already earned,
 * with an invite button or a status picture beside it. The row's data decides everything, and the
 * component keeps no state. The fill's width and the layout come from the same few measures below,
 * so a change to one of them moves bar and nodes together.
 */
import { lancoinLotteryAllHelpCodeNum as slots } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { LancoinLotteryRow } from './huntRows'

/** The further codes that friends can earn for the shopper, and how many they have. */
export function InviteProgress({ row, onInvite }: { row: LancoinLotteryRow; onInvite: () => void }) {
  // A count above the number of slots is capped, so the fill can't run past the last node. The
  // fill ends at the centre of the last lit node: with 3 earned it is 104 / 2 + 2 * 136 = 324
  // wide, before `getPt` scales it. With 0 the formula would turn negative, hence the check for
  // `earned > 0`.
  const earned = Math.min(row.helpCodeNum, slots.length)
  return (
    <View style={styles.section}>
      <View>
        <Text style={styles.title}>邀请好友助力，中奖率提升99%</Text>
        <View style={styles.nodes}>
          <View style={styles.track}>
            {earned > 0 && <View style={[styles.filled, { width: LABEL / 2 + (earned - 1) * STEP }]} />}
          </View>
          {slots.map((slot) => (
            <View key={slot} style={styles.place}>
              <View style={[styles.node, slot < earned && styles.lit]} />
              <Text style={[styles.label, slot < earned && styles.litLabel]}>{`+${slot + 1}兑奖码`}</Text>
            </View>
          ))}
        </View>
      </View>
      {row.canInvite ? (
        <TouchableOpacity hitSlop={getPt(16)} style={styles.button} onPress={onInvite}>
          <Text style={styles.buttonText}>去邀请</Text>
        </TouchableOpacity>
      ) : (
        <BaseImage source={row.inviteProgressStatusImg} size={getPt(112)} />
      )}
    </View>
  )
}

/** From one node to the next. */
const STEP = getPt(136)
/**
 * The width of a node's place. The gap between places is STEP - LABEL, 136 - 104 = 32 before
 * scaling, so this has to stay below STEP.
 */
const LABEL = getPt(104)
const NODE = getPt(24)
const TRACK = getPt(8)

/**
 * Built when the module loads, so the measures must be declared above it. The track is absolute
 * and takes no place in the row; it ends half a label before the right edge, under the last node's
 * centre.
 */
const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: getPt(16),
    paddingTop: getPt(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  title: { fontSize: FontSizes.f26, fontWeight: '500', color: Colors.text.titleGray },
  nodes: { flexDirection: 'row', gap: STEP - LABEL, marginTop: getPt(18) },
  track: {
    position: 'absolute',
    top: (NODE - TRACK) / 2,
    left: 0,
    right: LABEL / 2,
    borderRadius: TRACK / 2,
    height: TRACK,
    backgroundColor: Colors.color_FEE5E5
  },
  filled: { height: TRACK, borderRadius: TRACK / 2, backgroundColor: Colors.color_FA4457 },
  place: { alignItems: 'center', gap: getPt(8), width: LABEL },
  node: {
    width: NODE,
    height: NODE,
    borderWidth: getPt(6),
    borderRadius: NODE / 2,
    borderColor: Colors.color_FEE5E5,
    backgroundColor: Colors.white
  },
  lit: { borderColor: Colors.color_FA4457, backgroundColor: Colors.color_FFE9AD },
  label: { fontSize: FontSizes.f20, color: Colors.text.tipsGray },
  litLabel: { color: Colors.color_FA4457 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(128),
    height: getPt(56),
    borderRadius: getPt(28),
    backgroundColor: Colors.color_FA4457
  },
  buttonText: { fontSize: FontSizes.f26, fontWeight: '500', color: Colors.white }
})
