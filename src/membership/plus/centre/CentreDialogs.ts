import { when } from 'mobx'
import { createRef } from 'react'
import { plusCustomerService } from '../../../foundation/enums/PlusEnums'
import type { MarketingPopup } from '../../../layout/popup/MarketingPopup'
import { RouterMapper } from '../../../shell/action/RouterMapper'
import type { PageSchedule } from '../../../shell/page/PageSchedule'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import type { PlusKefuDialog } from '../../../storefront/mine/PlusKefuDialog'
import { memberRights, type PlusPrivilegeItem } from '../NewPlusMemberHandler'
import { newPlusMemberStore } from '../newPlusMemberStore'
import type { ExchangeCodeModal } from './ExchangeCodeModal'
import type { NewPlusMemberCenterStore } from './NewPlusMemberCenterStore'
import type { OpenSuccessPlusModal } from './OpenSuccessPlusModal'

const YEAR_CARD = 1
const ADD_CONTACT = 113004

/** Milliseconds. The layout's popup comes last, so that it can give way to the two others. */
const delays = { keyboard: 100, success: 500, service: 600, popup: 650 }

/** When the member centre's dialogs open, and which of them gives way to which. */
export class CentreDialogs {
  readonly exchange = createRef<ExchangeCodeModal>()
  readonly success = createRef<OpenSuccessPlusModal>()
  readonly service = createRef<PlusKefuDialog>()
  readonly popup = createRef<MarketingPopup>()

  /** From a purchase or a redemption until its dialog has been closed. */
  private isCelebrating = false
  /** The customer-service dialog is out of the popup's way. */
  private allowsPopup = false
  /** Whether the customer-service dialog is due has been found out. */
  private serviceDecision?: Promise<void>

  constructor(
    private readonly store: NewPlusMemberCenterStore,
    private readonly schedule: PageSchedule
  ) {}

  openExchange() {
    this.exchange.current?.show()
    this.schedule.after(delays.keyboard, () => this.exchange.current?.callKeyboard())
    reportClick(categoryConf.PLUS_CENTER_EXCHANGE)
  }

  readonly closeExchange = () => this.exchange.current?.hide()

  async celebratePurchase() {
    this.isCelebrating = true
    const gifts = await this.store.getOpenSuccessGiftListTip(YEAR_CARD)
    if (!gifts) {
      this.isCelebrating = false
      return
    }
    const title = () => newPlusMemberStore.plusPackage?.openSuccessGiftList[0]?.title ?? ''
    const open = () => this.schedule.after(delays.success, () => this.celebrate(gifts, title()))
    this.schedule.keep(when(() => title() !== '', open))
  }

  celebrate(gifts: PlusPrivilegeItem[], title: string) {
    this.isCelebrating = true
    this.success.current?.show()
    this.success.current?.setGiftList(gifts, title, memberRights)
  }

  readonly closeSuccessPlusModal = () => this.success.current?.hide()

  endCelebration() {
    this.isCelebrating = false
  }

  /** Only when it is due. The contact tells, and the layout's popup waits for it. */
  openPlusKefuModal(contact: Promise<unknown>) {
    this.serviceDecision = contact.then(() => this.offerService())
  }

  private offerService() {
    this.allowsPopup = !this.store.showPlusKefuModal
    if (this.allowsPopup) return
    const open = () => {
      // An earlier call may have opened it already, and the shopper closed it.
      if (this.isCelebrating || !this.store.showPlusKefuModal) return
      this.service.current?.show()
      reportEvent(categoryConf.DEDICATED_CUSTOMER_SERVICE_OPEN, 'pop')
    }
    this.schedule.after(delays.service, open)
  }

  readonly closePlusKefuModal = () => {
    this.service.current?.hide()
    this.allowsPopup = true
    this.store.pauseKefuModal()
    this.reportServiceClosed()
  }

  readonly reportServiceClosed = () => reportEvent(categoryConf.DEDICATED_CUSTOMER_SERVICE_CLOSE, 'close')

  goToAddSerivceWechat(source: 'icon' | 'dialog') {
    if (!this.store.PlusKefuParams) return
    const { codeUrl, name, status } = this.store.PlusKefuParams
    RouterMapper.jump({ actionID: ADD_CONTACT, codeUrl, name, status })
    if (source === 'icon') {
      const add_status = status === plusCustomerService.HAVE_BEEN_ADDED ? 2 : 1
      return reportClick(categoryConf.DEDICATED_CUSTOMER_SERVICE_ICON, { add_status })
    }
    reportClick(categoryConf.DEDICATED_CUSTOMER_SERVICE_ADD)
    this.closePlusKefuModal()
  }

  readonly activatePopup = (popupId: number) =>
    this.schedule.after(delays.popup, async () => {
      await this.serviceDecision
      if (this.allowsPopup && !this.isCelebrating) this.popup.current?.activatePopup(popupId)
    })
}
