/*
 * Shows actions as lines in a small box under the bar, with a triangle on top. The owner opens it
 * through the inherited modal methods; a pressed line runs its action and then closes the menu,
 * unless the action answers true.
 */
import { Fragment } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { BaseImage } from '../images/BaseImage'
import { BaseModal } from '../modal/BaseModal'
import type { MenuButtonItem } from './menuItems'

/** The menu under the right end of a screen's bar. */
export class MoreMenuModal extends BaseModal<{ infoList?: MenuButtonItem[] }> {
  /**
   * Spreading keeps the other defaults of the base class, which a plain object here would replace.
   */
  static override defaultProps = { ...BaseModal.defaultProps, hasAnimated: false }

  /**
   * An arrow function, because `map` calls it without `this`, which `hide` needs.
   */
  private readonly renderLine = (item: MenuButtonItem, index: number) => {
    const { key, icon, desc, onPress, getView } = item
    if (getView) return <Fragment key={key}>{getView()}</Fragment>
    const press = () => {
      // A line without `onPress` leaves the menu open when pressed.
      if (onPress && onPress() !== true) this.hide()
    }
    return (
      <TouchableOpacity key={key} role="menuitem" style={[styles.line, index > 0 && styles.divided]} onPress={press}>
        <BaseImage source={icon} style={styles.icon} />
        <Text style={styles.text}>{desc}</Text>
      </TouchableOpacity>
    )
  }

  /**
   * Without an `infoList` the box is drawn empty.
   */
  override renderModalContent() {
    return (
      <View role="menu" style={styles.menu}>
        <View style={styles.corner} />
        <View style={styles.box}>{this.props.infoList?.map(this.renderLine)}</View>
      </View>
    )
  }
}

/**
 * The widths depend on each other: a line of 144 with margins of 24 on both sides fills the menu's
 * 192. The triangle is 24 wide and starts at 142, so its tip is at 154, which is 38 from the
 * menu's right edge and 58 from the screen's. Change one and the tip may miss its control.
 */
const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    top: NavBarStyles.General.TotalNavHeight - getPt(26),
    right: getPt(20),
    width: getPt(192),
    filter: `drop-shadow(0 ${getPt(4)}px ${getPt(4.8)}px rgba(0, 0, 0, 0.08))`
  },
  // A triangle that points at the control which opened the menu.
  corner: {
    marginLeft: getPt(142),
    width: 0,
    borderWidth: 0,
    borderLeftWidth: getPt(12),
    borderRightWidth: getPt(12),
    borderBottomWidth: getPt(13),
    borderColor: 'transparent',
    borderBottomColor: Colors.white
  },
  box: { borderRadius: getPt(6), backgroundColor: Colors.white },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(144),
    height: getPt(82),
    marginHorizontal: getPt(24),
    borderColor: Colors.lineBorder
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth },
  icon: { width: getPt(40), height: getPt(40) },
  text: { marginLeft: getPt(12), fontSize: FontSizes.f28, color: Colors.contentGray }
})
