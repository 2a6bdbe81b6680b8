import { observer } from 'mobx-react'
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
  const confirm = () => {
    store.cleanHistory()
    onCloseAlert(2)
  }
  const ask = () => {
    onPressDelBtn()
    alert2('确认删除全部历史记录？', null, '确认', confirm, '取消', () => onCloseAlert(1))
  }
  return <SearchHistory {...history} words={store.searchHistory} onDelete={ask} />
})
