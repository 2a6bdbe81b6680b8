/*
 * Translates a campaign's media into the props of the swiper, and hands everything else, the `ref`
 * included, straight on to it.
 */
import type { Ref } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { ProductMediaSwiper, type ProductMediaSwiperProps } from '../components/ProductMediaSwiper'
import type { ProductIds } from '../components/productIds'

export interface HeadMedia extends ProductIds {
  items?: { url: string }[]
  videoUrl?: string
  /** Seconds. */
  videoTime?: number | string
}

type Props = HeadMedia &
  Pick<ProductMediaSwiperProps, 'onItemPress' | 'onFullScreen'> & { ref?: Ref<ProductMediaSwiper> }

/** The pictures and the video at the head of a campaign's product page. */
export function SecKillHeadImg({ items, videoUrl, videoTime, ...rest }: Props) {
  // Until there are items the `ref` stays empty, so its holder must allow for null. An empty list
  // still mounts the swiper.
  if (!items) return null
  // The length may be text: '15' becomes 15, while a missing or unreadable one becomes 0.
  return (
    <ProductMediaSwiper
      {...rest}
      items={items.map(({ url }, key) => ({ key, img: url }))}
      interval={3500}
      videoUrl={appConf.isLowMemoryDevice ? undefined : videoUrl}
      duration={Number(videoTime) || 0}
    />
  )
}
