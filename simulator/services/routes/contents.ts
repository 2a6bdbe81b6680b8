import { api, portable } from '../catalog'
import { type Route, type ServiceRequest, serve, succeed, succeedWithPage } from '../route'
import { articles } from '../samples/articles'

const named = ({ body }: ServiceRequest, key: string): unknown[] => (Array.isArray(body?.[key]) ? body[key] : [])

function labelled(request: ServiceRequest) {
  const ids = named(request, 'labelIds').map(Number)
  return articles.filter(({ labels = [] }) => labels.some((label) => ids.includes(label.id)))
}

export const routes: Route[] = [
  serve(api.GET_CONTENT_LIST_BY_IDS, (request) => {
    const ids = named(request, 'ids').map(String)
    return succeedWithPage(
      articles.filter(({ id }) => ids.includes(String(id))),
      request
    )
  }),
  serve(api.GET_CONTENT_LIST_BY_LABEL_IDS, (request) => succeedWithPage(labelled(request), request)),
  serve(portable.PLUS_VIP_RECOMMEND, (request) => succeed(labelled(request))),
  serve(api.GET_CONTENT_LIST_BY_RECOMMEND, (request) => succeedWithPage(articles, request))
]
