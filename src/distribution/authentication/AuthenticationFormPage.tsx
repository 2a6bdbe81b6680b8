/*
 * Joins the form fields to a submit button and opens the result page once the application has been
 * taken. The store holds the input and the state of the submission, which decide the button's
 * text, look and busy sign. A press passes through the checks in `submit` before the store sends
 * anything.
 */
import { observer } from 'mobx-react'
import { FootButton } from '../../kit/controls/FootButton'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { WithdrawalFormCheck } from '../forms/WithdrawalFormCheck'
import { TitledPage } from '../TitledPage'
import { AuthenticationFields } from './AuthenticationFields'
import { AuthenticationFormStore, applyConf, applyDescConf } from './AuthenticationFormStore'

/** Takes the name, the number and two photos of an identity card. */
@observer
class AuthenticationFormPage extends BasePage {
  private readonly store = new AuthenticationFormStore()

  private readonly submit = async () => {
    const { canSave, isApplying, entries } = this.store
    // The button can be pressed in its grey look too, so the conditions are checked here. Besides
    // a running submission, this also stops one that has succeeded: coming back to the form and
    // pressing again sends nothing.
    if (!canSave || isApplying !== applyConf.REJECTED || !WithdrawalFormCheck.checkInputForm(entries)) return
    reportClick(categoryConf.VERIFIED_CERTIFICATE)
    // The user may have left while the reply was awaited, and the result must not open over
    // another page.
    if ((await this.store.apply()) && this.isOnTop) NavigationHelper.open('AuthenticationResultPage')
  }

  override renderPageContent() {
    const { canSave, isApplying } = this.store
    return (
      <TitledPage title="实名认证">
        <AuthenticationFields store={this.store} />
        <FootButton
          text={applyDescConf[isApplying]}
          look={canSave ? 'ready' : 'grey'}
          isBusy={isApplying === applyConf.APPLYING}
          onPress={this.submit}
        />
      </TitledPage>
    )
  }
}

export default defineScene(AuthenticationFormPage)
