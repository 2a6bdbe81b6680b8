import { RefreshHeader } from '../../kit/status/RefreshHeader'
import { withBannerColor } from '../../widgets/banner/withBannerColor'
import { widgetRenderers } from '../../widgets/renderers'
import type { Renderers } from './renderer'

/** The renderers of all subsystems, one line for each. */
export const renderers: Renderers = {
  ...widgetRenderers
}

/** The banners colour what is pulled down above them. */
export const BannerRefreshHeader = withBannerColor(RefreshHeader)
