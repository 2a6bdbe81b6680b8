import { lazyRenderer } from '../layout/container/observedRenderer'
import type { Renderers } from '../layout/container/renderer'
import { BannerWidget } from './banner/BannerWidget'
import { BrandEndorsementWidget } from './pictures/BrandEndorsementWidget'
import { NavigationWidget } from './pictures/NavigationWidget'
import { PictureWidget } from './pictures/PictureWidget'
import { ProductWidget } from './products/ProductWidget'

/**
 * What the shop's own widgets are drawn with. Only those at the top of the home page come with the first screen: waiting
 * for them would double the time until it shows. Each other one loads when a layout first names it.
 */
export const widgetRenderers: Renderers = {
  BANNER: BannerWidget,
  NAVIGATION: NavigationWidget,
  BRAND_ENDORSEMENT: BrandEndorsementWidget,
  PICTURE: PictureWidget,
  PRODUCT: ProductWidget,
  LAYOUT_BANNER: lazyRenderer(async () => (await import('./banner/LayoutBannerWidget')).LayoutBannerWidget),
  CATEGORY: lazyRenderer(async () => (await import('./pictures/CategoryWidget')).CategoryWidget),
  TAB_PRODUCT: lazyRenderer(async () => (await import('./products/TabProductWidget')).TabProductWidget),
  TAG_BAR: lazyRenderer(async () => (await import('./tagBar/TagBarWidget')).TagBarWidget)
}
