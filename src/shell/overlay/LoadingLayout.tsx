import { useEffect, useState } from 'react'
import { LoadingView } from '../../kit/status/LoadingView'
import { ModalWindow } from '../../toolkit'
import { runAfterInteractions } from '../../toolkit/interactions'
import { closeWindow, openWindow, seenWindow } from '../../toolkit/windowLayer'

/** Lies over open modals too: the call that it guards may come from one. */
function LoadingLayout({ canBackgroundTouch }: { canBackgroundTouch: boolean }) {
  const [isDue, setDue] = useState(false)
  useEffect(() => runAfterInteractions(() => setDue(true)).cancel, [])
  return (
    <ModalWindow transparent passesTouches visible={isDue}>
      <LoadingView canBackgroundTouch={canBackgroundTouch} />
    </ModalWindow>
  )
}

/** For each mark that is shown, by the function that ends it, the overlay of the screen where it began. */
const marks = new Map<() => void, ReturnType<typeof openWindow>>()

globalThis.showGlobalLoading = (canBackgroundTouch = true) => {
  const overlay =
    seenWindow(LoadingLayout) ?? openWindow(<LoadingLayout canBackgroundTouch={canBackgroundTouch} />, true)
  const end = () => {
    if (marks.delete(end) && ![...marks.values()].includes(overlay)) closeWindow(overlay)
  }
  marks.set(end, overlay)
  return end
}

globalThis.hideGlobalLoading = (force = false) => {
  const seen = seenWindow(LoadingLayout)
  const ending = force ? [...marks].filter(([, overlay]) => overlay === seen) : [...marks].slice(0, 1)
  for (const [end] of ending) end()
}
