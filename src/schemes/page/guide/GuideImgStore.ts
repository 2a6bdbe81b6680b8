import { action, actionBound, observable, observableRef } from 'mobx'
import { injected } from '../../../foundation/inject/points'
import { readKept } from '../../../foundation/storage/readKept'
import { StorageKeyEnums } from '../../../foundation/storage/storageKeys'
import { PortableBaseStore } from '../../../foundation/stores/PortableBaseStore'
import { loginStore } from '../../../shell/login/loginStore'
import { type GuideType, guideConfig } from './guideConfig'

/** The guide over a scheme: once for each user and each of the two layouts. */
export class GuideImgStore extends PortableBaseStore {
  /** The pictures of the guide that shows. */
  @observableRef accessor currentConfig: (typeof guideConfig)[GuideType] | undefined
  @observable accessor step = 0

  get currentStep() {
    return this.currentConfig?.steps[this.step]
  }

  /** It counts as seen from the moment that it starts. */
  async showGuide(type: GuideType) {
    try {
      const login = await loginStore.checkLogin()
      const key = [StorageKeyEnums.PERMANENT.SHOW_GUIDE_IMG, login?.userInfo.userId ?? '', type]
      if (await readKept(key)) return
      injected.storage.set({ key, content: '_1', during: null })
      this.start(type)
    } catch (error) {
      this._handleError(error)
    }
  }

  @actionBound toNext() {
    this.step++
    if (this.currentStep) return
    this.currentConfig = undefined
    this.step = 0
  }

  @action private start(type: GuideType) {
    this.currentConfig = guideConfig[type]
  }
}
