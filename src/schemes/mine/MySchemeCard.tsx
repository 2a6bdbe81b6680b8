/*
 * Draws one saved scheme as a white card with its time, name, number of goods and buttons. It
 * holds no state: each press hands the whole scheme back through a callback, and the parent
 * decides what follows.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import deleteIcon from '../../sources/icons/delete.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { MySchemeItem } from './MyPurchaseSchemeStore'

interface MySchemeCardProps {
  /**
   * Its updateTime is expected as text, which the store has already formatted or replaced by '--'.
   */
  scheme: MySchemeItem
  onEdit: (scheme: MySchemeItem) => void
  onShare: (scheme: MySchemeItem) => void
  onDelete: (scheme: MySchemeItem) => void
}

/**
 * The colour is passed in because border and title share it, while size and shape are the same for
 * both buttons.
 */
const Button = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <CenterTouchable role="button" style={[styles.button, { borderColor: color }]} onPress={onPress}>
    <Text style={[styles.buttonText, { color }]}>{title}</Text>
  </CenterTouchable>
)

/**
 * The card itself and the 编辑 button both lead to onEdit. A missing or empty name is shown as '--'
 * and a missing count as 0, so a scheme with neither reads --(0件商品).
 */
export const MySchemeCard = ({ scheme, onEdit, onShare, onDelete }: MySchemeCardProps) => (
  <TouchableOpacity style={styles.card} onPress={() => onEdit(scheme)}>
    <View style={styles.head}>
      <Text style={styles.time}>{readable`更新时间${scheme.updateTime}`}</Text>
      <TouchableOpacity accessibilityLabel="删除方案" hitSlop={getPt(28)} onPress={() => onDelete(scheme)}>
        <Image source={deleteIcon} style={styles.delete} />
      </TouchableOpacity>
    </View>
    <Text
      style={styles.name}
    >{readable`${scheme.programmeName || '--'}(${scheme.selectedTotalSkuNum ?? 0}件商品)`}</Text>
    <View style={styles.buttons}>
      <Button title="分享" color={Colors.text.contentGrayLight} onPress={() => onShare(scheme)} />
      <Button title="编辑" color={Colors.brand} onPress={() => onEdit(scheme)} />
    </View>
  </TouchableOpacity>
)

/**
 * The delete icon is only 32 wide, and its hitSlop of 28 lets it be pressed from beside it.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: getPt(20),
    marginHorizontal: getPt(20),
    paddingHorizontal: getPt(32),
    borderRadius: getPt(12),
    backgroundColor: Colors.white
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingTop: getPt(28) },
  time: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  delete: { width: getPt(32), height: getPt(32) },
  name: {
    marginTop: getPt(20),
    marginBottom: getPt(32),
    fontSize: FontSizes.f32,
    fontWeight: '500',
    color: Colors.text.titleGray
  },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: getPt(20),
    paddingVertical: getPt(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  button: { width: getPt(148), height: getPt(60), borderWidth: StyleSheet.hairlineWidth, borderRadius: getPt(6) },
  buttonText: { fontSize: FontSizes.f26 }
})
