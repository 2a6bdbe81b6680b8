/*
 * Takes a press on the exchange button through sign-in, checks and dialogs to the order preview.
 * goToBuy gets a right that fits the shopper, then exchange picks the way: an unpaid order, a
 * locked piece straight to the preview, or a question to the service. The answer either clears the
 * way, with a confirmation for a top-up, or is shown as a dialog or toast. Right and typed text
 * travel together as one wish, so later typing has no effect on it.
 */
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import type { Id } from '../../foundation/util/ids'
import type { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import type { DifferentIndustryCenterStore } from './DifferentIndustryCenterStore'
import { type DifferentRightInfo, type RightJumpResult, RightJumpShowType } from './records'
import { confirmationOf, inputProblem, targetOf, toastTextOf } from './rightRules'

const { SHOW_TIP, NO_SHOW, SHOW_ORIGINAL, TOAST_NO_DAY_NUMBER } = RightJumpShowType

/** How the statistics tell the toasts and the dialogs apart. */
const OTHER_TOAST = 1
/**
 * Codes of the service on the left, codes of the statistics on the right. A code without an entry
 * counts as OTHER_TOAST.
 */
const toastTypes: Record<number, number | undefined> = {
  [RightJumpShowType.TOAST_INVITATION]: 2,
  [RightJumpShowType.TOAST_NO_EXCHANGE]: 3,
  [RightJumpShowType.TOAST_NO_NUMBER]: 4
}
const confirmTypes = { NONE_LEFT_TODAY: 1, TOO_FEW_COINS: 2, RECHARGE: 3 } as const

const TO_COIN_ZONE = { actionID: 113002, source: 5 }

/** What an exchange needs of its page. */
interface ExchangeScreen {
  campaignId?: Id
  dialog(): Pick<MyMessageDialog, 'ask'> | null
  isOnTop(): boolean
  /** The number or the account in the field. */
  typed(): string
  markInput(isWrong: boolean): void
  reportBuryingPoint(key: string, value?: object, action?: string): void
}

/** A right, and where it goes as it was checked: the field may change while the service thinks. */
interface Wish {
  right: DifferentRightInfo
  typed: string
}

interface Choice {
  title: string
  /** Reports the press. */
  key: string
  run?: () => void
}

/** From the press on the exchange button to the settlement. */
export class RightExchange {
  constructor(
    private readonly store: DifferentIndustryCenterStore,
    private readonly screen: ExchangeScreen
  ) {}

  readonly goToBuy = oneAtATime(async () => {
    // Must be read before signIn, after which a user code would be there in both cases.
    const wasVisitor = !loginStore.userInfo?.userCode
    // A shopper who was signed in waits for the newest read, so a press during a reload doesn't
    // act on the right shown before.
    if (await loginStore.signIn()) {
      // A visitor's right names neither the piece that is locked for the shopper nor its order.
      const right = await (wasVisitor ? this.store.fetchData(this.screen.campaignId) : this.store.newest)
      if (right && this.screen.isOnTop()) await this.exchange({ right, typed: this.screen.typed() })
    }
    // Reported after the attempt, also when the sign-in fails, but without waiting for a dialog to
    // be answered.
    this.screen.reportBuryingPoint(categoryConf.CLICK_DIFFEREN_TINDUSTRT_DETAIL_RUSH)
  })

  private async exchange(wish: Wish) {
    const { right, typed } = wish
    const { orderCode } = right
    const isQualified = right.hasSubmitQualification === 1
    // Comes before the check of the field, so an empty field doesn't bar the way to the order.
    if (isQualified && orderCode) return NavigationHelper.open('CommonOrderDetailPage', { orderCode })

    const problem = inputProblem(targetOf(right), typed)
    // Also called with false, to take away the mark of an earlier try.
    this.screen.markInput(Boolean(problem))
    if (problem) return this.toast(problem, OTHER_TOAST)
    if (isQualified) return this.goToGroupOrderPreView(wish)

    const answer = await this.store.getUserRightJump(this.screen.campaignId)
    // A failure, or a shopper who has left the page meanwhile, ends the exchange without a
    // message.
    if (!answer || !this.screen.isOnTop()) return
    if (answer.showType === NO_SHOW) this.checkRechargeAccount(wish)
    else this.showObstacle(answer)
  }

  private showObstacle({ showType, msg }: RightJumpResult) {
    // Without a text the dialogs still open, but no toast is shown or reported.
    const text = typeof msg === 'string' ? msg : undefined
    if (showType === SHOW_TIP || showType === TOAST_NO_DAY_NUMBER) {
      this.ask(text, { title: '我知道了', key: categoryConf.CLICK_DIFFEREN_TINDUSTRT_DETAIL_CONFIRM_KNOW })
      if (showType === TOAST_NO_DAY_NUMBER) this.confirmToastEb(confirmTypes.NONE_LEFT_TODAY)
    } else if (showType === SHOW_ORIGINAL) {
      const run = () => RouterMapper.jump(TO_COIN_ZONE)
      this.ask(text, { title: '攒澜币', key: categoryConf.CLICK_DIFFEREN_TINDUSTRT_DETAIL_CONFIRM_LANCOIN, run })
      this.confirmToastEb(confirmTypes.TOO_FEW_COINS)
    } else if (text) this.toast(toastTextOf(text), toastTypes[showType] ?? OTHER_TOAST)
  }

  private checkRechargeAccount(wish: Wish) {
    if (!targetOf(wish.right)) return this.goToGroupOrderPreView(wish)
    const run = () => this.goToGroupOrderPreView(wish)
    this.ask(
      confirmationOf(wish.right, wish.typed),
      { title: '确定', key: categoryConf.CLICK_DIFFEREN_TINDUSTRT_DETAIL_CONFIRM_DEFINE, run },
      { title: '取消', key: categoryConf.CLICK_DIFFEREN_TINDUSTRT_DETAIL_CONFIRM_CANCEL }
    )
    // The call of ask isn't awaited, so this is reported as the dialog opens and not after the
    // answer.
    this.confirmToastEb(confirmTypes.RECHARGE)
  }

  private goToGroupOrderPreView({ right, typed }: Wish) {
    const { skuId, instanceId, hasSubmitQualification, productType, plusPoints, productPrice } = right
    // A numeric 7403 goes on as the text '7403', both at the top level and in purchaseList.
    const campaignId = String(this.screen.campaignId)
    NavigationHelper.open('GroupPurchaseOrderPreview', {
      ...{ campaignId, hasSubmitQualification, productType, plusPoints, productPrice },
      purchaseList: [{ skuId, quantity: 1, campaignId, instanceId }],
      isStaticInstanceId: true,
      rechargeAccount: targetOf(right) && typed
    })
  }

  private async ask(text: string | undefined, yes: Choice, no?: Choice) {
    const answer = await this.screen.dialog()?.ask(text, { yes: yes.title, no: no ? no.title : null })
    const choice = answer ? yes : no
    // An undefined answer, as when no dialog is mounted, neither runs nor reports anything. The
    // same holds for a refusal where no second choice was given.
    if (answer === undefined || !choice) return
    choice.run?.()
    this.screen.reportBuryingPoint(choice.key)
  }

  private toast(text: string, type: number) {
    Toast.show(text)
    this.screen.reportBuryingPoint(categoryConf.POP_DIFFEREN_TINDUSTRT_DETAIL_TOAST, { toast_type: type }, 'pop')
  }

  private confirmToastEb(type: number) {
    this.screen.reportBuryingPoint(categoryConf.POP_DIFFEREN_TINDUSTRT_DETAIL_CONFIRM, { confirm_type: type }, 'pop')
  }
}
