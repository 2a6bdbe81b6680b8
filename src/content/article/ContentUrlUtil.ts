import type { Id } from '../../foundation/util/ids'
import { type ContentPageRequest, contentPageAddress } from '../web/contentAddress'

export const contentType = { CONTENT: 'content', VIDEO: 'video', TOPIC_BATTLE: 'topicBattle' } as const

interface ContentRequest extends ContentPageRequest {
  /** An article without it. */
  articleType?: (typeof contentType)[keyof typeof contentType]
  articleId?: Id | null
}

const pages = { content: 'content', video: 'videoContent', topicBattle: 'topicBattle' }

export class ContentUrlUtil {
  /** The web page of an article, a video or a topic. There is none without an id. */
  static handleWebViewUrl({ articleType = contentType.CONTENT, articleId, ...request }: ContentRequest) {
    return articleId ? contentPageAddress(pages[articleType] ?? pages.content, { articleId }, request) : undefined
  }
}
