import { lazyRenderer } from '../layout/container/observedRenderer'
import type { Renderers, WidgetType } from '../layout/container/renderer'
import { widgetBindings } from '../layout/container/widgetBindings'
import { loadOnce } from '../toolkit/loadOnce'
import { BannerWidget } from './banner/BannerWidget'
import { BrandEndorsementWidget } from './pictures/BrandEndorsementWidget'
import { NavigationWidget } from './pictures/NavigationWidget'
import { PictureWidget } from './pictures/PictureWidget'
import { ProductWidget } from './products/ProductWidget'

/** Those at the top of the home page come with the first screen: waiting for them would double the time until it shows. */
const firstRenderers = {
  BANNER: BannerWidget,
  NAVIGATION: NavigationWidget,
  BRAND_ENDORSEMENT: BrandEndorsementWidget,
  PICTURE: PictureWidget,
  PRODUCT: ProductWidget
} satisfies Renderers

export type RarerType = Exclude<WidgetType, keyof typeof firstRenderers>

/** The table of all others names some fifty files, so it comes with the first of them. */
const loadTable = async () => (await import('./rarerRenderers')).rarerRenderers

const rarer = (Object.keys(widgetBindings) as RarerType[]).map((type) => [
  type,
  lazyRenderer(async () => (await loadOnce(loadTable))[type]())
])

/** What the shop's own widgets are drawn with. */
export const widgetRenderers: Renderers = { ...Object.fromEntries(rarer), ...firstRenderers }
