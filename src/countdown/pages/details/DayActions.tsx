/*
 * Lays out delete, share and edit as a row of round buttons, with share as the large one in the
 * middle. It keeps no state and passes each press straight to a handler of its owner.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import deleteIcon from '../../../sources/icons/delete.svg'
import editIcon from '../../../sources/icons/edit.svg'
import shareIcon from '../../../sources/icons/share.svg'
import { Image, StyleSheet, View } from '../../../toolkit'

/**
 * The colour may be empty, as it is in the look for an unknown status. The brand colour then takes
 * its place, since the white icon needs a ground to stand out from.
 */
interface DayActionsProps {
  /** Colour of the share button. */
  color: string
  /**
   * Called at the press itself, without a question: the details page asks for consent in its own
   * handler.
   */
  onDelete: () => void
  onShare: () => void
  onEdit: () => void
}

/** The three round buttons under the card. */
export const DayActions = ({ color, onDelete, onShare, onEdit }: DayActionsProps) => (
  <View style={styles.row}>
    <CenterTouchable accessibilityLabel="删除" style={styles.small} onPress={onDelete}>
      <Image source={deleteIcon} style={styles.smallIcon} />
    </CenterTouchable>
    <CenterTouchable
      accessibilityLabel="分享"
      style={[styles.large, { backgroundColor: color || Colors.brand }]}
      onPress={onShare}
    >
      <Image source={shareIcon} style={styles.largeIcon} />
    </CenterTouchable>
    <CenterTouchable accessibilityLabel="编辑" style={styles.small} onPress={onEdit}>
      <Image source={editIcon} style={styles.smallIcon} />
    </CenterTouchable>
  </View>
)

/**
 * Each radius is half the side, 50 of 100 and 66 of 132, which makes the buttons circles. A change
 * of size needs a change of radius too. The row takes up the free height of its parent and centres
 * the buttons in it.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(80) },
  small: { width: getPt(100), height: getPt(100), borderRadius: getPt(50), backgroundColor: Colors.white },
  large: { width: getPt(132), height: getPt(132), borderRadius: getPt(66) },
  smallIcon: { width: getPt(46), height: getPt(46), tintColor: Colors.text.contentGrayLight },
  largeIcon: { width: getPt(68), height: getPt(68), tintColor: Colors.white }
})
