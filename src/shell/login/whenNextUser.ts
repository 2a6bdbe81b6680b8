import { reaction } from 'mobx'
import { loginStore } from './loginStore'

/** Calls when another user signs in than the last one. A sign-out is no such change, nor is a visitor who signs in. */
export function whenNextUser(begin: () => void) {
  let last = loginStore.userInfo?.userCode
  return reaction(
    () => loginStore.userInfo?.userCode,
    (userCode) => {
      if (!userCode) return
      if (last && last !== userCode) begin()
      last = userCode
    }
  )
}
