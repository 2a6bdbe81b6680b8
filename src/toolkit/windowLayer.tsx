import {
  type ComponentType,
  createContext,
  type ReactElement,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useState,
  useSyncExternalStore
} from 'react'
import { getShowingRoot, getTopPage } from './backKey'
import { ErrorBoundary } from './ErrorBoundary'

interface Place {
  /** The shop view. */
  id?: string
  /** Windows are drawn into it. */
  layer: HTMLElement
}

/** The shop view that a component is drawn in, and the layer of its screen, above all else there. */
export const RootContext = createContext<Place | undefined>(undefined)

/** By the key of the screen; by the id of the shop view for what stands in no screen. */
const layers = new Map<string | undefined, HTMLElement>()

/** The layer of the screen on top in a shop view. */
const topLayer = (root = getShowingRoot()) => layers.get(getTopPage(root)) ?? layers.get(root)

export const hasWindow = () => Boolean(topLayer()?.querySelector('[aria-modal]'))

/** Whether another screen lies over what an element belongs to. */
export const isCovered = (element: Element | null) => Boolean(element?.closest('[inert]'))

export const isInWindow = (element: EventTarget | null) => element instanceof Element && Boolean(element.closest(LAYER))

const LAYER = '[data-windows]'

function createLayer() {
  const layer = document.createElement('div')
  layer.dataset.windows = ''
  layer.style.cssText = 'position:absolute;inset:0;pointer-events:none;z-index:1'
  return layer
}

interface WindowLayerProps {
  /** The key of a screen, or the id of a shop view. */
  name?: string
  isCovered?: boolean
  /** The screen was on top and is on its way out. */
  isLeaving?: boolean
  children: ReactNode
}

/** Holds the windows of one screen, which slide, hide and come back with it. */
export function WindowLayer({ name, isCovered = false, isLeaving = false, children }: WindowLayerProps) {
  const root = useContext(RootContext)
  const [place] = useState(() => {
    const layer = createLayer()
    // Not later: a page may ask for a window as soon as it is mounted.
    layers.set(name, layer)
    return { id: root ? root.id : name, layer }
  })
  const { layer } = place
  const hold = useCallback((box: HTMLElement | null) => box?.append(layer), [layer])

  useLayoutEffect(() => {
    const isHidden = isCovered || isLeaving
    layer.toggleAttribute('inert', isHidden)
    // The keyboard returns to the window that has waited.
    if (!isHidden) [...layer.querySelectorAll<HTMLElement>('[aria-modal]')].at(-1)?.focus({ preventScroll: true })
  }, [layer, isCovered, isLeaving])

  useLayoutEffect(() => {
    if (isLeaving) handOn(layer)
  }, [layer, isLeaving])

  useLayoutEffect(
    () => () => {
      if (layers.get(name) === layer) layers.delete(name)
      closeAll(layer)
    },
    [name, layer]
  )

  return (
    <RootContext.Provider value={place}>
      {children}
      <div ref={hold} />
    </RootContext.Provider>
  )
}

/** A window of code that has no screen of its own. It belongs to the screen that was on top as it opened. */
interface OpenWindow<Props = unknown> {
  key: number
  place: Place
  element: ReactElement<Props>
  /** Its screen would no longer hear the answer. */
  endsWithScreen?: boolean
}

let windows: OpenWindow[] = []
let lastKey = 0
const listeners = new Set<() => void>()

function setWindows(next: OpenWindow[]) {
  windows = next
  for (const listener of listeners) listener()
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

const standsIn = (layer: HTMLElement) => (window: OpenWindow) => window.place.layer.parentElement === layer

/** A message that a page leaves behind as it closes stays until it is read. */
function handOn(layer: HTMLElement) {
  for (const { place, endsWithScreen } of windows.filter(standsIn(layer)))
    if (!endsWithScreen) topLayer(place.id)?.append(place.layer)
}

function closeAll(layer: HTMLElement) {
  const isInside = standsIn(layer)
  if (windows.some(isInside)) setWindows(windows.filter((window) => !isInside(window)))
}

export const closeAllWindows = () => setWindows([])

export const closeWindow = ({ key }: OpenWindow) => setWindows(windows.filter((window) => window.key !== key))

export function openWindow(element: ReactElement, endsWithScreen?: boolean) {
  const layer = document.createElement('div')
  topLayer()?.append(layer)
  const window: OpenWindow = { key: ++lastKey, place: { id: getShowingRoot(), layer }, element, endsWithScreen }
  setWindows([...windows, window])
  return window
}

/** The open window of a kind that the shopper sees. A covered screen may have one of its own. */
export const seenWindow = <Props,>(kind: ComponentType<Props>) =>
  windows.findLast(
    ({ element, place }) => element.type === kind && place.id === getShowingRoot() && !isCovered(place.layer)
  ) as OpenWindow<Props> | undefined

/** Takes the place of the window of the same kind, if the shopper sees one. */
export function showWindow(element: ReactElement) {
  const seen = seenWindow(element.type as ComponentType)
  if (!seen) return openWindow(element)
  setWindows(windows.map((window) => (window === seen ? { ...seen, element } : window)))
  return seen
}

function DrawnWindow({ window }: { window: OpenWindow }) {
  const { place, element } = window
  // A tab's view lasts as long as the app, and what drew into the layer has left its listeners there.
  useEffect(() => () => place.layer.remove(), [place])
  return (
    <RootContext.Provider value={place}>
      <ErrorBoundary onError={() => closeWindow(window)}>{element}</ErrorBoundary>
    </RootContext.Provider>
  )
}

export function WindowOutlet() {
  const root = useContext(RootContext)
  const open = useSyncExternalStore(subscribe, () => windows)
  return open
    .filter(({ place }) => place.id === root?.id)
    .map((window) => <DrawnWindow key={window.key} window={window} />)
}
