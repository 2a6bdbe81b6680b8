/*
 * Fills in the immersive button as a share button; without `onPress` it still shows, but a press
 * does nothing.
 */
import { getPt } from '../../foundation/theme/Theme'
import shareIcon from '../../sources/icons/share.svg'
import { ImmersiveButton, type ImmersiveLook } from './ImmersiveButton'

interface ImmersiveIconButtonProps extends ImmersiveLook {
  onPress?: () => void
}

export function ImmersiveIconButton({ onPress, ...look }: ImmersiveIconButtonProps) {
  return (
    <ImmersiveButton
      {...look}
      icon={shareIcon}
      iconStyle={{ marginLeft: getPt(3) }}
      accessibilityLabel="分享"
      onPress={() => onPress?.()}
    />
  )
}
