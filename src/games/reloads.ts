import { useContext, useEffect, useRef } from 'react'
import { EventNames } from '../foundation/bridge/EventNames'
import { type PageLife, PageLifeEnums, type PageLifeEvent, PageTimeStampContext } from '../shell/page/PageLifeComponent'
import { appState } from '../toolkit/appState'
import { deviceEvents } from '../toolkit/events'
import { useReload } from '../widgets/useReload'

function useLatest<Value>(value: Value) {
  const latest = useRef(value)
  latest.current = value
  return latest
}

/** Runs whenever the page around the widget takes this step of its life. */
export function usePageStep(step: PageLife, run: () => unknown) {
  const page = useContext(PageTimeStampContext)
  const latest = useLatest(run)
  useEffect(() => {
    const subscription = deviceEvents.addListener<PageLifeEvent>(EventNames.PAGE_LIFE, ({ time, type }) => {
      if (time === page && type === step) latest.current()
    })
    return () => subscription.remove()
  }, [page, step])
}

/** Loads at first, when the layout has been refreshed, and each time the page shows. */
export function useReloadOnShow(load: () => unknown, refreshFlag?: number) {
  useReload(load, refreshFlag)
  usePageStep(PageLifeEnums.ON_SHOW, load)
}

interface ReturnMarks {
  refreshFlag?: number
  routerBackRefreshCount?: number
}

/** Loads at first, when the layout has been refreshed, and when the shopper is back from another screen or app. */
export function useReloadOnReturn(load: () => unknown, { refreshFlag, routerBackRefreshCount }: ReturnMarks) {
  const latest = useLatest(load)
  const seenCount = useRef(routerBackRefreshCount)
  useReload(load, refreshFlag)
  useEffect(() => {
    if (!routerBackRefreshCount || routerBackRefreshCount === seenCount.current) return
    seenCount.current = routerBackRefreshCount
    latest.current()
  }, [routerBackRefreshCount])
  useEffect(() => {
    const subscription = appState.addListener((state) => {
      if (state === 'active') latest.current()
    })
    return () => subscription.remove()
  }, [])
}
