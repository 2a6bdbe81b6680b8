import { widgetTypeConfig } from '../widgetTypes'
import type { Builder } from './builder'
import {
  buildBanner,
  buildBrandEndorsement,
  buildCategory,
  buildLayoutBanner,
  buildNavigation,
  buildPicture
} from './pictures'
import { buildProduct } from './productList'
import { buildAnchorBar, buildTagBar } from './stickyBars'

/**
 * Who builds which type: at first those that stand at the top of most pages, and with `rarer.ts` all. A type without a
 * builder keeps its place and stays empty.
 */
export const builders: Record<number, Builder | undefined> = {
  [widgetTypeConfig.BANNER]: buildBanner,
  [widgetTypeConfig.PICTURE]: buildPicture,
  [widgetTypeConfig.PRODUCT]: buildProduct,
  [widgetTypeConfig.NAVIGATION]: buildNavigation,
  [widgetTypeConfig.TAG_BAR]: buildTagBar,
  [widgetTypeConfig.ANCHOR_BAR]: buildAnchorBar,
  [widgetTypeConfig.BRAND_ENDORSEMENT]: buildBrandEndorsement,
  [widgetTypeConfig.LAYOUT_BANNER]: buildLayoutBanner,
  [widgetTypeConfig.CATEGORY]: buildCategory
}
