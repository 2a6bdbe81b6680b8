/*
 * Shows the user's saved schemes as cards, each of which can be edited, shared or deleted. A show
 * checks the login first and then fetches the list again, so changes made on another screen appear
 * on return; without a login the page goes back. The store holds the list and its states, the page
 * turns card presses into store calls, dialogs, jumps and click reports, and MobX redraws it when
 * the store changes.
 */
import { observer } from 'mobx-react'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { goBack } from '../../kit/bars/goBack'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { ask } from '../../kit/modal/ask'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { entryPath } from '../../shell/action/miniProgramPaths'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { List, type ListRow } from '../../toolkit/List'
import { screen } from '../../toolkit/screen'
import { MyPurchaseSchemeStore, type MySchemeItem } from './MyPurchaseSchemeStore'
import { MySchemeCard } from './MySchemeCard'

const SHARED_TOAST_DELAY = 600

const noSchemes = { empty: () => ({ desc: '暂无方案', btnDesc: '去定制', onBtnPress: goBack }) }
const keyOf = ({ programmeId }: MySchemeItem) => String(programmeId)

@observer
class MyPurchaseSchemePage extends BasePage {
  private readonly store = new MyPurchaseSchemeStore()

  override onShow() {
    super.onShow()
    this.init()
  }

  override reportPageShow() {
    reportEvent(categoryConf.MY_HOUSE_PLAN_SHOW, 'show', {})
  }

  override reportPageHide() {
    reportEvent(categoryConf.MY_HOUSE_PLAN_HIDE, 'hide', {})
  }

  /** Coming back from the host's login page is a show too, while the check that opened it still waits. */
  private readonly init = oneAtATime(async () => {
    // The result may be missing, which counts as not logged in. The fetch is not awaited, so the
    // one-at-a-time hold covers the login check only. Going back is limited to the page on top, or
    // another screen would be closed in its place.
    const login = await loginStore.checkLogin({ autoPull: true })
    if (login?.isLogin) this.store.fetchList()
    else if (this.isOnTop) goBack()
  })

  /**
   * The click is reported even for a scheme without an id, but the jump needs one.
   */
  private readonly edit = ({ programmeId, setsId }: MySchemeItem) => {
    reportClick(categoryConf.MY_HOUSE_PLAN_EDIT, { meal_id: setsId })
    if (programmeId) RouterMapper.jump({ actionID: 124002, pId: programmeId, sId: setsId })
  }

  /**
   * Only a confirmed deletion is reported. The store shows the outcome and drops the card, so its
   * promise is not awaited here.
   */
  private readonly askDelete = async ({ programmeId, setsId }: MySchemeItem) => {
    if (!(await ask('确认删除方案?', { yes: '删除' }))) return
    reportClick(categoryConf.MY_HOUSE_PLAN_DELETE, { meal_id: setsId })
    this.store.remove(programmeId)
  }

  private readonly share = oneAtATime(async ({ programmeId, setsId }: MySchemeItem) => {
    const info = await this.store.getShareInfo(setsId)
    // The shopper may have left while the info was loading, and then no share card opens. For
    // programme 9 of set 12 the path ends in actionID=124002&pId=9&sId=12&share=1.
    if (info && this.isOnTop) {
      const path = entryPath(124002, { pId: programmeId, sId: setsId, share: 1 })
      const card = { title: info.pageTitle, desc: info.shareDesc, hdImageUri: info.shareImgUrl, path }
      nativeShareManager.shareCard(card, (isShared, reason) => {
        if (isShared) setTimeout(() => Toast.show('分享成功!'), SHARED_TOAST_DELAY)
        else if (typeof reason === 'string') Toast.show(reason)
      })
    }
    reportClick(categoryConf.MY_HOUSE_PLAN_SHARE, { meal_id: setsId })
  })

  private readonly renderCard = ({ item }: ListRow<MySchemeItem>) => (
    <MySchemeCard scheme={item} onEdit={this.edit} onShare={this.share} onDelete={this.askDelete} />
  )

  private renderSchemes() {
    // The order matters: an error hides a list that was loaded before, and the empty state waits
    // for a first successful load, so a page still loading shows an empty list and not 暂无方案.
    const { isError, isInitData, list } = this.store
    if (isError) return <LoadFailure onRetry={this.init} />
    if (isInitData && list.length === 0) return <InvalidLayout status={statusType.EMPTY} contentConf={noSchemes} />
    return <List data={list} renderItem={this.renderCard} keyExtractor={keyOf} contentContainerStyle={styles.cards} />
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar title="我的方案" loading={this.store.isLoading} noLine style={styles.bar} />
        {this.renderSchemes()}
      </View>
    )
  }
}

export default defineScene(MyPurchaseSchemePage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  bar: { backgroundColor: Colors.white },
  cards: { paddingBottom: screen.bottomInset + getPt(20) }
})
