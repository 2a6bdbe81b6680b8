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

/** For each call that is waited for, the overlay of the screen where it began. */
let waiting: ReturnType<typeof openWindow>[] = []

globalThis.showGlobalLoading = (canBackgroundTouch = true) => {
  const overlay = seenWindow(LoadingLayout) ?? openWindow(<LoadingLayout canBackgroundTouch={canBackgroundTouch} />)
  waiting = [...waiting, overlay]
}

globalThis.hideGlobalLoading = (force = false) => {
  // Nobody says which call has ended. It is most likely the oldest.
  const overlay = force ? seenWindow(LoadingLayout) : waiting[0]
  waiting = force ? waiting.filter((other) => other !== overlay) : waiting.slice(1)
  if (overlay && !waiting.includes(overlay)) closeWindow(overlay)
}
