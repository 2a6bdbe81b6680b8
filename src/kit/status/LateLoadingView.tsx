import { useEffect, useState } from 'react'
import { LoadingView } from './LoadingView'

const PATIENCE = 1000

/** For a white screen that nearly always passes at once: it says only after a while that something is on its way. */
export function LateLoadingView() {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setLate, PATIENCE, true)
    return () => clearTimeout(timer)
  }, [])
  return isLate && <LoadingView />
}
