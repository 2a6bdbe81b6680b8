import { computed, observableRef, runInAction } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { codeStore } from '../../foundation/stores/codeStore'
import { urlHandler } from '../../foundation/util/UrlUtil'
import { askSharer, type Sharer, shareCodeOf } from '../../kit/poster/shareCode'
import { ENTRY_PAGE } from '../../shell/action/miniProgramPaths'
import { asSent } from '../asSent'

interface InviteGiftPack {
  shareTitle?: string | null
  shareDesc?: string | null
  shareImg?: string | null
}

declare global {
  interface ApiResults {
    GET_INVITE_GIFT_PACK: InviteGiftPack | null
  }
}

const PACK_ID = 89
const INVITATION = '好友向您发来了邀请！'

/** The code opens the shop's home, the card the invitation itself. */
const TO_HOME = 100008
const TO_INVITATION = 111003

const sceneOf = (actionID: number, sharer?: Sharer) => ({ actionID, ...sharer, sourceChannel: appConf.sourceChannel })

export class InviteStore extends BaseStore {
  @observableRef private accessor giftPack: InviteGiftPack = {}
  @observableRef private accessor inviter: { sharer: Sharer; codeKey: string } | undefined

  /** The picture of the distributor's code, once it has come. A visitor has none. */
  @computed get codeUrl() {
    return this.inviter && codeStore.miniCodeObj[this.inviter.codeKey]
  }

  /** What a friend gets. */
  get card() {
    const { shareTitle, shareDesc, shareImg } = this.giftPack
    return {
      title: asSent(shareTitle, INVITATION),
      desc: asSent(shareDesc, INVITATION),
      hdImageUri: asSent(shareImg, ''),
      path: urlHandler(`/${ENTRY_PAGE}`)(sceneOf(TO_INVITATION, this.inviter?.sharer))
    }
  }

  /** Asks who invites. A code that has come earlier in this run shows from then on. */
  async findInviter() {
    const sharer = await askSharer()
    if (!sharer.sharedBy) return
    runInAction(() => {
      this.inviter = { sharer, codeKey: shareCodeOf(sceneOf(TO_HOME, sharer)).codeKey }
    })
  }

  /** Asks only for what hasn't come yet. */
  async getMiniCode() {
    if (!this.inviter) await this.findInviter()
    if (this.inviter) await codeStore.getMiniCode(this.inviter.codeKey)
  }

  async getInviteGiftPack() {
    const { ok, result, error } = await outcomeOf(httpClient.get(ApiCatalog.GET_INVITE_GIFT_PACK, { packId: PACK_ID }))
    if (!ok) return this._handleError(error)
    runInAction(() => {
      this.giftPack = result ?? {}
      this._cleanError()
    })
  }
}
