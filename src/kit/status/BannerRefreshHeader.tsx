import type { AnimatedNumber } from '../../toolkit'
import { bannerColor } from '../swipers/bannerColor'
import { RefreshHeader, type RefreshHeaderProps } from './RefreshHeader'

interface BannerColorProps {
  /** Where the banners stand while they are swiped. */
  animtor?: AnimatedNumber
  /** One colour is a plain ground, several follow the banners. */
  bgColorArr?: string[]
}

/** A refresh header in the colour of the banners below it. */
export const withBannerColor = (Header: typeof RefreshHeader) =>
  class extends Header<RefreshHeaderProps & BannerColorProps> {
    protected override get containerStyle() {
      const { animtor, bgColorArr = [] } = this.props
      if (!bgColorArr.length) return super.containerStyle
      return [...super.containerStyle, { backgroundColor: bannerColor(bgColorArr, animtor) }]
    }
  }

export const BannerRefreshHeader = withBannerColor(RefreshHeader)
