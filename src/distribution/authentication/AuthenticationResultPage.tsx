/*
 * Loads the state of the identity check and shows it with the masked record, offering a new
 * application after a rejection. The page asks once its opening has settled and again when
 * 'wallet' changes; the store keeps the answer and the observer redraws. The title bar's button
 * and the back key share one handler that goes to the wallet.
 */
import { observer } from 'mobx-react'
import { whenChanged } from '../../foundation/stores/changes'
import { getPt } from '../../foundation/theme/Theme'
import { FootButton } from '../../kit/controls/FootButton'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { formStyles } from '../forms/formStyles'
import { KeyValueList } from '../KeyValueList'
import { TitledPage } from '../TitledPage'
import { statusConf } from '../wallet/authenticationStatus'
import { returnToWallet } from '../wallet/returnToWallet'
import { AuthenticationResultHeader, resultHeaderConf } from './AuthenticationResultHeader'
import { AuthenticationResultStore } from './AuthenticationResultStore'

/**
 * Opens the form on top of this page, so going back from there returns to this result.
 */
function applyAgain() {
  reportClick(categoryConf.VERIFIED_RECERTIFICATION)
  NavigationHelper.open('AuthenticationFormPage')
}

/** How the review of an identity card stands. Every way back leads to the wallet, past the form that was sent. */
@observer
class AuthenticationResultPage extends BasePage {
  private readonly store = new AuthenticationResultStore()

  override onLoad() {
    super.onLoad()
    // The handler leads to the wallet while this page is on top. With the form above it, the back
    // key just closes the form.
    this.onBackKey(this.goBackWalletPage)
    this.afterInteractions(this.fetchData)
    // A submission made from the form runs under the same 'wallet' name, so a result page lying
    // beneath it can pick up the new status.
    whenChanged(['wallet'], this.schedule, this.fetchData)
  }

  override onShow() {
    super.onShow()
    // A swipe would bypass `goBackWalletPage` and uncover the page beneath, which may be the form
    // just sent.
    NavigationHelper.pauseSwipeBack(true)
  }

  override onLaterShow() {
    super.onLaterShow()
    this.store.askAgain()
  }

  /**
   * An arrow function keeps `this` when it is handed over as a callback, as it is twice in
   * `onLoad`.
   */
  private readonly fetchData = () => this.store.queryUserIdCardInfo()

  private readonly goBackWalletPage = () => {
    returnToWallet()
    return true
  }

  override renderPageContent() {
    // Until a first reply arrives the status is UNKNOWN, which has no header, so the title bar
    // stands alone with its loading sign. During a later load the previous result stays in place.
    const { isLoading, status, remark, userInfoData } = this.store
    return (
      <TitledPage title="实名认证" loading={isLoading} onLeftPress={this.goBackWalletPage}>
        {resultHeaderConf.has(status) && (
          <>
            <AuthenticationResultHeader status={status} remark={remark} />
            <View style={[formStyles.section, styles.record]}>
              <KeyValueList list={userInfoData} styleConf={{ label: styles.label }} />
            </View>
            {status === statusConf.REJECTED && <FootButton text="重新认证" onPress={applyAgain} />}
          </>
        )}
      </TitledPage>
    )
  }
}

export default defineScene(AuthenticationResultPage)

/**
 * A fixed width for the labels makes the values start at the same point.
 */
const styles = StyleSheet.create({
  record: { marginBottom: getPt(24), paddingVertical: getPt(36) },
  label: { width: getPt(160) }
})
