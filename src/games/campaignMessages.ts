import { NativeInterface } from '../foundation/bridge/NativeInterface'
import { wantsMessages } from '../foundation/bridge/parseHostRecord'

/** Whether the host shows messages about campaigns. Nothing when it doesn't say. */
export const askNotifications = () =>
  new Promise<boolean | undefined>((resolve) =>
    NativeInterface.getMessageCenterSettingParam((settings) => resolve(wantsMessages(settings, 'campaginMessage')))
  ).catch(() => undefined)

/** Whether the user would miss the message of a draw. A host that can't say counts as one that shows it. */
export const areCampaignMessagesOff = async () => (await askNotifications()) === false
