/*
 * Answers the video pages: feeds, a single preview, likes, shares and the products of a video. The
 * sample videos are not changed; likes and shares go into counts kept beside them, and seenBy adds
 * these to a copy whenever a video is sent. Likes are also kept for each customer, which is what
 * keeps repeated ones from counting twice.
 */
import type { VideoRecord } from '../../../src/content/video/VideoItem'
import { api } from '../catalog'
import { type Route, refuse, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import { videos } from '../samples/videos'
import { perCustomer } from '../shop/customers'
import { findSku } from '../shop/goods'
import { sample } from '../world'
import { recommend } from './recommendations'

const likedBy = perCustomer(() => new Set<string>())
/** What the sample's shoppers have added to each video's counts. */
const added = sample(() => ({ likes: new Map<string, number>(), shares: new Map<string, number>() }))

const UNLIKE = 2

const add = (counts: Map<string, number>, id: string, step: number) => counts.set(id, (counts.get(id) ?? 0) + step)

function seenBy({ user }: ServiceRequest, video: VideoRecord): VideoRecord {
  const id = String(video.id)
  const { likes, shares } = added.current
  const businessAttrs = {
    goodNum: Number(video.businessAttrs?.goodNum) + (likes.get(id) ?? 0),
    shareNum: Number(video.businessAttrs?.shareNum) + (shares.get(id) ?? 0)
  }
  // Guests have no Set of likes, so doLike is false for them.
  return { ...video, businessAttrs, doLike: Boolean(user && likedBy(user).has(id)) }
}

/** The video that was asked for comes first. */
const feed = (belongs: (video: VideoRecord, body: ServiceRequest['body']) => unknown) => (request: ServiceRequest) => {
  const first = videos.find(({ id }) => String(id) === String(request.body.id))
  // The first video is left out here so that it isn't listed twice; it stays in the answer even
  // when belongs would reject it.
  const others = videos.filter((video) => video !== first && belongs(video, request.body))
  const all = first ? [first, ...others] : others
  return succeedWithPage(
    all.map((video) => seenBy(request, video)),
    request
  )
}

function preview(request: ServiceRequest) {
  const video = videos.find(({ id }) => String(id) === request.query.id)
  return video ? succeed(seenBy(request, video)) : refuse(500, '内容不存在或已下架')
}

function like(request: ServiceRequest) {
  const liked = likedBy(signedIn(request))
  const id = String(request.body.id)
  const before = liked.size
  if (request.body.triggerLocation === UNLIKE) liked.delete(id)
  else liked.add(id)
  // The change in size is the step: 1 for a new like, -1 for one taken back, and 0 when a repeated
  // request changes nothing.
  add(added.current.likes, id, liked.size - before)
  return succeed()
}

function share(request: ServiceRequest) {
  signedIn(request)
  add(added.current.shares, String(request.body.id), 1)
  return succeed()
}

/**
 * Where findSku finds nothing, flatMap drops the empty array, so the answer can be shorter than
 * skuIds.
 */
const products = ({ body }: ServiceRequest) =>
  succeed((body.skuIds as number[]).flatMap((skuId) => findSku(skuId) ?? []).map(recommend))

export const routes: Route[] = [
  serve(
    api.GET_VIDEO_LIST_BY_RECOMMEND,
    feed(() => true)
  ),
  serve(
    api.GET_VIDEO_LIST_BY_LABEL_IDS,
    feed(({ labels }, { labelIds }) => labels?.some(({ id }) => labelIds.map(Number).includes(id)))
  ),
  serve(
    api.GET_VIDEO_LIST_BY_IDS,
    feed(({ id }, { ids }) => ids.map(Number).includes(id))
  ),
  serve(api.CONTENT_PREVIEW, preview),
  serve(api.VIDEO_COLLECT, like),
  serve(api.VIDEO_SHARE, share),
  serve(api.GET_CONTENT_SKUID_DATA, products)
]
