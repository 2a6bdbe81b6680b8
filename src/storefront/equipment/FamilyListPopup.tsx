/*
 * Lists the user's families in a menu and passes a choice on to the host. The list and the current
 * id come as props and are not kept here, so the owner has to supply them before it calls
 * `show()`. A pressed row goes to `setFamily`, and only a success is told to the owner, by
 * `onFamilySet`; the last row leaves for the host's family page.
 */
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseModal } from '../../kit/modal/BaseModal'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import tick from '../../sources/icons/selected.svg'
import settings from '../../sources/icons/settings.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { BarMenu, BarMenuRow } from './BarMenu'

export interface Family {
  /**
   * Serves as the row's key too, so it must be unique within a list.
   */
  familyId: number
  familyName: string
  /** Somebody else's, shared with the user. */
  shareFlag?: boolean
}

interface FamilyListPopupProps {
  layoutId?: number
  /** The family that is chosen now. */
  familyId?: number
  /**
   * Undefined until a list has been read, which is not the same as an empty one.
   */
  familyList?: Family[]
  onFamilySet: (familyName: string) => void
}

/** Lets the user choose whose devices the host shows. */
export class FamilyListPopup extends BaseModal<FamilyListPopupProps> {
  /**
   * A static field replaces the inherited one as a whole, so the base's defaults are spread in
   * again.
   */
  static override defaultProps = { ...BaseModal.defaultProps, hasAnimated: false }

  /**
   * The menu stays open until the host answers, and is hidden on failure too, before the toast
   * comes.
   */
  private choose({ familyId, familyName }: Family) {
    reportClick(categoryConf.FAMILY_LIST_ITEM, { featurepage_id: this.props.layoutId, family_name: familyName })
    NativeInterface.setFamily(familyId, (success) => {
      this.hide()
      if (success) this.props.onFamilySet(familyName)
      else Toast.show('设置家庭失败')
    })
  }

  private readonly manage = () => {
    this.hide()
    reportClick(categoryConf.FAMILY_LIST_MANAGE, { featurepage_id: this.props.layoutId })
    NativeInterface.openFamilyHomePage()
  }

  private readonly renderFamily = (family: Family) => {
    // While the current id is undefined, no row is marked.
    const isCurrent = family.familyId === this.props.familyId
    return (
      <TouchableOpacity
        key={family.familyId}
        style={[styles.row, family.shareFlag && styles.shared, isCurrent && styles.current]}
        onPress={() => this.choose(family)}
      >
        <View>
          <Text numberOfLines={1} style={[styles.name, isCurrent && styles.currentName]}>
            {family.familyName}
          </Text>
          {family.shareFlag ? <Text style={styles.note}>共享家庭</Text> : null}
        </View>
        {isCurrent && <Image source={tick} style={styles.tick} />}
      </TouchableOpacity>
    )
  }

  override renderModalContent() {
    const { familyList } = this.props
    // Without a list nothing is drawn. An empty one still gives the management row, but no
    // separator above it.
    if (!familyList) return null
    return (
      <BarMenu side="left">
        {familyList.map(this.renderFamily)}
        {familyList.length > 0 && <View style={styles.separator} />}
        <BarMenuRow label="家庭管理" icon={settings} onPress={this.manage} />
      </BarMenu>
    )
  }
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: getPt(88),
    paddingHorizontal: getPt(32)
  },
  shared: { height: getPt(110) },
  current: { backgroundColor: Colors.color_F0FAFB },
  name: { maxWidth: getPt(210), fontSize: FontSizes.f28, fontWeight: '600', color: Colors.text.titleGray },
  currentName: { color: Colors.brand },
  note: { marginTop: getPt(4), fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  tick: { width: getPt(32), height: getPt(32), marginRight: getPt(4) },
  separator: { height: StyleSheet.hairlineWidth, marginHorizontal: getPt(32), backgroundColor: Colors.color_E6E6E6 }
})
