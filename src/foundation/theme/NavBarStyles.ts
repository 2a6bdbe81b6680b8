import { screen, toPoints } from '../../toolkit/screen'

const NavBarHeight = toPoints(88)
const StatusBarHeight = screen.statusBarHeight

/** Where a screen's content begins: below the status bar and the navigation bar. */
export const NavBarStyles = {
  General: { NavBarHeight, StatusBarHeight, TotalNavHeight: NavBarHeight + StatusBarHeight }
} as const
