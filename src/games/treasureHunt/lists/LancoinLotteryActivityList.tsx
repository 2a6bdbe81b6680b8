/*
 * Shows one tab's hunts and starts their first load when mounted. The store supplies the rows, the
 * end text and whether a visitor must sign in. The sign-in button only asks for the login; the
 * reload that follows comes from the page, which watches loginStore.
 */
import { when } from 'mobx'
import { observer } from 'mobx-react'
import { useEffect } from 'react'
import { PagedListView } from '../../../kit/lists/PagedListView'
import { InvalidLayout } from '../../../kit/status/InvalidLayout'
import { loginStore } from '../../../shell/login/loginStore'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import type { ListRow } from '../../../toolkit/List'
import { LancoinLotteryActivityItem } from './LancoinLotteryActivityItem'
import type { ActivityRow, LancoinLotteryActivityListStore } from './LancoinLotteryActivityListStore'

interface LancoinLotteryActivityListProps {
  /** Read by the tab view. */
  tabLabel: string
  store: LancoinLotteryActivityListStore
  /** The first load has found nothing. */
  onEmpty?: () => void
}

const renderRow = ({ item }: ListRow<ActivityRow>) => <LancoinLotteryActivityItem row={item} />
/**
 * The index keeps keys apart when an id is missing or occurs twice: two rows of hunt 7 become "0
 * 7" and "1 7".
 */
const keyOf = ({ id }: ActivityRow, index: number) => `${index} ${id}`

export const LancoinLotteryActivityList = observer(function LancoinLotteryActivityList({
  store,
  onEmpty
}: LancoinLotteryActivityListProps) {
  // `when` tests its condition at once, so the load must be started before it. It fires a single
  // time, so a later refresh that finds nothing doesn't call onEmpty. The returned disposer
  // cancels the wait if the list is unmounted first.
  useEffect(() => {
    store.getList()
    return when(
      () => !store.isLoading,
      () => store.status === 'empty' && onEmpty?.()
    )
  }, [store])
  const signIn = () => {
    reportClick(categoryConf.CLICK_TREASURE_HUNT_WINNER_LIST_SIGN)
    loginStore.checkLogin({ autoPull: true })
  }
  const loginPrompt = { desc: '需要登录才能查看参与记录哦', btnDesc: '去登录', onBtnPress: signIn }
  return (
    <PagedListView
      list={store}
      renderItem={renderRow}
      keyExtractor={keyOf}
      placeholder={<InvalidLayout />}
      empty={store.needsLogin ? loginPrompt : { desc: '暂无内容' }}
      endText={store.noMoreText}
      onRefresh={store.getList}
    />
  )
})
