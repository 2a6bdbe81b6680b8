/*
 * Draws one partner right with its pictures, sections and exchange button, and reports what the
 * shopper does there. The store holds the right and its loading state, the page state the typed
 * text. RightExchange runs the exchange and reaches back into the page through the functions it is
 * given. The right is read at load, at each later show and on retry, and the first good read also
 * fixes the ids that go with the events.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import type { Id } from '../../foundation/util/ids'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { askAboutProduct } from '../../product/campaign/askAboutProduct'
import { CampaignFrame } from '../../product/campaign/CampaignFrame'
import { CampaignPlaceholder } from '../../product/campaign/CampaignPlaceholder'
import { rightsStaffGroupId } from '../../settings'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { Animated } from '../../toolkit'
import { DifferentIndustryCenterStore } from './DifferentIndustryCenterStore'
import { DifferentIndustryFooter } from './DifferentIndustryFooter'
import { ExchangeParticipantTicker } from './ExchangeParticipantTicker'
import { membershipCode } from './membershipCode'
import { RightExchange } from './RightExchange'
import { RightSections } from './RightSections'
import { rightKinds } from './rightRules'

type EquityEventValue = Record<'featurepage_id' | 'equity_type' | 'equity_id', Id | undefined>

interface PageState {
  /** The number or the account to top up. */
  typed: string
  /** Its last check failed. */
  isErrorTip: boolean
}

/** One right of a partner, for coins plus cash. */
@observer
class DifferentIndustryPage extends BasePage<{ campaignId?: Id; layoutId?: Id }, PageState> {
  /**
   * Typing replaces typed alone, so the warning mark stays until a further press has the field
   * checked again.
   */
  override state = { typed: '', isErrorTip: false }

  override readonly reloadsAtShow = true
  private readonly differentIndustryCenterStore = new DifferentIndustryCenterStore()
  private readonly dialog = createRef<MyMessageDialog>()
  private readonly scrollY = new Animated.Value(0)
  /**
   * Must come after the store, which is handed over as this field is set. Dialog, typed text and
   * place on top are passed as functions, since they may change while an exchange waits.
   */
  private readonly exchange = new RightExchange(this.differentIndustryCenterStore, {
    campaignId: this.props.campaignId,
    dialog: () => this.dialog.current,
    isOnTop: () => this.isOnTop,
    typed: () => this.state.typed,
    markInput: (isErrorTip) => this.setState({ isErrorTip }),
    // Goes through the page's own method, which adds the ids and the membership.
    reportBuryingPoint: (...event) => this.reportBuryingPoint(...event)
  })
  /** Empty until the first good read. */
  private eventValue: EquityEventValue = { featurepage_id: '', equity_type: '', equity_id: '' }
  private isFirstLoad = true

  override onLoad() {
    super.onLoad()
    this.afterInteractions(this.getInitData)
  }

  override onLaterShow() {
    super.onLaterShow()
    this.getInitData()
    // Doesn't wait for the read just started: the ids go out as they stand, blank if no read has
    // succeeded yet.
    this.showEb()
  }

  private readonly getInitData = async () => {
    const { campaignId, layoutId } = this.props
    const right = await this.differentIndustryCenterStore.fetchData(campaignId)
    // A failed read leaves the flag up, so a successful retry still reports the first show. Later
    // reads refresh the store and stop here.
    if (!right || !this.isFirstLoad) return
    this.isFirstLoad = false
    const equityType = rightKinds[right.productType]?.equityType ?? ''
    this.eventValue = { featurepage_id: layoutId, equity_type: equityType, equity_id: campaignId }
    this.showEb()
  }

  private showEb() {
    this.reportBuryingPoint(categoryConf.SHOW_DIFFEREN_TINDUSTRT_DETAIL, {}, 'show')
  }

  override reportPageHide() {
    this.reportBuryingPoint(categoryConf.HIDE_DIFFEREN_TINDUSTRT_DETAIL, {}, 'hide')
  }

  private reportBuryingPoint(key: string, value?: object, action = 'click') {
    // Entries of value come last and win over the common ones. The membership is read at each
    // report, since a visitor may sign in on this page.
    reportEvent(key, action, { ...this.eventValue, membership: membershipCode(), ...value })
  }

  private readonly onlineService = oneAtATime(async () => {
    const { skuId, price, name, imgUrls } = this.differentIndustryCenterStore.right ?? {}
    await askAboutProduct({ skuId, price, title: name, thumbImageUrl: imgUrls?.[0], staffGroupId: rightsStaffGroupId })
    this.reportBuryingPoint(categoryConf.CLICK_DIFFEREN_TINDUSTRT_DETAIL_SERVICE)
  })

  override renderPageContent() {
    const { right, isError, isLoading } = this.differentIndustryCenterStore
    // An error hides even a right that was read before. While a retry runs the error is still set,
    // but hasFailed is false. A reload without an error keeps the right on the screen, and the bar
    // shows the loading.
    if (!right || isError) return <CampaignPlaceholder hasFailed={isError && !isLoading} onRetry={this.getInitData} />
    const { campaignId } = this.props
    const { name, imgUrls, plusPoints, price, status } = right
    return (
      <CampaignFrame
        header={
          <>
            <NavigationBar noLine title={name} loading={isLoading} style={{ backgroundColor: Colors.white }} />
            {campaignId ? <ExchangeParticipantTicker campaignId={campaignId} scrollY={this.scrollY} /> : null}
          </>
        }
        media={{ items: imgUrls?.length ? imgUrls.map((url) => ({ url })) : undefined }}
        scrollY={this.scrollY}
        footer={
          <DifferentIndustryFooter
            {...{ plusPoints, price, status }}
            btns={this.exchange.goToBuy}
            onlineService={this.onlineService}
          />
        }
      >
        <RightSections right={right} {...this.state} onType={(typed) => this.setState({ typed })} />
        <MyMessageDialog ref={this.dialog} canBackgroundDismiss />
      </CampaignFrame>
    )
  }
}

export default defineScene(DifferentIndustryPage)
