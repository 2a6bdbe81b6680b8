/*
 * Shows the wallet's figures and the ways to withdrawals, records and income. The state sits in
 * one `MyWalletStore`, which the page fills after its load, fills again when a wallet change is
 * noted, and prompts on later shows to repeat what failed. A press on withdrawal first lets the
 * store bring its knowledge up to date; the identity status then decides between the withdrawal
 * scene, a question and the review.
 */
import { observer } from 'mobx-react'
import { whenChanged } from '../../foundation/stores/changes'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { ask } from '../../kit/modal/ask'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { View } from '../../toolkit'
import { asSent } from '../asSent'
import { FormSelectRow } from '../forms/FormSelectRow'
import { formStyles } from '../forms/formStyles'
import { TitledPage } from '../TitledPage'
import { statusConf, statusDescConf } from './authenticationStatus'
import { MyWalletStore } from './MyWalletStore'
import { WalletCard } from './WalletCard'

function goToRecords() {
  reportClick(categoryConf.WALLET_RECORDS)
  NavigationHelper.open('WithDrawalRecordPage')
}

function goToIncome() {
  reportClick(categoryConf.WALLET_INCOMES)
  NavigationHelper.open('IncomeListPage')
}

/** A distributor's balance. Only who has proved their name may withdraw from it. */
@observer
class MywalletPage extends BasePage {
  private readonly store = new MyWalletStore()

  override onLoad() {
    super.onLoad()
    this.afterInteractions(this.fetchData)
    // Tells whether a noted status differs from the one on show. Both become strings because a
    // status may be a number or the text '-100': a noted 2 against a stored 2 gives false, against
    // a stored '-100' true.
    const showsOtherwise = (_id: unknown, status: unknown) => String(status) !== String(this.store.status)
    whenChanged(['wallet'], this.schedule, this.fetchData, showsOtherwise)
  }

  override onLaterShow() {
    super.onLaterShow()
    this.store.askAgain()
  }

  /**
   * The two queries run side by side, each under its own guard in the store, so a repeated call
   * outdates only the earlier query of the same kind. An arrow property keeps `this` when the
   * function is passed on as a callback.
   */
  private readonly fetchData = () => {
    this.store.queryAccountInfo()
    this.store.queryUserIdCardInfo()
  }

  private readonly goToWithDrawals = oneAtATime(async () => {
    reportClick(categoryConf.WALLET_WITHDRAW)
    // False means that a needed answer failed, and then nothing may open. The second check covers
    // the wait: the user may have gone to another scene meanwhile, and opening one on top of that
    // would surprise them.
    if (!(await this.store.prepareWithdrawal()) || !this.isOnTop) return
    // Read after the wait, since preparing may have replaced both values.
    const { status, walletData } = this.store
    if (status === statusConf.APPROVED) {
      NavigationHelper.open('WithDrawalPage', { profitAmount: asSent(walletData.accountBalance) })
    } else if (status === statusConf.UNKNOWN) this.offerAuthentication()
    else NavigationHelper.open('AuthenticationResultPage')
  })

  private async offerAuthentication() {
    const question = { title: '你还没有实名认证！', yes: '立即验证' }
    if (await ask('为了保障您的资金交易安全，澜朵采取实名认证机制', question))
      NavigationHelper.open('AuthenticationFormPage')
  }

  override renderPageContent() {
    const { status, walletData, isLoading } = this.store
    // Marks the row's text as an error for these two only; an unlisted status also leads to the
    // review but keeps the plain style.
    const isHeldUp = status === statusConf.APPROVING || status === statusConf.REJECTED
    return (
      <TitledPage title="我的钱包" loading={isLoading || this.goToWithDrawals.isRunning}>
        <WalletCard walletData={walletData} />
        <View style={formStyles.section}>
          <FormSelectRow
            title="立即提现"
            showSubTitle
            selectObj={{ desc: statusDescConf.get(status) }}
            subTitleStyle={isHeldUp && formStyles.error}
            pressCallback={this.goToWithDrawals}
          />
          <FormSelectRow title="提现记录" pressCallback={goToRecords} />
          <FormSelectRow title="收益明细" pressCallback={goToIncome} />
        </View>
      </TitledPage>
    )
  }
}

export default defineScene(MywalletPage)
