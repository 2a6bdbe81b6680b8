import { action, observable } from 'mobx'
import type { Id } from '../../foundation/util/ids'
import { listOf, textOf } from '../../foundation/util/readers'
import { videoHosts } from '../../settings'
import { DESIGN_WIDTH } from '../../toolkit/screen'

export interface VideoLabel {
  id: number
  name?: string
}

/** A video as the content service sends it. */
export interface VideoRecord {
  id: Id
  name?: string
  desc?: string
  imgUrl?: string
  videoUrl?: string
  /** Seconds. */
  videoTime?: number | string
  videoWidth?: number | string
  videoHeight?: number | string
  doLike?: boolean
  labels?: VideoLabel[] | null
  businessAttrs?: {
    goodNum?: number | string
    shareNum?: number | string
    shareTitle?: string
    shareDesc?: string
    shareImgUrl?: string
  } | null
  /** The picture of the button that follows `jumpConfig`. */
  hyperlinkAnchor?: string
  jumpConfig?: string
  displayProd?: boolean | number
  skuIds?: Id[] | null
}

/** 12345 is "1.2w". */
export function _num2ShowStr(count: unknown) {
  if (typeof count !== 'number') return textOf(count) || '0'
  return count >= 10000 ? `${Math.round(count / 1000) / 10}w` : String(count)
}

/** Where an uploaded video is played from, and where its cover lies. */
export function videoAddresses(uploaded: string) {
  const { bucket, cdn } = videoHosts
  const base = uploaded.replace(bucket, cdn)
  return {
    videoUrl: base.replace(`${cdn}/art`, `${cdn}/flow/art`),
    imgUrl: base
      .replace(`${cdn}/flow/art`, `${cdn}/art`)
      .replace(`${cdn}/art`, `${cdn}/art/cover`)
      .replace('.mp4', '_cover_0.jpg')
  }
}

/** One video of the feed. Its repeats are this same object, so a like shows on all of them. */
export class VideoItem {
  @observable accessor doLike: boolean
  @observable accessor originGoodNum: number | string | undefined
  readonly id: Id
  readonly name: string
  readonly desc: string
  readonly videoUrl: string
  /** The cover; shares take `contentImgUrl`. */
  readonly imgUrl: string
  readonly contentImgUrl: string
  readonly videoTime: number
  /** In design units, at the screen's whole width. 0 where the service doesn't know the video's size. */
  readonly videoHeight: number
  readonly labels: VideoLabel[]
  readonly businessAttrs: NonNullable<VideoRecord['businessAttrs']>
  readonly hyperlinkAnchor: string
  readonly jumpConfig: string
  readonly displayProd: boolean
  readonly skuIds: Id[]

  constructor(
    record: VideoRecord,
    readonly key: string
  ) {
    const { videoUrl, imgUrl } = videoAddresses(textOf(record.videoUrl))
    const height = (DESIGN_WIDTH * Number(record.videoHeight)) / Number(record.videoWidth)
    this.id = record.id
    this.name = textOf(record.name)
    this.desc = textOf(record.desc)
    this.videoUrl = videoUrl
    this.imgUrl = imgUrl
    this.contentImgUrl = textOf(record.imgUrl)
    this.videoTime = Number(record.videoTime) || 0
    this.videoHeight = Number.isFinite(height) ? height : 0
    this.labels = listOf(record.labels).filter(({ name }) => textOf(name))
    this.businessAttrs = record.businessAttrs ?? {}
    this.hyperlinkAnchor = textOf(record.hyperlinkAnchor)
    this.jumpConfig = textOf(record.jumpConfig)
    this.displayProd = Boolean(record.displayProd)
    this.skuIds = listOf(record.skuIds)
    this.doLike = Boolean(record.doLike)
    this.originGoodNum = this.businessAttrs.goodNum
  }

  get goodNum() {
    return _num2ShowStr(this.originGoodNum)
  }

  get shareNum() {
    return _num2ShowStr(this.businessAttrs.shareNum)
  }

  get videoDes() {
    return this.desc ? `${this.name}\n${this.desc}` : this.name
  }

  get videoPreloadSize() {
    return (this.videoTime / 60) * 1.5
  }

  /** What the editor has written for a share comes first. */
  get shareInfo() {
    const { shareTitle, shareDesc, shareImgUrl } = this.businessAttrs
    return {
      id: this.id,
      shareTitle: textOf(shareTitle) || this.name,
      shareDesc: textOf(shareDesc) || this.desc,
      shareImgUrl: textOf(shareImgUrl) || this.contentImgUrl
    }
  }

  @action setLike(doLike: boolean) {
    if (doLike === this.doLike) return
    const count = Number(this.originGoodNum) || 0
    this.doLike = doLike
    if (doLike) this.originGoodNum = count + 1
    else if (count > 0) this.originGoodNum = count - 1
  }
}

/** The videos of a reply that can be played. `likedIds` are those that a visitor has liked on this device. */
export const readVideos = (records: (VideoRecord | null)[], likedIds: Id[], now: number) =>
  records.flatMap((record, position) => {
    if (!record || !textOf(record.videoUrl)) return []
    const doLike = record.doLike || likedIds.includes(record.id)
    return [new VideoItem({ ...record, doLike }, `${now}_${record.id}_${position}`)]
  })
