/*
 * Shows a distributor's withdrawals as a single list. The page's store fetches them once the
 * interactions after the load are over, and `RecordList` gets that whole store to draw from. Each
 * record becomes a line through `withdrawalLineOf` and is drawn by the same `RecordItem` as
 * income.
 */
import { observer } from 'mobx-react'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import withdrawalIcon from '../../../sources/distribution/withdrawal.svg'
import noEarnings from '../../../sources/states/no-earnings.svg'
import type { ListRow } from '../../../toolkit/List'
import { RecordList } from '../../RecordList'
import { TitledPage } from '../../TitledPage'
import { RecordItem } from './RecordItem'
import { withdrawalLineOf } from './recordLines'
import { WithDrawalRecordStore, type WithdrawalRecord } from './recordStores'

/**
 * Stands outside the class so that the list gets the same function on every render.
 */
const renderItem = ({ item }: ListRow<WithdrawalRecord>) => (
  <RecordItem icon={withdrawalIcon} {...withdrawalLineOf(item)} />
)
/**
 * The place stands in for a missing id, which keeps keys distinct, though such a key belongs to
 * the position and not to the record.
 */
const keyOf = ({ id }: WithdrawalRecord, place: number) => String(id ?? place)

/** The withdrawals that a distributor has applied for, and how each stands. */
@observer
class WithDrawalRecordPage extends BasePage {
  private readonly store = new WithDrawalRecordStore()

  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => this.store.fetchWithdrawalRecord())
  }

  override renderPageContent() {
    return (
      <TitledPage title="提现记录" loading={this.store.isLoading}>
        <RecordList
          list={this.store}
          renderItem={renderItem}
          keyExtractor={keyOf}
          empty={{ img: noEarnings, desc: '暂无提现记录' }}
        />
      </TitledPage>
    )
  }
}

export default defineScene(WithDrawalRecordPage)
