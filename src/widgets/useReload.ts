import { useEffect, useRef } from 'react'
import { EventNames } from '../foundation/bridge/EventNames'
import type { LoginResult } from '../foundation/types'
import { PageLifeEnums } from '../shell/page/PageLifeComponent'
import { usePageStep } from '../shell/usePageStep'
import { deviceEvents } from '../toolkit/events'

/**
 * Loads when the widget is drawn first, and again whenever its page has been refreshed. A load that answers false has
 * failed: the page's next show repeats it.
 */
export function useReload(load: () => unknown, refreshFlag?: number) {
  const latest = useRef({ load, refreshFlag })
  // A flag that goes away is no refresh.
  const flag = refreshFlag ?? latest.current.refreshFlag
  latest.current = { load, refreshFlag: flag }
  const hasFailed = useRef(false)
  const run = async () => {
    hasFailed.current = false
    hasFailed.current = (await latest.current.load()) === false
  }
  useEffect(() => void run(), [flag])
  usePageStep(PageLifeEnums.ON_LATER_SHOW, () => hasFailed.current && run())
  return run
}

/** For what differs from user to user: it also loads when somebody signs in or out. */
export function useReloadForUser(load: () => unknown, refreshFlag?: number) {
  const run = useReload(load, refreshFlag)
  useEffect(() => {
    const subscription = deviceEvents.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, ({ result }) => {
      if (result !== EventNames.LOGIN_STATE_NO_CHANGE) run()
    })
    return () => subscription.remove()
  }, [])
}
