import type { ReactNode } from 'react'
import type { ImageSource } from '../../toolkit'

/** An action of a screen's bar, or of the menu that opens from it. */
export interface MenuButtonItem {
  key: string | number
  icon?: ImageSource
  /** Shown in the menu only. */
  desc?: string
  /** The menu stays open when this answers true. */
  onPress?: () => unknown
  /** Takes the place of the icon and its press. */
  getView?: () => ReactNode
}
