import { articleType } from '../../foundation/enums/ArticleTypeEnums'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet } from '../../toolkit'

export const SHORTEST_WORD = 2

/** Whether a word from the box may be searched. If not, the shopper is told why. */
export function acceptWord(word: string, whenEmpty: string) {
  if (word.trim().length >= SHORTEST_WORD) return true
  Toast.show(word ? '请至少输入两个字符' : whenEmpty)
  return false
}

const reportedKinds: Record<number, number | undefined> = {
  [articleType.PICTURE_ARTICLE]: 1,
  [articleType.VIDEO]: 2,
  [articleType.TOPIC]: 3,
  [articleType.INSTRUCTIONS]: 4
}

/** A content was opened from a list. `kind` is a value of articleType. */
export const reportOpening = (position: number, contentId: Id, kind = 0) =>
  reportClick(categoryConf.CLICK_CONTENT_OPEN_DETAILS_PAGE, {
    position,
    content_id: contentId,
    type: reportedKinds[kind]
  })

export const searchStyles = StyleSheet.create({
  page: { flex: 1, paddingTop: NavBarStyles.General.StatusBarHeight, backgroundColor: Colors.white },
  body: { flex: 1 },
  // The widget centres its rows. This brings their pictures under the left edge of the search field.
  rows: { marginLeft: -getPt(16) }
})
