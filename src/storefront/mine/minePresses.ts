/*
 * Carries out the presses of the page, each as a jump, a click report or both. Handlers that need
 * a login await loginStore first and do nothing more when the answer is not a login.
 */
import { UserGradeType } from '../../foundation/enums/IdentityEnums'
import type { ActionInfo } from '../../foundation/types'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import type { MineEntry } from './mineEntries'
import type { MemberCardEntry } from './mineRecords'

export const openMemberCentre = () => RouterMapper.jump({ actionID: 113000 })

export function iconJump({ categoryKey, pointEventParams, jumpConfig }: MineEntry) {
  reportClick(categoryKey, pointEventParams ?? null)
  // The copy keeps the router from being handed the very object that the shared entry lists hold.
  if (jumpConfig) RouterMapper.jump({ ...jumpConfig })
}

export function clickPlusTag() {
  // Tags of other grades can be pressed too, but neither jump nor report.
  if (identityStore.userGradeType !== UserGradeType.PLUS_USER) return
  openMemberCentre()
  reportClick(categoryConf.CLICK_ME_MEMBERPLUSTAG)
}

export function goToPlusCenter() {
  openMemberCentre()
  reportClick(categoryConf.CLICK_ME_VIP_CENTER)
}

export async function onMemberCardList(action: ActionInfo) {
  if ((await loginStore.checkLogin({ autoPull: true }))?.isLogin) RouterMapper.jump(action)
}

export async function openBirthdayGift({ actionId, layoutId }: MemberCardEntry) {
  if (!(await loginStore.checkLogin())?.isLogin) return
  // The press is reported even when there is no actionId and so no jump.
  if (actionId) RouterMapper.jump({ actionID: actionId, layoutId })
  reportClick(categoryConf.CLICK_PLUS_BIRTHDAYGIFTS)
}
