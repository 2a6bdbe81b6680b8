import { useEffect, useRef, useState } from 'react'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { bannerColor } from '../../kit/swipers/bannerColor'
import overlay from '../../sources/banner-ground.svg'
import { Animated, type AnimatedValue, Image, StyleSheet, View } from '../../toolkit'
import { type Banner, BannerSwiper, type BannerSwiperProps } from './BannerSwiper'

export interface BannerWidgetProps<Item extends Banner>
  extends Omit<BannerSwiperProps<Item>, 'items' | 'onChange' | 'onScroll'> {
  itemList?: Item[]
  /** Picture behind the whole widget. It wins over the colours. */
  bannerBgImg?: string
  /** One colour for all banners, or one for each. */
  bannerBgColorArr?: string[]
  /** Where the banners stand while they move: 1.5 is half-way from the second to the third. */
  onScroll?: (position: number) => void
  onBannerChange?: (banner: Item) => void
}

interface GroundProps {
  picture?: string
  colors: string[]
  /** How many banners there are. */
  count: number
  position: AnimatedValue
}

function Ground({ picture, colors, count, position }: GroundProps) {
  if (picture) return <BaseImage source={picture} resizeMode="cover" style={styles.ground} />
  // A banner without a picture still has its colour: the others would show beside the wrong one.
  if (colors.length !== 1 && colors.length !== count) return null
  return (
    <Animated.View style={[styles.ground, { backgroundColor: bannerColor(colors, position) }]}>
      <Image source={overlay} resizeMode="stretch" style={styles.ground} />
    </Animated.View>
  )
}

/** The large banners at the head of a page, over a ground in their colours. */
export function BannerWidget<Item extends Banner>(props: BannerWidgetProps<Item>) {
  const { itemList = [], bannerBgImg, bannerBgColorArr = [], style, onScroll, onBannerChange, ...swiper } = props
  const [position] = useState(() => new Animated.Value(0))
  const latest = useRef(onScroll)
  latest.current = onScroll
  // A page may have scrolled the widget away while it stood elsewhere. It begins anew.
  useEffect(() => latest.current?.(0), [])
  if (!itemList.length) return null
  return (
    <View style={[styles.frame, style]}>
      <Ground picture={bannerBgImg} colors={bannerBgColorArr} count={itemList.length} position={position} />
      <BannerSwiper
        {...swiper}
        items={itemList}
        onScroll={(place) => {
          position.setValue(place)
          onScroll?.(place)
        }}
        onChange={(index) => {
          const banner = itemList[index]
          if (banner) onBannerChange?.(banner)
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: Theme.devices.width, height: getPt(392), paddingTop: getPt(88) },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' }
})
