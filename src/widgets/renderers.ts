import type { Renderers } from '../layout/container/renderer'
import { BannerWidget } from './banner/BannerWidget'
import { LayoutBannerWidget } from './banner/LayoutBannerWidget'
import { BrandEndorsementWidget } from './pictures/BrandEndorsementWidget'
import { CategoryWidget } from './pictures/CategoryWidget'
import { NavigationWidget } from './pictures/NavigationWidget'
import { PictureWidget } from './pictures/PictureWidget'
import { ProductWidget } from './products/ProductWidget'
import { TabProductWidget } from './products/TabProductWidget'
import { TagBarWidget } from './tagBar/TagBarWidget'

/** What the shop's own widgets are drawn with. */
export const widgetRenderers: Renderers = {
  BANNER: BannerWidget,
  LAYOUT_BANNER: LayoutBannerWidget,
  NAVIGATION: NavigationWidget,
  BRAND_ENDORSEMENT: BrandEndorsementWidget,
  PICTURE: PictureWidget,
  CATEGORY: CategoryWidget,
  PRODUCT: ProductWidget,
  TAB_PRODUCT: TabProductWidget,
  TAG_BAR: TagBarWidget
}
