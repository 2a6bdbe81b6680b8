/*
 * Lists a distributor's income under three tabs: all of it, what is waiting and what has been
 * credited. Each tab owns a store, so the pages of one list don't mix with another's, and all
 * three are fetched up front after the page's load. `incomeLineOf` turns an entry into the props
 * of `RecordItem`, and the page counts as loading while any of the stores is.
 */
import { observer } from 'mobx-react'
import { UnderlineTabView } from '../../../kit/controls/UnderlineTabView'
import { pictures } from '../../../settings'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import noEarnings from '../../../sources/states/no-earnings.svg'
import type { ListRow } from '../../../toolkit/List'
import { RecordList } from '../../RecordList'
import { TitledPage } from '../../TitledPage'
import { RecordItem } from './RecordItem'
import { incomeLineOf } from './recordLines'
import { type IncomeEntry, IncomeListStore } from './recordStores'

/**
 * `type` goes to `fetchIncomeList`: -1 asks for entries of every status, 1 and 100 for that status
 * alone. The page's `index` counts places in this array, so 2 opens '已入账'.
 */
const IncomeListTabArr = [
  { label: '全部', type: -1 },
  { label: '待入账', type: 1 },
  { label: '已入账', type: 100 }
]

const renderItem = ({ item }: ListRow<IncomeEntry>) => <RecordItem icon={pictures.incomeIcon} {...incomeLineOf(item)} />
/**
 * An entry without an `orderId` is keyed by its place; `??` still accepts an id of 0.
 */
const keyOf = ({ orderId }: IncomeEntry, place: number) => String(orderId ?? place)
const reportTab = () => reportClick(categoryConf.INCOME_RECORDS_LIST)

/**
 * `tabLabel` isn't read in here. It is declared so that the page can set it on the children it
 * gives to `UnderlineTabView`.
 */
const IncomeList = ({ store }: { tabLabel: string; store: IncomeListStore }) => (
  <RecordList
    list={store}
    renderItem={renderItem}
    keyExtractor={keyOf}
    empty={{ img: noEarnings, desc: '暂无收益明细' }}
  />
)

/** What a distributor has earned, entry by entry. `index` is the tab that shows first. */
@observer
class IncomeListPage extends BasePage<{ index?: number }> {
  /**
   * Built once for each page instance, so the stores and their rows survive a new render.
   */
  private readonly tabs = IncomeListTabArr.map((tab) => ({ ...tab, store: new IncomeListStore() }))

  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => {
      for (const { store, type } of this.tabs) store.fetchIncomeList(type)
    })
  }

  override renderPageContent() {
    return (
      <TitledPage title="收益明细" loading={this.tabs.some(({ store }) => store.isLoading)}>
        <UnderlineTabView initialPage={this.props.index ?? 0} onTabPress={reportTab}>
          {this.tabs.map(({ label, store }) => (
            <IncomeList key={label} tabLabel={label} store={store} />
          ))}
        </UnderlineTabView>
      </TitledPage>
    )
  }
}

export default defineScene(IncomeListPage)
