/*
 * Decides whether to show a bar that leads to the host's message settings. It first looks up the
 * day on which this shopper closed the bar, and asks the host only if that wasn't today. Closing
 * stores the current day, which the next check compares.
 */
import { useEffect, useState } from 'react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../../foundation/bridge/parseHostRecord'
import { GUIDE_OBJ } from '../../foundation/enums/Guide4LoginEnums'
import { StorageUtilKeys } from '../../foundation/storage/storageKeys'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { getPt } from '../../foundation/theme/Theme'
import { BootstrapButton } from '../../layout/page/BootstrapButton'
import { StyleSheet } from '../../toolkit'
import type { HostMessageSettings, HostRecord } from '../../toolkit/hostModules'
import { screen } from '../../toolkit/screen'

/**
 * Includes the shopper, so closing the bar for one doesn't hide it for another on the same device.
 */
const keyOf = (userId: string) => [StorageUtilKeys.COUPON_MESSAGE_REMINDER, userId]
/**
 * Names the day in local time, so the bar may return after midnight and not after 24 hours.
 */
const today = () => new Date().toDateString()

async function needsReminder(userId: string) {
  const closedOn = await storageUtil.load(keyOf(userId), () => undefined)
  if (closedOn === today()) return false
  const answer = await new Promise<HostRecord<HostMessageSettings> | undefined>((resolve) =>
    NativeInterface.getMessageCenterSettingParam(resolve)
  )
  const settings = parseHostRecord(answer)
  // The items are a record inside the record and have to be parsed on their own.
  const items = parseHostRecord(settings?.itemSettings)
  // True if either switch is off: a main switch that is on with `serviceMessage` off gives true,
  // both on gives false. Settings that can't be read give false, so the bar doesn't ask for
  // something unknown.
  return Boolean(settings && items) && !(settings?.mainSwitch && items?.serviceMessage)
}

/** Invites a shopper who gets no service messages to switch them on. Once closed it stays away for the day. */
export function MessageReminderBar({ userId }: { userId: string }) {
  // Starts as false, so the bar doesn't flash up before the answer.
  const [isNeeded, setNeeded] = useState(false)
  useEffect(() => {
    // A failed lookup hides the bar instead of leaving a rejected promise.
    needsReminder(userId).then(setNeeded, () => setNeeded(false))
  }, [userId])
  if (!isNeeded) return null
  return (
    <BootstrapButton
      {...GUIDE_OBJ.COUPON_PAGE}
      containerStyle={styles.bar}
      onPress={() => NativeInterface.goToMessageCenterSetting()}
      onClose={() => storageUtil.save(keyOf(userId), today())}
    />
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: getPt(24), right: getPt(24), bottom: getPt(180) + screen.bottomInset }
})
