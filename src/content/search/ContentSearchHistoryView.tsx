import { observer } from 'mobx-react'
import { askInBox } from '../../foundation/util/askInBox'
import { SearchHistory, type SearchHistoryProps } from '../../kit/search/SearchHistory'
import type { KeyedSearchHistoryStore } from './KeyedSearchHistoryStore'

interface HistoryViewProps extends Omit<SearchHistoryProps, 'words' | 'onDelete'> {
  store: KeyedSearchHistoryStore
  onPressDelBtn: () => void
  /** 2 when the history was deleted, 1 when it was kept. */
  onCloseAlert: (position: 1 | 2) => void
}

/** The words searched before, and the question that comes before they are deleted. */
export const ContentSearchHistoryView = observer(function ContentSearchHistoryView(props: HistoryViewProps) {
  const { store, onPressDelBtn, onCloseAlert, ...history } = props
  const askToDelete = async () => {
    onPressDelBtn()
    const isSure = await askInBox(alert2, '确认删除全部历史记录？', { yes: '确认', no: '取消' })
    if (isSure) store.cleanHistory()
    onCloseAlert(isSure ? 2 : 1)
  }
  return <SearchHistory {...history} words={store.searchHistory} onDelete={askToDelete} />
})
