import { seconds3TimeStr } from '../../foundation/util/time'
import { UrlUtil } from '../../foundation/util/UrlUtil'
import type { ContentItem } from './viewModels'

/** An article, a video, a topic or a manual, as the content service lists it. */
export interface ContentRecord extends Pick<ContentItem, 'type' | 'isNew' | 'isTop10'> {
  id: number | string
  imgUrl?: string
  labels?: ContentItem['tag']
  name?: string
  /** Seconds. */
  videoTime?: number
}

const DEFAULT_HEIGHT = 350
const [LOWEST, HIGHEST] = [196, 466]

/** Covers keep their own height within limits, in design units. */
function coverHeight(imgUrl?: string) {
  const { height } = UrlUtil.parseUrl(imgUrl, { decode: false }).query
  const value = Number(height)
  return isNaN(value) ? DEFAULT_HEIGHT : Math.min(Math.max(value, LOWEST), HIGHEST)
}

export const readContent = (record: ContentRecord): ContentItem => ({
  key: record.id,
  img: record.imgUrl,
  title: record.name,
  tag: Array.isArray(record.labels) ? record.labels.filter(Boolean) : undefined,
  type: record.type,
  height: coverHeight(record.imgUrl),
  videoTime: seconds3TimeStr(record.videoTime) || undefined,
  isNew: record.isNew,
  isTop10: record.isTop10
})

/** A missing record keeps its place. */
export const readContentList = (list?: (ContentRecord | null)[]) =>
  Array.isArray(list) ? list.map((record) => record && readContent(record)) : []
