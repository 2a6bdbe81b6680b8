/*
 * Turns a list of pictures into pages of a BaseSwiper, each in a SwiperItem that can be pressed.
 * Whatever it doesn't use itself, such as autoplay or the ref, goes on to the swiper.
 */
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'
import { BaseImage, type BaseImageProps } from '../images/BaseImage'
import { BaseSwiper, type BaseSwiperProps } from './BaseSwiper'
import { SwiperItem } from './SwiperItem'

interface SwiperPicture {
  /**
   * Serves as React's key, so it has to be unique within the list.
   */
  key: string | number
  img: string
}

export interface ImageSwiperProps<Item extends SwiperPicture> extends Omit<BaseSwiperProps, 'children'> {
  items?: Item[]
  itemStyle?: StyleProp<ViewStyle>
  imgStyle?: StyleProp<ImageStyle>
  resizeMode?: BaseImageProps['resizeMode']
  onItemPress?: (pressed: { item: Item; index: number }) => void
}

/** Pictures to swipe through. */
export function ImageSwiper<Item extends SwiperPicture>(props: ImageSwiperProps<Item>) {
  const { items = [], itemStyle, imgStyle, resizeMode = 'contain', onItemPress, ...swiper } = props
  // The mapped pages are an array even for one picture, so the swiper counts them for its
  // indicator; an empty list counts 0 and shows none.
  return (
    <BaseSwiper {...swiper}>
      {items.map((item, index) => (
        <SwiperItem
          key={item.key}
          style={itemStyle}
          disabled={!onItemPress}
          onPress={() => onItemPress?.({ item, index })}
        >
          <BaseImage source={item.img} resizeMode={resizeMode} style={[styles.picture, imgStyle]} />
        </SwiperItem>
      ))}
    </BaseSwiper>
  )
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } })
