import type { ComponentType, CSSProperties, ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { forgetRoot, getShowingRoot, setShowingRoot } from './backKey'
import { deviceEvents } from './events'
import { WindowLayer, WindowOutlet } from './windowLayer'

// biome-ignore lint/suspicious/noExplicitAny: the host gives each root properties of its own
type RootComponent = ComponentType<any>

const components = new Map<string, RootComponent>()

/** Told with the root's properties, before it slides in or is uncovered. */
export const ROOT_SHOWS = 'rootShows'

export function registerRoot(name: string, component: RootComponent) {
  components.set(name, component)
}

export interface RootHandle {
  /** The user sees this root now: it hears the back key and draws what is opened without a screen. */
  show(): void
  close(): void
}

/** Screens fill the host's element from top to bottom, whatever box it is. */
const frame: CSSProperties = {
  position: 'relative',
  width: '100%',
  height: '100%',
  display: 'flex',
  flexDirection: 'column'
}

let count = 0

/** Draws a registered root component into an element. Only the host calls it. */
export function openRoot(name: string, element: HTMLElement, props: object): RootHandle {
  const Component = components.get(name)
  if (!Component) throw new Error(`no root component named ${name}`)
  const id = `root-${++count}`
  const root = createRoot(element)
  const show = () => {
    setShowingRoot(id)
    deviceEvents.emit(ROOT_SHOWS, props)
  }
  show()
  root.render(
    <div style={frame}>
      <RootFrame id={id}>
        <Component {...props} />
      </RootFrame>
    </div>
  )
  return {
    show,
    close() {
      root.unmount()
      forgetRoot(id)
    }
  }
}

/** Changes state and returns once its outcome is drawn and mounted. */
export const drawAtOnce = (change: () => void) => flushSync(change)

/** What every root has around it; a test that draws modals puts its screen into one too. */
export function RootFrame({ id = getShowingRoot(), children }: { id?: string; children: ReactNode }) {
  return (
    <WindowLayer name={id}>
      {children}
      <WindowOutlet />
    </WindowLayer>
  )
}
