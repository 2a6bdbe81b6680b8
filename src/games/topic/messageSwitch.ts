import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { wantsMessages } from '../../foundation/bridge/parseHostRecord'

/** Whether the user would miss the message of the draw. A host that can't say counts as one that shows it. */
export const areCampaignMessagesOff = () =>
  new Promise<boolean>((resolve) =>
    NativeInterface.getMessageCenterSettingParam((answer) =>
      resolve(wantsMessages(answer, 'campaginMessage') === false)
    )
  ).catch(() => false)
