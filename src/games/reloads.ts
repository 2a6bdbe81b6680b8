import { useEffect, useRef } from 'react'
import { PageLifeEnums } from '../shell/page/PageLifeComponent'
import { usePageStep } from '../shell/usePageStep'
import { appState } from '../toolkit/appState'
import { useReload } from '../widgets/useReload'

function useLatest<Value>(value: Value) {
  const latest = useRef(value)
  latest.current = value
  return latest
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
