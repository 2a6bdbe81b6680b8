/*
 * Joins articles with the clips that belong to them and gives the records of the videos. The
 * article supplies id, name, cover, labels and length; the clip supplies the file, the counts and
 * the products. The result keeps the order of the articles.
 */
import type { VideoRecord } from '../../../src/content/video/VideoItem'
import { videoHosts } from '../../../src/settings'
import { articles } from './articles'
import { drawing } from './drawing'
import { goods } from './goods'
import { toAction } from './layoutRecords'

interface Clip {
  /** The name of its video and its cover in `files/`. */
  file: string
  desc?: string
  likes: number
  shares: number
  /**
   * Asks for no more than `skuId`, so whole goods can be listed.
   */
  products?: { skuId: number }[]
  /**
   * An action that the video links to; without it the record has neither anchor nor jump.
   */
  link?: object
}

/** By the id of the content that they belong to. */
export const clips: Record<number, Clip> = {
  5102: {
    file: 'cat-floor',
    desc: '两只长毛猫，换毛季一天不扫就能滚出毛球。我的办法是：扫地机每天定时跑一遍，沙发和猫爬架交给吸尘器，周末再用洗地机把整屋洗一次。\n三步加起来，一周花不到半小时。',
    likes: 12345,
    shares: 862,
    products: [goods.vacuum, goods.stickVacuum, goods.floorWasher]
  },
  5105: {
    file: 'oven-dinner',
    desc: '五点预热，七点开饭。照着这张时间表，一个人也能招待一桌朋友。',
    likes: 3208,
    shares: 417,
    products: [goods.oven, goods.airFryer, goods.dishwasher, goods.kettle, goods.blender],
    link: toAction(102016, { skuId: goods.oven.skuId })
  },
  5109: {
    file: 'cooker-rice',
    desc: '泡米、水量、焖饭，差别都在这三处。',
    likes: 986,
    shares: 73,
    products: [goods.cooker]
  },
  5112: { file: 'hood-cleaning', likes: 9999, shares: 1204, products: [goods.hood, goods.hob] },
  5117: {
    file: 'robot-chairs',
    desc: '画一块禁区，再把避障调灵敏。',
    likes: 451,
    shares: 26,
    products: [goods.robot, goods.brushes]
  },
  5120: {
    file: 'leaving-home',
    desc: '出门时说一声，灯、空调和窗帘都会自己关好。',
    likes: 56200,
    shares: 10480,
    products: [goods.speaker, goods.wallPanel, goods.lock]
  },
  5124: { file: 'heater-shower', desc: '先别换机器，看看水压和滤网。', likes: 0, shares: 0 }
}

/**
 * `flatMap` lets an article without a clip vanish by returning an empty list. A clip whose id
 * matches no article gives no video either.
 */
export const videos = articles.flatMap(({ id, name, imgUrl, labels, videoTime }): VideoRecord[] => {
  // Clips have numeric keys, so the article's id is converted first.
  const clip = clips[Number(id)]
  if (!clip) return []
  // Clip 5124 names no products: the default gives an empty `skuIds` and turns `displayProd` off.
  const { file, desc, likes, shares, products = [], link } = clip
  return [
    {
      ...{ id, name, desc, imgUrl, labels, videoTime },
      videoUrl: `${videoHosts.bucket}/art/${file}.mp4`,
      videoWidth: 360,
      videoHeight: 720,
      businessAttrs: { goodNum: likes, shareNum: shares },
      displayProd: products.length > 0,
      skuIds: products.map(({ skuId }) => skuId),
      ...(link && { hyperlinkAnchor: drawing('oven', 92, 92, '', 4), jumpConfig: JSON.stringify(link) })
    }
  ]
})
