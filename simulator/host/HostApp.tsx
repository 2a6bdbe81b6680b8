import { useEffect, useReducer, useRef, useState } from 'react'
import { device } from '../../src/toolkit/device'
import { statusBar } from '../../src/toolkit/StatusBar'
import { ShopViews } from './ShopViews'
import type { HostKind } from './settings'
import { tabs } from './tabs'

function useRedraw(subscribe?: (redraw: () => void) => { remove(): void }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    const subscription = subscribe?.(redraw)
    return () => subscription?.remove()
  }, [subscribe])
}

function SystemBar() {
  useRedraw(statusBar.subscribe)
  if (statusBar.hidden || device.statusBarHeight === 0) return null
  const time = new Date().toLocaleTimeString('zh-CN', { hour: '2-digit', minute: '2-digit' })
  return (
    <div className={`system-bar ${statusBar.style}`} style={{ height: device.statusBarHeight }}>
      <span>{time}</span>
      <span>4G ▮▮▮</span>
    </div>
  )
}

interface HostAppProps {
  kind: HostKind
  /** The first root component on the screen, where it isn't the first tab's. */
  start?: string
  onReady: (views: ShopViews) => void
}

/** The host app on the phone: its own tab bar, and the shop's views above it. */
export function HostApp({ kind, start = tabs[0].component, onReady }: HostAppProps) {
  const place = useRef<HTMLDivElement>(null)
  const [views, setViews] = useState<ShopViews>()
  useRedraw(views?.changed.addListener.bind(views.changed, 'change'))

  useEffect(() => {
    if (!place.current) return
    const created = new ShopViews(place.current)
    setViews(created)
    onReady(created)
    created.openTab(start, 0)
  }, [onReady, start])

  return (
    <main className={`host ${kind}`}>
      <div className="shop-views" ref={place} />
      <SystemBar />
      {views?.stack.length === 0 && start === tabs[0].component && (
        <nav className="host-tabs" style={{ paddingBottom: device.bottomInset }}>
          {tabs.map(({ component, label, icon }, index) => (
            <button
              key={component}
              type="button"
              aria-current={views.tab?.component === component ? 'page' : undefined}
              onClick={() => views.openTab(component, index)}
            >
              <svg viewBox="0 0 24 24" aria-hidden="true">
                <path d={icon} />
              </svg>
              {label}
            </button>
          ))}
        </nav>
      )}
    </main>
  )
}
