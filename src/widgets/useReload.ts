import { reaction } from 'mobx'
import { useContext, useEffect, useRef, useState } from 'react'
import { EventNames } from '../foundation/bridge/EventNames'
import type { LoginResult } from '../foundation/types'
import { PageContext } from '../layout/container/PageActions'
import { PageLifeEnums } from '../shell/page/PageLifeComponent'
import { usePageStep } from '../shell/usePageStep'
import { deviceEvents } from '../toolkit/events'

/**
 * Loads when the widget is drawn first, and again whenever its page has been refreshed. A load that answers false has
 * failed: the page's next show repeats it, or its next layout. The foot of the page waits for a load that is a promise.
 */
export function useReload(load: () => unknown, refreshFlag?: number) {
  const latest = useRef({ load, refreshFlag })
  // A flag that goes away is no refresh.
  const flag = refreshFlag ?? latest.current.refreshFlag
  latest.current = { load, refreshFlag: flag }
  const hasFailed = useRef(false)
  const page = useContext(PageContext)
  const run = async () => {
    hasFailed.current = false
    const load = latest.current.load()
    page?.awaitLoad(load)
    hasFailed.current = (await load) === false
  }
  const retry = () => hasFailed.current && run()
  useEffect(() => void run(), [flag])
  usePageStep(PageLifeEnums.ON_LATER_SHOW, retry)
  // Every first page brings a new head. A widget that it gives a new flag has begun to load by then.
  useEffect(() => page && reaction(() => page.store.headerInfoObj, retry, { delay: 1 }), [page])
  return run
}

/** Tells whether the first load is still under way: a widget of known height keeps its room meanwhile. */
export function useFirstLoad(load: () => unknown) {
  const [isWaiting, setIsWaiting] = useState(true)
  const loadOnce = async () => {
    const answer = await load()
    setIsWaiting(false)
    return answer
  }
  return [isWaiting, loadOnce] as const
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
