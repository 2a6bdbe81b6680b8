import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { goBack } from '../../kit/bars/goBack'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { keyboard } from '../../toolkit/keyboard'
import type { PurchaseSchemeStore } from '../store/PurchaseSchemeStore'
import { operateTypeConfig } from '../store/schemeConfig'
import type { SchemeDialogs } from './SchemeDialogs'

const { SAVE_BTN, RETURN, SHARE } = operateTypeConfig

const nameQuestions = {
  [SAVE_BTN]: { title: '保存方案', subTitle: '最多不超过8个字哦' },
  [RETURN]: { title: '你还没有保存方案哦', subTitle: '最多不超过8个字哦' },
  [SHARE]: { title: '你还没有保存方案哦', subTitle: '方案保存后才可分享，最多不超过8个字哦' }
}

type Occasion = keyof typeof nameQuestions

/** The dialog has gone before the host's login page or share sheet comes. */
const SAVE_DELAY = 200
const SHARE_DELAY = 48

/** Saving a scheme: by its button, before leaving and before sharing. */
export class SchemeSaving {
  constructor(
    private readonly store: PurchaseSchemeStore,
    private readonly dialogs: SchemeDialogs,
    private readonly isOnTop: () => boolean
  ) {}

  readonly saveTap = () => {
    if (!this.store.isSaving) this.saveChanges(SAVE_BTN)
  }

  readonly returnAction = () => {
    // A quantity that is still being typed is a change too.
    keyboard.dismiss()
    if (this.store.isSchemeEdit()) this.ask(RETURN)
    else goBack()
  }

  /** A card names a saved scheme, which may be somebody else's. */
  readonly shareTap = () => {
    reportClick(categoryConf.SHARE_SET_MEAL, { meal_id: this.store.getSetsId() })
    if (this.store.isSaving) return
    if (this.store.getIsOfficial() || this.store.isSchemeEdit()) this.ask(SHARE)
    else this.share()
  }

  private async ask(occasion: Occasion) {
    const onDecline = occasion === RETURN ? goBack : undefined
    const { needsName, isOwnerKnown } = this.store
    if (needsName && isOwnerKnown) return this.askName(occasion, onDecline)
    const wantsToSave = await this.dialogs.ask('方案已发生变更，请确认是否保存', { yes: '保存', no: '不保存' })
    if (wantsToSave) this.saveChanges(occasion)
    else if (wantsToSave === false) onDecline?.()
  }

  private askName(occasion: Occasion, onDecline?: () => void) {
    const onSave = (name: string) => setTimeout(() => this.save(occasion, name), SAVE_DELAY)
    this.dialogs.name.current?.show({ ...nameQuestions[occasion], onDecline, onSave })
  }

  private readonly saveChanges = oneAtATime(async (occasion: Occasion) => {
    if (!(await this.store.findOwner())) return
    if (this.store.needsName) this.ask(occasion)
    else await this.save(occasion)
  })

  private async save(occasion: Occasion, name?: string) {
    const { store } = this
    // While the name was asked for, an earlier save may have made the scheme the user's own.
    const isSaved = await (name && store.needsName ? store.saveScheme(name) : store.editScheme())
    if (!isSaved || !this.isOnTop()) return
    if (occasion === RETURN) goBack()
    if (occasion === SHARE) this.share()
  }

  private share() {
    const { title, imageUrl, path } = this.store.getShareInfo()
    setTimeout(() => nativeShareManager.shareCard({ title, desc: '', hdImageUri: imageUrl, path }), SHARE_DELAY)
  }
}
