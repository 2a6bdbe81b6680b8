/*
 * Samples of the two banner widgets, fed with the simulator's widget records. In the first one the
 * banner and the refresh header above it share an animated position: the banner writes it while
 * scrolling and the header gets it together with the same list of colours. The other samples vary
 * the number of banners, the background and the style.
 */
import { useState } from 'react'
import { withBannerColor } from '../../src/kit/status/BannerRefreshHeader'
import { RefreshHeader } from '../../src/kit/status/RefreshHeader'
import { WidgetWrapper } from '../../src/layout/container/WidgetWrapper'
import { Toast } from '../../src/shell/overlay/Toast'
import { Animated, View } from '../../src/toolkit'
import { BannerWidget } from '../../src/widgets/banner/BannerWidget'
import { LayoutBannerWidget } from '../../src/widgets/banner/LayoutBannerWidget'
import { drawing } from '../services/samples/drawing'
import { banners, slimBanners } from '../services/samples/widgets/pictures'
import type { Samples } from './Gallery'
import { viewOf } from './sampleViews'

const { itemList } = viewOf('banner', banners)
/**
 * style_type is taken out so that the rest can be spread, while each sample sets its own
 * styleType.
 */
const { style_type, ...slim } = viewOf('layoutBanner', slimBanners)
/**
 * The first background colour of each banner, in the order of itemList, so that index n belongs to
 * banner n. An empty imgBg gives an empty string and keeps the places aligned.
 */
const colors = itemList.map(({ imgBg: [color = ''] }) => color)
const press = ({ item }: { item: { name?: string } }) => Toast.show(item.name ?? '')
const flush = { paddingTop: 0, paddingHorizontal: 0 }
/**
 * Made once for the module. Wrapping during a render would give a new component type each time,
 * and React would mount the header anew.
 */
const BannerHeader = withBannerColor(RefreshHeader)

function BannerBelowItsHeader() {
  // The initial function runs once, so header and banner keep the same value through every render.
  const [position] = useState(() => new Animated.Value(0))
  return (
    <View>
      <BannerHeader maxRefreshHeaderOffset={60} animtor={position} bgColorArr={colors} />
      <BannerWidget
        itemList={itemList}
        bannerBgColorArr={colors}
        onItemPress={press}
        onScroll={(place) => position.setValue(place)}
      />
    </View>
  )
}

export default {
  'BannerWidget below its refresh header: a colour for each banner': BannerBelowItsHeader,
  'one colour, a picture behind, colours that do not match': () => (
    <View style={{ gap: 8 }}>
      <BannerWidget itemList={itemList.slice(0, 1)} bannerBgColorArr={['#F6C3A6']} />
      <BannerWidget itemList={itemList} bannerBgImg={drawing('home', 750, 392, '', 3)} />
      <BannerWidget itemList={itemList.slice(0, 2)} bannerBgColorArr={colors} />
    </View>
  ),
  'LayoutBannerWidget: usual, as high as its picture, edge to edge': () =>
    [1, 2, 3].map((styleType) => (
      <WidgetWrapper key={styleType} wrapStyle={flush}>
        <LayoutBannerWidget {...slim} styleType={styleType} onItemPress={press} />
      </WidgetWrapper>
    ))
} satisfies Samples
