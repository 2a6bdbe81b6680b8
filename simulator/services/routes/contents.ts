/*
 * Serves articles and topics as one mixed stream, whole or narrowed by labels, and articles alone
 * by their ids or in detail. The lists are filtered out of the stored order, so they come back in
 * that order and not in the order the ids were asked for.
 */
import { articleType } from '../../../src/foundation/enums/ArticleTypeEnums'
import { api, portable } from '../catalog'
import { type Route, refuse, type ServiceRequest, serve, succeed, succeedWithPage } from '../route'
import { articles, findArticle, headPictureOf } from '../samples/articles'
import { topicContents } from '../shop/topics'

/** The battles stand behind the first two rows. */
const contents = () => [...articles.slice(0, 4), ...topicContents(), ...articles.slice(4)]

/**
 * A missing body or a value that isn't an array counts as an empty list, so the request finds
 * nothing instead of failing.
 */
const named = ({ body }: ServiceRequest, key: string): unknown[] => (Array.isArray(body?.[key]) ? body[key] : [])

function labelled(request: ServiceRequest) {
  const ids = named(request, 'labelIds').map(Number)
  // One shared label is enough. A content without labels is never found this way.
  return contents().filter(({ labels = [] }) => labels.some((label) => ids.includes(label.id)))
}

function detail({ query }: ServiceRequest) {
  const article = findArticle(query.contentId)
  if (!article) return refuse(500, '内容不存在或已下架')
  const head = headPictureOf(article)
  return succeed({
    contentTitle: article.name,
    shareInfo: { description: '来自澜朵生活研究所' },
    contentInfo: { head_image: head ? [head] : null, article_cover: article.imgUrl }
  })
}

export const routes: Route[] = [
  serve(api.ARTICLE, detail),
  serve(api.GET_CONTENT_LIST_BY_IDS, (request) => {
    // Both sides are compared as text, so 7 and '7' name the same article. Topics aren't looked
    // through here.
    const ids = named(request, 'ids').map(String)
    return succeedWithPage(
      articles.filter(({ id }) => ids.includes(String(id))),
      request
    )
  }),
  serve(api.GET_CONTENT_LIST_BY_LABEL_IDS, (request) => succeedWithPage(labelled(request), request)),
  // The strip that shows these knows no battles.
  serve(portable.PLUS_VIP_RECOMMEND, (request) =>
    succeed(labelled(request).filter(({ type }) => type !== articleType.TOPIC))
  ),
  serve(api.GET_CONTENT_LIST_BY_RECOMMEND, (request) => succeedWithPage(contents(), request))
]
