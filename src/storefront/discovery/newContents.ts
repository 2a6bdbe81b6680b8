import { injected } from '../../foundation/inject/points'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { readKept } from '../../foundation/storage/readKept'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { formatTimeStampToDate } from '../../foundation/util/time'
import { loginStore } from '../../shell/login/loginStore'

declare global {
  interface ApiResults {
    GET_CONTENT_NEWEST_TIPS: number | null
  }
}

/** Tells a signed-in user how many contents were picked for them, at most once a day. */
export async function announceNewContents(show: (count: number) => void) {
  const login = await loginStore.checkLogin()
  const userId = login?.isLogin && login.userInfo.userId
  if (!userId) return
  const key = [StorageKeyEnums.PERMANENT.CONTENT_NEWEST_HINT, userId]
  const today = formatTimeStampToDate(Date.now())
  if ((await readKept(key)) === today) return
  const count = Number((await outcomeOf(httpClient.get(ApiCatalog.GET_CONTENT_NEWEST_TIPS))).result)
  if (!(count > 0)) return
  show(count)
  outcomeOf(httpClient.post(ApiCatalog.CONTENT_NEWEST_HINT_SHOW_REPORT))
  await injected.storage.set({ key, content: today, during: null }).catch(console.warn)
}
