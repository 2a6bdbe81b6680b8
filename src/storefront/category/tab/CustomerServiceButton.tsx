/*
 * Draws a picture that opens the host's customer service page with the given parameters, while its
 * place on the screen is left to the caller's style.
 */
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { getPt } from '../../../foundation/theme/Theme'
import { pictures } from '../../../settings'
import { Image, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from '../../../toolkit'

interface CustomerServiceButtonProps {
  params?: { staffGroupId?: string }
  /** Called before the host's page opens. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export function CustomerServiceButton({ params = {}, onPress, style }: CustomerServiceButtonProps) {
  const open = () => {
    // Not awaited: the page opens at once even if the callback starts something slow, but a
    // callback that throws keeps it from opening.
    onPress?.()
    NativeInterface.openQYPage(params)
  }
  return (
    <TouchableOpacity accessibilityLabel="联系客服" style={style} onPress={open}>
      <Image source={pictures.customerService} style={styles.picture} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({ picture: { width: getPt(98), height: getPt(88) } })
