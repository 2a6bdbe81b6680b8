import { api } from '../catalog'
import { type Route, type ServiceRequest, serve, succeedWithPage } from '../route'
import { articles } from '../samples/articles'

const named = ({ body }: ServiceRequest, key: string): unknown[] => (Array.isArray(body?.[key]) ? body[key] : [])

export const routes: Route[] = [
  serve(api.GET_CONTENT_LIST_BY_IDS, (request) => {
    const ids = named(request, 'ids').map(String)
    return succeedWithPage(
      articles.filter(({ id }) => ids.includes(String(id))),
      request
    )
  }),
  serve(api.GET_CONTENT_LIST_BY_LABEL_IDS, (request) => {
    const ids = named(request, 'labelIds').map(Number)
    return succeedWithPage(
      articles.filter(({ labels = [] }) => labels.some((label) => ids.includes(label.id))),
      request
    )
  }),
  serve(api.GET_CONTENT_LIST_BY_RECOMMEND, (request) => succeedWithPage(articles, request))
]
