import { type CSSProperties, type PointerEvent, useEffect, useRef, useState } from 'react'
import { onExitApp } from '../../src/hosting'
import { device } from '../../src/toolkit/device'
import appIcon from './appIcon.svg'
import type { Host } from './Host'
import { HostPageView } from './HostPageView'
import { HostTabs } from './HostTabs'
import { SystemBar } from './SystemBar'
import { tabs } from './tabs'
import { useRedraw } from './useRedraw'

/** A refrigerator has no tabs: it runs the shop stand-alone, from this action. */
const OPEN_FRIDGE_HOME = JSON.stringify({ actionID: 102012 })

/** What is left on the device while the app is in the background or has ended. */
function HomeScreen({ host }: { host: Host }) {
  const [hasEnded, setEnded] = useState(false)
  useEffect(() => {
    const subscription = onExitApp(() => setEnded(true))
    return () => subscription.remove()
  }, [])
  if (!hasEnded && !host.isInBackground) return null
  return (
    <div className="home-screen">
      <button type="button" onClick={() => (hasEnded ? location.reload() : host.toggleBackground())}>
        <img src={appIcon} alt="" />
        {hasEnded ? '重新打开应用' : '回到应用'}
      </button>
    </div>
  )
}

/** The iPhone's swipe from the left edge. */
function BackEdge({ goBack }: { goBack: () => void }) {
  const start = useRef(0)
  const hold = (event: PointerEvent<HTMLDivElement>) => {
    start.current = event.clientX
    event.currentTarget.setPointerCapture(event.pointerId)
  }
  const release = (event: PointerEvent) => {
    if (event.clientX - start.current > 60) goBack()
  }
  return <div className="back-edge" onPointerDown={hold} onPointerUp={release} />
}

interface HostAppProps {
  host: Host
  /** The first root component on the screen, where it isn't the first tab's. */
  start?: string
}

/** The host app on the phone: its tab bar, the shop's views, and its own pages above them. */
export function HostApp({ host, start }: HostAppProps) {
  const { views, pages } = host
  const hasTabs = host.settings.kind !== 'fridge'
  const frame = useRef<HTMLElement>(null)
  useRedraw(host.onRedraw)

  useEffect(() => frame.current?.prepend(views.place), [views])
  // An app that starts with a sample scene gets its first view only when that one closes.
  useEffect(() => {
    if (views.showing) return
    if (hasTabs || start) views.openTab(start ?? tabs[0].component, 0)
    else views.open(OPEN_FRIDGE_HOME)
  })

  const insets = { '--status-bar': `${device.statusBarHeight}px`, '--bottom-inset': `${device.bottomInset}px` }
  return (
    <main className={`host ${host.settings.kind}`} style={insets as CSSProperties} ref={frame}>
      {hasTabs && views.stack.length === 0 && !start && <HostTabs host={host} />}
      {views.stack.at(-1)?.swipesBack && <BackEdge goBack={() => views.close()} />}
      {pages.stack.map(({ id, describe, goBack }) => (
        <HostPageView key={id} page={describe()} goBack={goBack} />
      ))}
      <SystemBar onHostPage={pages.stack.length > 0} />
      <HomeScreen host={host} />
    </main>
  )
}
