import { api, portable } from '../catalog'
import { type Route, serve, signedIn, succeed } from '../route'
import { articles } from '../samples/articles'

const hotList = articles.slice(0, 9).map((article) => ({ ...article, labelIds: article.labels?.map(({ id }) => id) }))

export const routes: Route[] = [
  serve(portable.GET_DISCOVERY_HOT_LIST, () => succeed(hotList)),
  serve(api.GET_CONTENT_NEWEST_TIPS, (request) => {
    signedIn(request)
    return succeed(articles.filter(({ isNew, isTop10 }) => isNew || isTop10).length)
  }),
  serve(api.CONTENT_NEWEST_HINT_SHOW_REPORT, () => succeed())
]
