import { appConf } from '../../foundation/bridge/appConf'
import type { TextStyle } from '../../toolkit'
import { fontStack } from '../../toolkit/Text'

/** Host apps carry the brand's typeface since this version. */
const FIRST_VERSION = '4.10.0'

function brandFont(family: string): TextStyle | undefined {
  const { compareVersion, version, isAndroid } = appConf
  if (compareVersion(version, FIRST_VERSION) < 0) return undefined
  return { fontFamily: fontStack(family), ...(isAndroid && { fontWeight: 'normal' }) }
}

/** Text styles for figures in the brand's own typeface; nothing where the host doesn't have it. */
export const BrandFonts = {
  get TovraRegular() {
    return brandFont('TOVRA-Regular')
  },
  get TovraBold() {
    return brandFont('TOVRA-Bold')
  }
}

/** Large figures, as on scoreboards. */
export const numberStyle: TextStyle = { fontFamily: fontStack('DIN Alternate'), fontWeight: 'bold' }
