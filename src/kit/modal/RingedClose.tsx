import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import { type StyleProp, TouchableOpacity, type ViewStyle } from '../../toolkit'
import { BaseImage } from '../images/BaseImage'

interface RingedCloseProps {
  /** In design units. */
  size: number
  style?: StyleProp<ViewStyle>
  onPress: () => void
}

/** The white cross in a ring that closes a popup, on its picture or on the darkened ground. */
export function RingedClose({ size, style, onPress }: RingedCloseProps) {
  return (
    <TouchableOpacity accessibilityLabel="关闭" hitSlop={getPt(20)} style={style} onPress={onPress}>
      <BaseImage source={pictures.close} size={getPt(size)} />
    </TouchableOpacity>
  )
}
