import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { View } from '../../toolkit'
import { device } from '../../toolkit/device'
import { screen } from '../../toolkit/screen'

const { StatusBarHeight } = NavBarStyles.General
const PLAIN_STATUS_BAR = 20

const hasNotch = StatusBarHeight > PLAIN_STATUS_BAR && (device.os === 'ios' || screen.height / screen.width > 2)

/** Keeps the top of a page that fills the screen clear of the notch. */
export function ScreenFringeSpacer() {
  return hasNotch ? <View style={{ height: StatusBarHeight, backgroundColor: Colors.white }} /> : null
}
