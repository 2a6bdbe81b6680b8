// The colours that screens draw with. Digits behind an underscore are the opacity in percent.
import { tovraTheme } from './palette'

export {
  bg7,
  black,
  grayBg,
  grayBg2,
  grayBg5,
  lineBorder,
  red,
  SeckillBorder,
  tovraText3,
  tovraText5,
  tovraText7,
  tovraText16,
  tovraTheme,
  tovraTheme as color_28BECA,
  transparent60,
  white
} from './palette'

/** The shop's own colour. The design has several more names for it below; screens use this one. */
export const brand = tovraTheme
/**
 * Also used by `text` below, so a change here reaches both; `color_4C4C4C` has its own literal and
 * would stay as it is.
 */
export const contentGray = '#4C4C4C'
export const gray = '#999999'
export const priceRed = '#EE3333'
export const background = '#F6F7F8'
/**
 * The number is the opacity: 20 draws black at 0.2. `transparent100` doesn't follow this, as it
 * draws nothing at all.
 */
export const transparent20 = 'rgba(0, 0, 0, 0.2)'
export const transparent40 = 'rgba(0, 0, 0, 0.4)'
/** Nothing shows. */
export const transparent100 = 'transparent'

/**
 * `contentGray` and `tovraGreen` follow their constants, while the rest are literals.
 * `tovraGreen20` spells out the parts of 28BECA (28 is 40, BE is 190, CA is 202), so it has to be
 * changed by hand if the theme colour changes.
 */
export const text = {
  titleGray: '#2C2C2C',
  contentGray,
  contentGrayLight: '#666666',
  tipsGray: '#999999',
  tipsGrayLight: '#B2B2B2',
  A3A3A3: '#A3A3A3',
  tovraGreen: tovraTheme,
  tovraGreen20: 'rgba(40, 190, 202, 0.2)'
} as const
export const status = { themeGreen: tovraTheme } as const
export const divider = { dividerGray: '#E6E6E6' } as const

/**
 * From here on a name spells its own value. Another shade needs another constant: a new value
 * under an old name would make the name untrue and recolour whatever uses it.
 */
export const color_007AFF = '#007AFF'
export const color_00BBBF = '#00BBBF'
export const color_20AFBA = '#20AFBA'
export const color_2C2C2C = '#2C2C2C'
export const color_31C1CC = '#31C1CC'
export const color_3A3B3D = '#3A3B3D'
export const color_3C7C83 = '#3C7C83'
export const color_4C4C4C = '#4C4C4C'
export const color_4E4E4E = '#4E4E4E'
export const color_51DFEA = '#51DFEA'
export const color_563918 = '#563918'
export const color_5C4129 = '#5C4129'
export const color_5D7DA1 = '#5D7DA1'
export const color_5FD1DB = '#5FD1DB'
export const color_666666 = '#666666'
export const color_732D10 = '#732D10'
export const color_73F4FF = '#73F4FF'
export const color_757A80 = '#757A80'
export const color_8C4919 = '#8C4919'
export const color_98DEE4 = '#98DEE4'
export const color_999999 = '#999999'
export const color_A15849 = '#A15849'
export const color_A74D1F = '#A74D1F'
export const color_AFE6EA = '#AFE6EA'
export const color_B2B2B2 = '#B2B2B2'
export const color_B83F3C = '#B83F3C'
export const color_C8C8C8 = '#C8C8C8'
export const color_C9C9C9 = '#C9C9C9'
export const color_CE3333 = '#CE3333'
export const color_CE8333 = '#CE8333'
export const color_D49C46 = '#D49C46'
export const color_D73C39 = '#D73C39'
export const color_DCDFE6 = '#DCDFE6'
export const color_DE5C5C = '#DE5C5C'
export const color_E5E5E5 = '#E5E5E5'
export const color_E6E6E6 = '#E6E6E6'
export const color_EB3B33 = '#EB3B33'
export const color_EB5523 = '#EB5523'
export const color_EE3333 = '#EE3333'
export const color_EEEEEE = '#EEEEEE'
export const color_EF5555 = '#EF5555'
export const color_F0F2F7 = '#F0F2F7'
export const color_F0FAFB = '#F0FAFB'
export const color_F1C8AF = '#F1C8AF'
export const color_F28100 = '#F28100'
export const color_F3F4F5 = '#F3F4F5'
export const color_F5E8C9 = '#F5E8C9'
export const color_F5F6F6 = '#F5F6F6'
export const color_F5F7F7 = '#F5F7F7'
export const color_F6F6F5 = '#F6F6F5'
export const color_F6F7F8 = '#F6F7F8'
export const color_F7F8F8 = '#F7F8F8'
/**
 * The small `f` belongs to the name, and names are case-sensitive, so `color_F84C4C` wouldn't be
 * found. To the colour itself the case makes no difference.
 */
export const color_f84C4C = '#f84C4C'
export const color_F8E3D7 = '#F8E3D7'
export const color_F8F9F9 = '#F8F9F9'
export const color_F9F9FA = '#F9F9FA'
export const color_FA4457 = '#FA4457'
export const color_FAFAFA = '#FAFAFA'
export const color_FDCE82 = '#FDCE82'
export const color_FEF5F3 = '#FEF5F3'
export const color_FF4E57 = '#FF4E57'
export const color_FF5466 = '#FF5466'
export const color_FF7070 = '#FF7070'
export const color_FFAA2A = '#FFAA2A'
export const color_FFBE4E = '#FFBE4E'
export const color_FFD693 = '#FFD693'
export const color_FFD8C1 = '#FFD8C1'
export const color_FFDFCC = '#FFDFCC'
export const color_FFE9AD = '#FFE9AD'
export const color_FFEABA = '#FFEABA'
export const color_FFF7E5 = '#FFF7E5'
export const color_FEE5E5 = '#FEE5E5'
export const color_FFFCF4 = '#FFFCF4'

/**
 * A single digit is still percent: 5 is 0.05, not 0.5.
 */
export const color_black_5 = 'rgba(0, 0, 0, 0.05)'
/** The cover behind a dialog; its digits are hexadecimal. */
export const color_000000_99 = '#00000099'
/**
 * The hexadecimal pairs of the name become decimal parts: 1B is 27, 83 is 131 and 8E is 142.
 */
export const color_1B838E_4 = 'rgba(27, 131, 142, 0.04)'
/**
 * Without an underscore the last two digits are hexadecimal opacity: 99 is 153 of 255, or 0.6.
 */
export const color_2C2C2C99 = '#2C2C2C99'
export const color_2C2C2C_20 = 'rgba(44, 44, 44, 0.2)'
/**
 * Easily mistaken for the next one: 3 is 0.03, and 30 is 0.3.
 */
export const color_2C2C2C_3 = 'rgba(44, 44, 44, 0.03)'
export const color_2C2C2C_30 = 'rgba(44, 44, 44, 0.3)'
export const color_636A6A_90 = 'rgba(99, 106, 106, 0.9)'
export const color_A1584999 = '#A1584999'
export const color_C8C8C8_30 = 'rgba(200, 200, 200, 0.3)'
/**
 * As invisible as `transparent`, but it keeps its light grey. That matters at the end of a
 * gradient, where `transparent` counts as clear black and can darken the way there.
 */
export const color_D8D8D8_0 = 'rgba(216, 216, 216, 0)'
/**
 * The closing 0F is the opacity, 15 of 255, so barely 0.06.
 */
export const color_F1C8AF0F = '#F1C8AF0F'
export const color_F6F7F8_0 = 'rgba(246, 247, 248, 0)'
export const color_FAA42D_30 = 'rgba(250, 164, 45, 0.3)'
export const color_FAA42D_5 = 'rgba(250, 164, 45, 0.05)'
/**
 * CC is 204 of 255, an opacity of 0.8; the E6 of the next one is 230, about 0.9.
 */
export const color_FFD8C1CC = '#FFD8C1CC'
export const color_FFD8C1E6 = '#FFD8C1E6'
/**
 * Percent again, so 0.89; read as hexadecimal, 89 would be only about 0.54.
 */
export const color_FFEABA_89 = 'rgba(255, 234, 186, 0.89)'
export const color_FFFFFF_40 = 'rgba(255, 255, 255, 0.4)'
export const color_FFFFFF_50 = 'rgba(255, 255, 255, 0.5)'
export const color_white_2 = 'rgba(255, 255, 255, 0.02)'
/**
 * The same value as `transparent100`, under a second name.
 */
export const color_transparent = 'transparent'
