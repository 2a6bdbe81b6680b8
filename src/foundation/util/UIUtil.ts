import { screen, toPoints } from '../../toolkit/screen'
import { platformDetector } from '../bridge/platformDetector'

const TitleBarHeight = toPoints(88)

/** Sizes of the screen and its bars, as they were when the shop loaded. */
export const UIUtil = {
  DeviceWidth: screen.width,
  DeviceHeight: screen.height,
  StatusBarHeight: screen.statusBarHeight,
  TitleBarHeight,
  TotalBarHeight: TitleBarHeight + screen.statusBarHeight,
  /** What a tall iPhone keeps free for its own gestures. */
  BottomSpaceHeight: platformDetector.isIphoneX ? 34 : 0,
  getPt: toPoints
}
