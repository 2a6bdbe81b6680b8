/*
 * Gives ImageSwiper the look and timing that banners share. A caller's props are spread after the
 * defaults and win over them.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { ImageSwiper, type ImageSwiperProps } from '../../kit/swipers/ImageSwiper'
import { type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'

export interface Banner {
  key: number | string
  img: string
  name?: string
}

export interface BannerSwiperProps<Item extends Banner> extends ImageSwiperProps<Item> {
  items: Item[]
  indicatorContainerStyle?: StyleProp<ViewStyle>
}

/** Banners that turn by themselves. One alone needs no mark of where one is. */
export function BannerSwiper<Item extends Banner>(props: BannerSwiperProps<Item>) {
  // These three are taken out of the rest because they are combined with values from here instead
  // of replacing them. The caller's styles come last, so a paddingHorizontal of 0 removes the one
  // below. An indicatorProps from a caller, however, replaces that whole object, colours included.
  const { indicatorContainerStyle, itemStyle, imgStyle, ...rest } = props
  return (
    <ImageSwiper
      autoplay
      loop
      interval={3500}
      resizeMode="stretch"
      showIndicator={rest.items.length > 1}
      indicatorProps={{
        activeColor: Colors.white,
        inactiveColor: Colors.color_FFFFFF_40,
        indicatorContainerStyle
      }}
      {...rest}
      itemStyle={[styles.page, itemStyle]}
      imgStyle={[styles.picture, imgStyle]}
    />
  )
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: getPt(20) },
  picture: { borderRadius: getPt(12) }
})
