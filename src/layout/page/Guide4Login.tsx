/*
 * Draws a bar with an icon, a text and a button that leads to the login, or nothing unless
 * isVisible is true. The texts and the click key are looked up by page type, so a new type needs
 * an entry in GUIDE_OBJ.
 */
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { GUIDE_OBJ, type GuidePageType } from '../../foundation/enums/Guide4LoginEnums'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import type { StyleProp, ViewStyle } from '../../toolkit'
import { BootstrapButton } from './BootstrapButton'

interface Guide4LoginProps {
  pageType: GuidePageType
  layoutId?: number
  isVisible?: boolean
  /** Takes the place of the host's login page and of the statistic. */
  goToLoginFunc?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

/**
 * A page type without a key here still leads to the login page, but its click goes unreported.
 */
const clickKeys: Partial<Record<GuidePageType, string>> = {
  SHOP_PAGE: categoryConf.CLICK_SHOP_LOGIN,
  DEVICE_PAGE: categoryConf.CLICK_ACCESSORIES_LOGIN
}

/** Invites a visitor to log in. */
export function Guide4Login({ pageType, layoutId, isVisible, goToLoginFunc, containerStyle }: Guide4LoginProps) {
  if (!isVisible) return null
  const { icon, text, btnText } = GUIDE_OBJ[pageType]
  const logIn = () => {
    const category = clickKeys[pageType]
    // An absent layout id is sent as the text 'undefined', and so is 0, since the fallback tests
    // for falsy values.
    const value = { featurepage_id: layoutId || 'undefined' }
    if (category) reportClick(category, value)
    NativeInterface.goToLoginPage()
  }
  return (
    <BootstrapButton
      icon={icon}
      text={text}
      btnText={btnText}
      onPress={goToLoginFunc ?? logIn}
      containerStyle={containerStyle}
    />
  )
}
