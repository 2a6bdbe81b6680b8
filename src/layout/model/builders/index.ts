import { widgetTypeConfig } from '../widgetTypes'
import type { Builder } from './builder'
import { buildBanner, buildBrandEndorsement, buildNavigation, buildPicture } from './pictures'
import { buildProduct } from './productList'

/**
 * Who builds which type: at first those that stand at the top of most pages, and with `rarer.ts` all. A type without a
 * builder keeps its place and stays empty.
 */
export const builders: Record<number, Builder | undefined> = {
  [widgetTypeConfig.BANNER]: buildBanner,
  [widgetTypeConfig.PICTURE]: buildPicture,
  [widgetTypeConfig.PRODUCT]: buildProduct,
  [widgetTypeConfig.NAVIGATION]: buildNavigation,
  [widgetTypeConfig.BRAND_ENDORSEMENT]: buildBrandEndorsement
}
