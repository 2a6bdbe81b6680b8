import { useEffect, useRef } from 'react'

/** Loads when the widget is drawn first, and again whenever its page has been refreshed. */
export function useReload(load: () => unknown, refreshFlag?: number) {
  const latest = useRef({ load, refreshFlag })
  // A flag that goes away is no refresh.
  const flag = refreshFlag ?? latest.current.refreshFlag
  latest.current = { load, refreshFlag: flag }
  useEffect(() => void latest.current.load(), [flag])
}
