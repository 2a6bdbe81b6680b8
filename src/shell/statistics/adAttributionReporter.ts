import { appConf } from '../../foundation/bridge/appConf'
import { BehaviorList } from '../../foundation/enums/LogReportEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { readOutcome } from '../../foundation/net/outcome'
import type { ServerReply } from '../../foundation/types'
import { appState } from '../../toolkit/appState'

type Behavior = (typeof BehaviorList)[keyof typeof BehaviorList]

/** What the service answers about this device; 1 means yes. */
interface Match {
  /** An advertisement brought it. */
  matchRes?: number
  /** Its first start is still to be reported. */
  activeRes?: number
  /** Its return on the second day is still to be reported. */
  secondStayRes?: number
}

declare global {
  interface ApiResults {
    JUDGE_ADAPTDEVICE: Match | null
  }
}

/** What an iPhone says whose user doesn't want to be known. */
const HIDDEN_IDFA = '00000000-0000-0000-0000-000000000000'

/** Milliseconds in the background after which the device is matched anew. */
const MATCH_LIFETIME = 20_000

function readDevice() {
  const { oaid, idfa, imei } = appConf
  return oaid || imei || (idfa && idfa !== HIDDEN_IDFA) ? { oaid, idfa, imei } : undefined
}

/**
 * Tells the service behind the advertisements what the shopper does on a device that one of them brought. A device that
 * can't be recognised tells nothing.
 */
class AdAttributionReporter {
  private readonly deviceObj = readDevice()
  private localReportData?: Match
  /** The device is matched anew before the next report. */
  private forceUpdate = false
  private backgroundTime?: number

  constructor() {
    if (!this.deviceObj) return
    appState.addListener((state) => {
      if (state !== 'active') this.backgroundTime = Date.now()
      else if (this.backgroundTime !== undefined && Date.now() > this.backgroundTime + MATCH_LIFETIME)
        this.forceUpdate = true
    })
    this.match().then(this.handleCheckActive).catch(console.debug)
  }

  /** The callback gets the service's reply, whatever it says. Nobody hears of a failure. */
  async handleLogReport(actionType: Behavior, callback?: (reply: ServerReply) => void) {
    if (!this.deviceObj) return
    try {
      if (this.forceUpdate || !this.localReportData) await this.match()
      this.handleCheckActive()
      if (this.localReportData?.matchRes === 1) this.report(actionType, callback)
    } catch (error) {
      console.debug('handleLogReport:', error)
    }
  }

  private async match() {
    // Without a reply nothing is reported at all, so this call may reject.
    const { ok, result } = readOutcome(
      await httpClient.get(ApiCatalog.JUDGE_ADAPTDEVICE, this.deviceObj, { showToast: false })
    )
    if (!ok) return
    this.localReportData = { ...result }
    this.forceUpdate = false
  }

  /** Reports the first start and the return on the second day, each once. */
  private readonly handleCheckActive = () => {
    const match = this.localReportData
    if (match?.matchRes !== 1) return
    const { activeRes, secondStayRes } = match
    Object.assign(match, { activeRes: 0, secondStayRes: 0 })
    if (activeRes === 1) this.report(BehaviorList.REPORT_ACTIVE)
    if (secondStayRes === 1) this.report(BehaviorList.REPORT_ACTIVE_SECOND)
  }

  private report(actionType: Behavior, callback?: (reply: ServerReply) => void) {
    httpClient
      .get(ApiCatalog.REPORT_ADAPTDEVICE, { actionType, ...this.deviceObj }, { showToast: false })
      .then(callback)
      .catch(console.debug)
  }
}

export const adAttributionReporter = new AdAttributionReporter()
