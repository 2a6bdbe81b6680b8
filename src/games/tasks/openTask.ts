import { appConf } from '../../foundation/bridge/appConf'
import { isFridge } from '../../foundation/bridge/callHost'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { TaskType } from '../../foundation/enums/WidgetEnums'
import type { ActionInfo } from '../../foundation/types'
import { entryPath } from '../../shell/action/miniProgramPaths'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { Toast } from '../../shell/overlay/Toast'

const WEB_PAGE = 100004

/** These tasks are done on pages of the phone's app, which has them from this version on. */
const hostTasks: number[] = [TaskType.AUTH_PARTNER_ACCOUNT, TaskType.BROWSE_PLUGIN_EQUIPMENT]
const FIRST_HOST_VERSION = '5.14.0'

function whyNotOnThisHost() {
  if (isFridge) return '请使用手机app打开'
  return appConf.compareVersion(appConf.version, FIRST_HOST_VERSION) < 0 ? '需要更新app版本才能使用哦～' : undefined
}

/** Takes the shopper to where a task is done. Web pages of tasks open in the mini-program. */
export function openTask(jump: ActionInfo, taskType: number) {
  if (Number.parseInt(String(jump.actionID), 10) === WEB_PAGE)
    return NativeInterface.launchMiniProgram(entryPath(WEB_PAGE, { sourceUrl: jump.sourceUrl }))
  const refusal = hostTasks.includes(taskType) && whyNotOnThisHost()
  if (refusal) Toast.show(refusal)
  else RouterMapper.jump(jump)
}
