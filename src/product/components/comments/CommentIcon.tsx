/*
 * Draws one lit or unlit star by choosing between two images, with size and corners scaled through
 * `getPt`.
 */
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import starOff from '../../../sources/icons/star-off.svg'
import starOn from '../../../sources/icons/star-on.svg'
import type { ImageStyle, StyleProp } from '../../../toolkit'

interface CommentIconProps {
  isLight?: boolean
  /** In design units. */
  size?: number
  styles?: StyleProp<ImageStyle>
}

/** One star. */
export function CommentIcon({ isLight, size = 42, styles }: CommentIconProps) {
  // The caller's `styles` come last, so they can replace the corner radius.
  return (
    <BaseImage source={isLight ? starOn : starOff} size={getPt(size)} style={[{ borderRadius: getPt(6) }, styles]} />
  )
}
