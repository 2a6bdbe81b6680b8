import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/**
 * What the platform's larger components take and offer. Each component stands in a file of its own name and takes its
 * types from here, so that screens can be written against one before it is finished.
 */

export interface TabViewProps {
  page?: number
  initialPage?: number
  /** Pages change by the labels only. */
  locked?: boolean
  tabs: string[]
  renderTab?: (tab: { label: string; index: number; chosen: boolean }) => ReactNode
  /** Every press on a label, also on the chosen one. */
  onTabPress?: (index: number) => void
  onChangeTab?: (index: number) => void
  tabBarStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** All pages stay mounted. */
  children?: ReactNode
}

export interface PdfViewProps {
  source: string
  onLoad?: (pages: number) => void
  onPageChange?: (page: number) => void
  onError?: () => void
  style?: StyleProp<ViewStyle>
}

export interface QrCodeProps {
  value: string
  size: number
  color?: string
}
