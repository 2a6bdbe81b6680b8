/*
 * Draws a button for each tab and marks the one whose view the shop has as its tab. A press opens
 * the tab, or, where the first button has turned into an arrow, sends the shop an event to scroll
 * up instead.
 */
import { tellShop } from '../../src/hosting'
import { device } from '../../src/toolkit/device'
import type { Host } from './Host'
import { hostEvents } from './hostEvents'
import { TAB_BAR_HEIGHT, tabs } from './tabs'

const ARROW_UP = 'M12 20V5M6 11l6-6 6 6'

interface TabButtonProps {
  label: string
  icon: string
  isCurrent?: boolean
  press: () => void
}

function TabButton({ label, icon, isCurrent, press }: TabButtonProps) {
  return (
    <button type="button" aria-current={isCurrent ? 'page' : undefined} onClick={press}>
      <svg viewBox="0 0 24 24" aria-hidden="true">
        <path d={icon} />
      </svg>
      {label}
    </button>
  )
}

/** The phone app's tab bar. */
export function HostTabs({ host: { views, showsFastTop } }: { host: Host }) {
  const height = TAB_BAR_HEIGHT + device.bottomInset
  return (
    <nav className="host-tabs" style={{ height, paddingBottom: device.bottomInset }}>
      {tabs.map(({ component, label, icon }, index) => {
        const isCurrent = views.tab?.component === component
        // Icon and press both hang on this, so they can't disagree. With the second tab current,
        // the first button keeps its icon and opens its tab, even while showsFastTop is true.
        const goesToTop = isCurrent && index === 0 && showsFastTop
        return (
          <TabButton
            key={component}
            label={label}
            icon={goesToTop ? ARROW_UP : icon}
            isCurrent={isCurrent}
            press={() => (goesToTop ? tellShop(hostEvents.scrollHomeToTop) : views.openTab(component, index))}
          />
        )
      })}
    </nav>
  )
}
