/*
 * Serves the discovery hot list and the number of articles worth a hint, and accepts the report
 * that the hint was shown.
 */
import { api, portable } from '../catalog'
import { type Route, serve, signedIn, succeed } from '../route'
import { articles } from '../samples/articles'
import { topicContents } from '../shop/topics'

/**
 * Up to seven articles come first, then up to two topics. Each entry is a copy with its label ids
 * pulled out, and labelIds stays undefined where there are no labels.
 */
const hotList = () =>
  [...articles.slice(0, 7), ...topicContents().slice(0, 2)].map((content) => ({
    ...content,
    labelIds: content.labels?.map(({ id }) => id)
  }))

export const routes: Route[] = [
  serve(portable.GET_DISCOVERY_HOT_LIST, () => succeed(hotList())),
  serve(api.GET_CONTENT_NEWEST_TIPS, (request) => {
    signedIn(request)
    // An article that is both new and in the top ten counts once.
    return succeed(articles.filter(({ isNew, isTop10 }) => isNew || isTop10).length)
  }),
  serve(api.CONTENT_NEWEST_HINT_SHOW_REPORT, () => succeed())
]
