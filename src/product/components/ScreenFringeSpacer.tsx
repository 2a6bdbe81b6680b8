import { Colors } from '../../foundation/theme/Colors'
import { View } from '../../toolkit'
import { device, type OperatingSystem } from '../../toolkit/device'
import { screen } from '../../toolkit/screen'

const PLAIN_STATUS_BAR = 20

/** On Android a high status bar alone says nothing: notches come with screens more than twice as high as wide. */
export const hasNotch = (os: OperatingSystem, { statusBarHeight, width, height }: Omit<typeof screen, 'bottomInset'>) =>
  statusBarHeight > PLAIN_STATUS_BAR && (os === 'ios' || height / width > 2)

/** Keeps the top of a page that fills the screen clear of the notch. */
export function ScreenFringeSpacer() {
  if (!hasNotch(device.os, screen)) return null
  return <View style={{ height: screen.statusBarHeight, backgroundColor: Colors.white }} />
}
