/*
 * Shows the search bar in several states, the sort and filter bar, and the title bar with search.
 * The callbacks that report something do so as a toast, so one can see which was called and with
 * what.
 */
import { SearchBar } from '../../src/kit/bars/SearchBar'
import { SearchSortTitleBar } from '../../src/kit/bars/SearchSortTitleBar'
import { SortFilterBar } from '../../src/kit/bars/SortFilterBar'
import { Toast } from '../../src/shell/overlay/Toast'
import type { Samples } from './Gallery'

/**
 * Takes the name first and returns the callback, which adds the word it receives.
 * `say('onSearch')('冰箱')` shows "onSearch 冰箱"; a callback called without a word shows the name
 * alone.
 */
const say =
  (name: string) =>
  (word = '') =>
    Toast.show(`${name} ${word}`)

const reports = { onSearch: say('onSearch'), onCancelPress: say('onCancelPress'), onClearPress: say('onClearPress') }

export default {
  SearchBar: () => <SearchBar {...reports} placeholder="搜索文章、视频" />,
  'with a word': () => <SearchBar {...reports} defaultValue="冰箱" />,
  'behind its cover': () => <SearchBar {...reports} showCover onCoverPress={() => true} />,
  'with hints': () => (
    <SearchBar
      {...reports}
      showConfirmBtn
      searchBannerList={['十字对开门冰箱', '洗烘一体机', '新一级能效空调']}
      onButtonConfirm={say('onButtonConfirm')}
      style={{ margin: 12 }}
    />
  ),
  // The tabs mix entries with and without a `type` and a `defaultDirection`, and the first one
  // starts as selected through index 0.
  SortFilterBar: () => (
    <SortFilterBar
      conditionTabSelectArr={[0]}
      selectorList={[
        { tag: '综合', type: 'common' },
        { tag: '销量', defaultDirection: 'desc' },
        { tag: '价格' },
        { tag: '新品', type: 'common' },
        { tag: '筛选', type: 'showPanel' }
      ]}
      onSelected={(index, isAscending) => Toast.show(`onSelected ${index} ${isAscending}`)}
      openOrClosePanel={say('openOrClosePanel')}
    />
  ),
  // The operation is an object, so it is written out as JSON to make its fields readable in the
  // toast.
  SearchSortTitleBar: () => (
    <SearchSortTitleBar
      title="优惠券可用商品"
      searchPlaceholder="搜索商品"
      onOperation={(operation) => Toast.show(JSON.stringify(operation))}
    />
  )
} satisfies Samples
