/*
 * Fills in the immersive button as a back button, with arrow, label and a wider reach for the
 * finger.
 */
import backArrow from '../../sources/icons/back.svg'
import { goBack } from './goBack'
import { ImmersiveButton, type ImmersiveLook } from './ImmersiveButton'
import { backReach } from './NavigationBar'

interface ImmersiveBackButtonProps extends ImmersiveLook {
  /** Takes the place of going back. */
  onLeftPress?: () => void
}

export function ImmersiveBackButton({ onLeftPress = goBack, ...look }: ImmersiveBackButtonProps) {
  // `look` is spread first, so it can't replace the icon or the handler.
  return (
    <ImmersiveButton
      {...look}
      icon={backArrow}
      accessibilityLabel="返回"
      hitSlop={backReach}
      onPress={() => onLeftPress()}
    />
  )
}
