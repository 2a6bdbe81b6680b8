import type { StyleProp, ViewStyle } from 'react-native'

/**
 * What the platform's larger components take and offer. Each component stands in a file of its own name and takes its
 * types from here, so that screens can be written against one before it is finished.
 */

export interface PdfViewProps {
  source: string
  onLoad?: (pages: number) => void
  onPageChange?: (page: number) => void
  onError?: () => void
  style?: StyleProp<ViewStyle>
}
