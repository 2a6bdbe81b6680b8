/*
 * Shows the withdrawal form and carries an application from the press to the return to the wallet.
 * The store holds what is entered and talks to the services; the page owns the three dialogs, the
 * order of the checks and the words for the user. Choices made in the wheel and the area picker go
 * back into the store, from which the fields are drawn. After a success the page accepts no
 * further application, and closing the message leaves the form.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { FootButton } from '../../../kit/controls/FootButton'
import { MyMessageDialog } from '../../../kit/modal/MyMessageDialog'
import { WheelPickDialog } from '../../../kit/modal/WheelPickDialog'
import { withdrawalAgreementAddress } from '../../../settings'
import { loginStore } from '../../../shell/login/loginStore'
import { Toast } from '../../../shell/overlay/Toast'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import type { WheelEntry } from '../../../toolkit/WheelView'
import { WithdrawalFormCheck } from '../../forms/WithdrawalFormCheck'
import { TitledPage } from '../../TitledPage'
import { returnToWallet } from '../returnToWallet'
import { AgreementCheckBox } from './AgreementCheckBox'
import { AreaPickerDialog } from './AreaPickerDialog'
import type { BankArea } from './AreaPickerStore'
import { WithDrawalStore } from './WithDrawalStore'
import { WithdrawalFields } from './WithdrawalFields'

interface WithDrawalPageProps {
  /** The wallet's balance in yuan, or "--". */
  profitAmount?: number | string
}

/**
 * The wheel dialog reports the pressed button by number; any other number leaves the bank as it
 * was.
 */
const CONFIRM_BUTTON = 1

function gotoProtocal() {
  reportClick(categoryConf.WITHDRAW_AGREEMENT)
  NavigationHelper.open('ProtocolPage', { protocalName: '用户提现服务协议', protocalUrl: withdrawalAgreementAddress })
}

/** Asks for a part of the balance to be paid to a bank card. */
@observer
class WithDrawalPage extends BasePage<WithDrawalPageProps> {
  private readonly store = new WithDrawalStore()
  private readonly wheelDialog = createRef<WheelPickDialog>()
  private readonly areaDialog = createRef<AreaPickerDialog>()
  private readonly messageDialog = createRef<MyMessageDialog>()
  /**
   * Not observable, since only handlers read it and nothing drawn depends on it.
   */
  private hasApplied = false

  override onLoad() {
    super.onLoad()
    this.afterInteractions(async () => {
      // The saved card is asked for by user id, so the login check has to end first. The two loads
      // then run side by side, and neither waits for the other.
      const answer = await loginStore.checkLogin()
      this.store.geWithdrawalData(answer?.userInfo.userId)
      this.store.getBankList()
    })
  }

  /** In yuan, rounded to the fen. Nothing where the wallet didn't know it. */
  private get balance() {
    // A missing amount counts as 0. "--" becomes NaN and so undefined, while 88.126 becomes 88.13.
    const balance = Number(this.props.profitAmount ?? 0)
    return Number.isFinite(balance) ? Number(balance.toFixed(2)) : undefined
  }

  /**
   * Opens the wheel at the bank already chosen; before a choice the id is an empty text.
   */
  private readonly showWheelDialog = () => this.wheelDialog.current?.showWithValue(this.store.application.bankId)
  private readonly showAreaDialog = () => this.areaDialog.current?.show()

  private readonly onWheelPress = (button: number, bank?: WheelEntry) => {
    // A wheel without entries confirms with no bank, and the form then stays as it is.
    if (button === CONFIRM_BUTTON && bank) this.store.chooseBank(bank)
  }

  private readonly onAreaSelect = (area: BankArea) => {
    this.store.chooseArea(area)
    this.areaDialog.current?.hide()
  }

  private say(message?: string) {
    // No message means that the store has already dealt with the failure, so no dialog opens.
    if (message) this.messageDialog.current?.ask(message, { yes: '我知道了', no: null })
  }

  /**
   * Runs one at a time: a press during a running application doesn't start a second one. The
   * checks go from the cheapest to the most specific, and each ends the submission at the first
   * thing that is wrong.
   */
  private readonly submit = oneAtATime(async () => {
    const { canSave, hasAgreed, application } = this.store
    // The pale button can still be pressed, so completeness is checked here too. The flag stops a
    // repeat after a success, while the dialog is still open.
    if (!canSave || this.hasApplied) return
    if (!hasAgreed) return Toast.show('请先阅读提现服务协议')
    if (!WithdrawalFormCheck.checkVerifyInput({ ...application, profitAmount: this.balance })) return
    // Gives the text of the bound that the application breaks, or nothing if it keeps them all.
    const brokenBound = WithdrawalFormCheck.checkVerifyRule(application)
    if (brokenBound) return this.say(brokenBound)
    // Counted only once every check has passed, so presses that send nothing aren't reported.
    reportClick(categoryConf.WITHDRAW_APPLY)
    await this.inserIntoWithdrawal()
  })

  private async inserIntoWithdrawal() {
    const { ok, message } = await this.store.apply()
    if (!ok) return this.say(message)
    // Must be set before the dialog opens, because closing the dialog decides by this flag whether
    // to leave.
    this.hasApplied = true
    this.say('提现申请成功')
  }

  /** However the word of success is closed, the form is done: its balance no longer holds. */
  private readonly onMessageDismiss = () => {
    // Refusals and broken bounds use the same dialog; closing it after those keeps the form and
    // its entries.
    if (this.hasApplied) returnToWallet()
  }

  override renderPageContent() {
    const { isLoading, canSave, hasAgreed, agree, bankList } = this.store
    return (
      <TitledPage title="立即提现" loading={isLoading}>
        <WithdrawalFields
          store={this.store}
          balance={this.balance}
          onBankPress={this.showWheelDialog}
          onAreaPress={this.showAreaDialog}
        />
        <AgreementCheckBox name="《用户提现服务协议》" checked={hasAgreed} onSelect={agree} onBtnPress={gotoProtocal} />
        <FootButton
          text="申请提现"
          look={canSave ? 'ready' : 'pale'}
          isBusy={this.submit.isRunning}
          onPress={this.submit}
        />
        <AreaPickerDialog ref={this.areaDialog} title="选择地区" onSelect={this.onAreaSelect} />
        <WheelPickDialog ref={this.wheelDialog} title="开户行" data={bankList} onPress={this.onWheelPress} />
        <MyMessageDialog ref={this.messageDialog} onDismiss={this.onMessageDismiss} />
      </TitledPage>
    )
  }
}

export default defineScene(WithDrawalPage, { own: ['profitAmount'] })
