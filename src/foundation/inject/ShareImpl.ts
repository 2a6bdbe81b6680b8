/*
 * Gives the share slot the user's code and id from the login check; without an answer both are
 * undefined.
 */
import { loginStore } from '../../shell/login/loginStore'
import { AbstractShare, ShareInjector } from './points'

export class ShareImpl extends AbstractShare {
  static override async set() {
    const answer = await loginStore.checkLogin()
    return { sharedBy: answer?.userInfo.userCode, sharedUserId: answer?.userInfo.userId }
  }
}

ShareInjector.inject(ShareImpl)
