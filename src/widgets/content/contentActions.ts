import { articleType } from '../../foundation/enums/ArticleTypeEnums'
import type { ActionInfo } from '../../foundation/types'
import type { ContentItem } from '../../layout/model/viewModels'

type Ids = (number | string)[]

/** A content that was pressed, and the list that it stands in. */
export interface ContentPress extends Pick<ContentItem, 'key' | 'type' | 'tag' | 'title'> {
  labelIds?: Ids
  ids?: Ids
}

const LABEL_PAGE = 120003
const MANUALS_HOME = 120007
const MANUAL_PAGE = 120009
/** The entry that stands for all manuals. */
const ALL_MANUALS = -1

const pages: Record<number, number | undefined> = {
  [articleType.PICTURE_ARTICLE]: 120001,
  [articleType.VIDEO]: 120002,
  [articleType.TOPIC]: 120004
}

/** The page of an article, a video or a topic, opened from a layout. Other kinds have none. */
export function contentPageAction(type: number | undefined, parameters: object): ActionInfo | undefined {
  const actionID = pages[type ?? 0]
  return actionID ? { actionID, source: 1, ...parameters } : undefined
}

export function contentAction(press: ContentPress, fromLabelPageId?: number | string): ActionInfo | undefined {
  const { key, type, tag: tags, title, labelIds, ids } = press
  if (type !== articleType.INSTRUCTIONS)
    return contentPageAction(type, { tags, fromLabelPageId, labelIds, articleId: key, ids })
  return Number(key) === ALL_MANUALS
    ? { actionID: MANUALS_HOME }
    : { actionID: MANUAL_PAGE, skuId: key, skuName: title }
}

/** Label pages number the kinds the other way round: 2 is an article, 1 anything else. */
export const labelledTypeOf = (type?: number) => (type === articleType.PICTURE_ARTICLE ? 2 : 1)

export function labelAction(labelId: number, type: number | undefined, contentId: ContentItem['key']): ActionInfo {
  if (type === articleType.INSTRUCTIONS) return { actionID: MANUALS_HOME }
  return { actionID: LABEL_PAGE, labelId, contentId, contentType: labelledTypeOf(type) }
}
