import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import type { ActionInfo } from '../../foundation/types'
import { LateLoadingView } from '../../kit/status/LateLoadingView'
import { StyleSheet, View } from '../../toolkit'
import { entryPath, miniProgramPaths } from '../action/miniProgramPaths'
import { type ActionOverrides, RouterMapper } from '../action/RouterMapper'
import { Toast } from '../overlay/Toast'
import { BasePage, type PageProps } from '../page/BasePage'
import { defineScene } from '../page/defineScene'
import { AdMarkUtil } from '../statistics/AdMarkUtil'
import { CrmIdUtil } from '../statistics/CrmIdUtil'

/** The action that the host opened the view for, and what brought the shopper to it. */
interface InitInfo extends ActionInfo {
  randomObj?: unknown
  random?: unknown
  __CRMId?: string
}

/** Actions for which the host opens a view only to have the mini-program launched. */
const launches = [102017, 115001, 116001, 116007, 116008, 116009, 116010, 116011, 126001]

/** Articles and videos that the host opens lead on to further ones, unless it says otherwise. */
const fromOutside: ActionOverrides = { 120001: { needGoMore: 1 }, 120002: { needGoMore: 1 } }

const pathOf = (info: InitInfo) =>
  Number(info.actionID) === 116007 ? entryPath(116007) : miniProgramPaths[info.actionID]?.(info)

/** The first screen of every view with a stack of its own. It gives way to the screen that the host asked for. */
class EntryPage extends BasePage<PageProps, { leadsNowhere: boolean }> {
  override state = { leadsNowhere: false }

  override onLoad() {
    super.onLoad()
    this.start()
  }

  override renderPageContent() {
    return <View style={styles.page}>{!this.state.leadsNowhere && <LateLoadingView />}</View>
  }

  private readonly start = () => this.enter().catch(this.close)
  private readonly close = () => this.schedule.whenShown(() => NativeInterface.closeRN(false))

  /** What opens and closes acts on the screen in front. Once that is another one, this page waits for its return. */
  private readonly mayGoOn = () => {
    if (!this.isOnTop) this.schedule.whenShown(this.start)
    return this.isOnTop
  }

  private async enter() {
    const text = await NativeInterface.getInitInfo()
    if (!this.mayGoOn()) return
    if (!text) {
      this.setState({ leadsNowhere: true })
      return Toast.show('没有找到页面配置')
    }
    const info: InitInfo = JSON.parse(text)
    AdMarkUtil.initAdRandom(info.randomObj || info.random)
    CrmIdUtil.setCrmId(info.__CRMId)
    if (launches.includes(Number(info.actionID))) {
      NativeInterface.launchMiniProgram(pathOf(info))
      return this.close()
    }
    const staysInside = String(info.needGoMore) === '0'
    const place = { type: 'replace', replaces: this.props.routeKey }
    RouterMapper.jump(info, place, this.close, staysInside ? undefined : fromOutside, this.mayGoOn)
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })

export default defineScene(EntryPage)
