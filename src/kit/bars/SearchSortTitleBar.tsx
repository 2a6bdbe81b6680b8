import { type Ref, useImperativeHandle, useRef } from 'react'
import { SortFilterView, type SortFilterViewProps, type SortFilterViewRef } from './SortFilterView'
import { directions, type SortDirection, type SortSelector } from './sortSelectors'

/** One search or one sort, with the text that was searched last. */
export interface SortOperation {
  /** Absent until something was searched; empty after a cancelled search. */
  name?: string
  orderBy?: string
  sortType?: SortDirection
  /** A sort, not a search. */
  isFilterClick: boolean
}

type KeyedSelector = SortSelector & { key: string }

export interface SearchSortTitleBarProps
  extends Pick<SortFilterViewProps, 'title' | 'searchPlaceholder' | 'defaultSearchValue' | 'onSearchBtnPress'> {
  /** Each with the field it sorts by. */
  selectorList?: KeyedSelector[]
  onOperation?: (operation: SortOperation) => void
  ref?: Ref<Pick<SortFilterViewRef, 'setLoading'>>
}

const usualSelectors: KeyedSelector[] = [
  { tag: '最新', defaultDirection: 'desc', key: 'default' },
  { tag: '价格', key: 'price' }
]

/** A title with search and sort. A text stays in force while the list is sorted; a search ends the sorting. */
export function SearchSortTitleBar(props: SearchSortTitleBarProps) {
  const { selectorList = usualSelectors, onOperation, ref, ...view } = props
  const bar = useRef<SortFilterViewRef>(null)
  const keyword = useRef<string>(undefined)
  useImperativeHandle(ref, () => ({ setLoading: (loading) => bar.current?.setLoading(loading) }))

  const search = (name: string) => {
    keyword.current = name
    bar.current?.resetSelectBar()
    onOperation?.({ name, isFilterClick: false })
  }
  const sort = (_index: number, isAscending: boolean, { key }: KeyedSelector) => {
    const name = keyword.current
    const sortType = isAscending ? directions.ASC : directions.DESC
    onOperation?.({ ...(name !== undefined && { name }), orderBy: key, sortType, isFilterClick: true })
  }
  const cancel = () => {
    if (keyword.current !== undefined) search('')
  }
  return (
    <SortFilterView
      {...view}
      ref={bar}
      selectorList={selectorList.filter(({ key }) => key)}
      onSearch={search}
      onSortSelected={sort}
      onCancelPress={cancel}
    />
  )
}
