import {
  type CSSProperties,
  type PointerEvent,
  type Ref,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState
} from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { unstable_createElement } from 'react-native-web'
import { device } from './device'
import { FrameHistory } from './FrameHistory'
import { EDGE } from './swipeBack'

export interface WebViewRef {
  /** Sends a message to the page, if it lies on one of these origins now: by default that of the first address. */
  post(message: string, origins?: readonly string[] | 'any'): void
  goBack(): void
}

/** What a phone's web view can be told. A browser's frame follows the one on media, and decides the rest itself. */
export interface WebViewSettings {
  automaticallyAdjustContentInsets?: boolean
  mediaPlaybackRequiresUserAction?: boolean
  decelerationRate?: 'normal' | 'fast' | number
  mixedContentMode?: 'never' | 'always' | 'compatibility'
  scalesPageToFit?: boolean
  bounces?: boolean
}

export interface WebViewNavigation {
  canGoBack: boolean
  /** Whether the injected script was let into this page. */
  isScripted: boolean
}

export interface WebViewProps extends WebViewSettings {
  url?: string
  /** Runs in each page that loads. A browser lets it into pages of the shop's own origin only. */
  injectedScript?: string
  /** From pages on the origin of the first address. */
  onMessage?: (message: unknown) => void
  /** From wherever the frame has gone since; the listener judges the origin. */
  onMessageFromAnyPage?: (message: unknown, origin: string) => void
  /** Asked about the first address, and about each link in a page that a script can be injected into. */
  onShouldStartLoad?: (url: string) => boolean
  onLoadEnd?: () => void
  /** After each page that loads, and each step inside one. */
  onNavigationStateChange?: (state: WebViewNavigation) => void
  /** `goBack` has found nothing to go back to, although it looked so. */
  onLeave?: () => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<WebViewRef>
}

function parse(url?: string) {
  try {
    return url ? new URL(url, location.href) : undefined
  } catch {
    return undefined
  }
}

/** In lower case and without the colon, as the platform reads it: blanks and tabs hide nothing. */
export const schemeOf = (url: string) => parse(url)?.protocol.slice(0, -1)

/** Addresses come from links and servers. Anything but a web page, "javascript:" above all, would run in the shop's own origin. */
export function webAddress(url?: string) {
  const address = parse(url)
  return address?.protocol === 'https:' || address?.protocol === 'http:' ? address : undefined
}

/** All that a web page needs, except to lead the shop's own window away. Any page may link to a stranger. */
const SANDBOX = 'allow-scripts allow-same-origin allow-forms allow-popups allow-modals allow-downloads'

function runScript(page: Document, script: string) {
  const element = page.createElement('script')
  element.textContent = script
  page.head?.append(element)
}

/** Links with these schemes lead nowhere else: the page runs a script, or hands out what it has made. */
const INNER_SCHEMES = ['javascript', 'blob']

function guardLinks(page: Document, mayLoad: (url: string) => boolean) {
  page.addEventListener('click', (event) => {
    const link = (event.target as Element).closest?.<HTMLAnchorElement>('a[href]')
    if (!link || event.defaultPrevented || INNER_SCHEMES.includes(schemeOf(link.href) ?? '')) return
    if (!mayLoad(link.href)) event.preventDefault()
    // The shop has no second window.
    else if (link.target === '_blank') link.target = '_self'
  })
}

/** A page that routes by itself loads nothing at a step, and no event tells of `pushState`. */
function followSteps(page: Window, onStep: () => void) {
  for (const event of ['popstate', 'hashchange']) page.addEventListener(event, onStep)
  const { pushState } = page.history
  page.history.pushState = (...step) => {
    pushState.apply(page.history, step)
    onStep()
  }
}

/** The browser delivers a message only to the origin that it is addressed to, and complains about any other. */
function postTo(frame: HTMLIFrameElement, message: string, origins: readonly string[] | 'any') {
  const isAtHome = frame.contentDocument !== null
  const targets = origins === 'any' ? ['*'] : origins.filter((origin) => (origin === location.origin) === isAtHome)
  for (const origin of new Set(targets)) frame.contentWindow?.postMessage(message, origin)
}

/** The frame's history begins anew with each address. */
function useFrameHistory(address: string | undefined, onLeave: () => void) {
  const pages = useRef<FrameHistory>(undefined)
  useLayoutEffect(() => {
    if (!address) return
    const opened = new FrameHistory()
    pages.current = opened
    const listen = () => opened.meetGuard() && onLeave()
    window.addEventListener('popstate', listen)
    return () => window.removeEventListener('popstate', listen)
  }, [address])
  return pages
}

/** Any window may send messages here; only the frame's own page is heard. */
function useFrameMessages(frame: RefObject<HTMLIFrameElement | null>, latest: RefObject<WebViewProps>) {
  useEffect(() => {
    const receive = ({ source, origin, data }: MessageEvent) => {
      if (!source || source !== frame.current?.contentWindow) return
      const { url, onMessage, onMessageFromAnyPage } = latest.current
      onMessageFromAnyPage?.(data, origin)
      if (origin === webAddress(url)?.origin) onMessage?.(data)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [frame, latest])
}

export function WebView(props: WebViewProps) {
  const { url, mediaPlaybackRequiresUserAction, style, ref } = props
  const frame = useRef<HTMLIFrameElement>(null)
  const latest = useRef(props)
  latest.current = props
  const mayLoad = (next: string) => latest.current.onShouldStartLoad?.(next) ?? true
  const [refusedUrl, refuse] = useState<string>()
  useLayoutEffect(() => refuse(url && !mayLoad(url) ? url : undefined), [url])
  const address = url === refusedUrl ? undefined : webAddress(url)
  const pages = useFrameHistory(address?.href, () => latest.current.onLeave?.())
  useFrameMessages(frame, latest)

  useImperativeHandle(ref, () => ({
    post(message, origins) {
      if (frame.current && address) postTo(frame.current, message, origins ?? [address.origin])
    },
    goBack: () => pages.current?.back()
  }))

  const load = () => {
    const { injectedScript, onLoadEnd } = latest.current
    // A page of another origin has no document for the shop.
    const page = frame.current?.contentDocument
    const window = page?.defaultView
    const report = () => {
      pages.current?.move(window?.location.href)
      const canGoBack = Boolean(pages.current?.canGoBack)
      latest.current.onNavigationStateChange?.({ canGoBack, isScripted: Boolean(page && injectedScript) })
    }
    if (page && window) {
      if (injectedScript) runScript(page, injectedScript)
      guardLinks(page, mayLoad)
      followSteps(window, report)
    }
    report()
    onLoadEnd?.()
  }

  return (
    <View style={[styles.view, style]}>
      {address &&
        unstable_createElement('iframe', {
          key: address.href,
          ref: frame,
          src: address.href,
          sandbox: SANDBOX,
          allow: mediaPlaybackRequiresUserAction ? "autoplay 'none'; fullscreen" : 'autoplay; fullscreen',
          onLoad: load,
          style: styles.frame
        })}
      {device.os === 'ios' && <div style={edge} onPointerDown={keepPointer} />}
    </View>
  )
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: '#fff' },
  frame: { flex: 1, borderWidth: 0 }
})

// A frame keeps every touch to itself, also the one that goes back.
const edge: CSSProperties = { position: 'absolute', top: 0, bottom: 0, left: 0, width: EDGE / 2 }
const keepPointer = ({ currentTarget, pointerId }: PointerEvent) => currentTarget.setPointerCapture(pointerId)
