import {
  type CSSProperties,
  type PointerEvent,
  type Ref,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef
} from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { unstable_createElement } from 'react-native-web'
import { device } from './device'
import { EDGE } from './swipeBack'

export interface WebViewRef {
  /** Sends a message to the page. */
  post(message: string): void
  goBack(): void
  reload(): void
}

export interface WebViewProps {
  url?: string
  /** Runs in each page that loads. A browser lets it into pages of the shop's own origin only. */
  injectedScript?: string
  onMessage?: (message: unknown) => void
  onLoadEnd?: () => void
  /** After each page that loads. */
  onNavigationStateChange?: (state: { canGoBack: boolean }) => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<WebViewRef>
}

/** Addresses come from links and servers. Anything but a web page, "javascript:" above all, would run in the shop's own origin. */
export function webAddress(url?: string) {
  if (!url) return undefined
  try {
    const address = new URL(url, location.href)
    return address.protocol === 'https:' || address.protocol === 'http:' ? address : undefined
  } catch {
    return undefined
  }
}

/** All that a web page needs, except to lead the shop's own window away. */
const STRANGER = 'allow-scripts allow-same-origin allow-forms allow-popups allow-modals allow-downloads'

/** A page of another origin has no document for the shop. */
function runScript(frame: HTMLIFrameElement, script: string) {
  const page = frame.contentDocument
  const element = page?.createElement('script')
  if (!page || !element) return
  element.textContent = script
  page.head.append(element)
}

/**
 * How far the frame is from its first page. A frame of another origin tells nobody, but each of its pages loads, and
 * the browser counts its steps among its own.
 */
function useFrameHistory(address?: string) {
  const place = useRef({ depth: -1, step: 1 })
  useLayoutEffect(() => {
    place.current = { depth: -1, step: 1 }
  }, [address])
  return {
    loaded() {
      const { depth, step } = place.current
      place.current = { depth: depth + step, step: 1 }
      return depth + step > 0
    },
    back() {
      if (place.current.depth <= 0) return
      place.current.step = -1
      history.back()
    },
    stay() {
      place.current.step = 0
    }
  }
}

/** Any window may send messages here; only the frame's own page is heard. */
function useFrameMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  origin: string | undefined,
  onMessage: (message: unknown) => void
) {
  const latest = useRef(onMessage)
  latest.current = onMessage
  useEffect(() => {
    const receive = ({ source, origin: sender, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && sender === origin) latest.current(data)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [frame, origin])
}

export function WebView(props: WebViewProps) {
  const { url, style, ref } = props
  const frame = useRef<HTMLIFrameElement>(null)
  const latest = useRef(props)
  latest.current = props
  const address = webAddress(url)
  const pages = useFrameHistory(address?.href)
  useFrameMessages(frame, address?.origin, (message) => latest.current.onMessage?.(message))

  useImperativeHandle(ref, () => ({
    post: (message) => address && frame.current?.contentWindow?.postMessage(message, address.origin),
    goBack: pages.back,
    reload() {
      pages.stay()
      if (frame.current && address) frame.current.src = address.href
    }
  }))

  const load = () => {
    const { injectedScript, onNavigationStateChange, onLoadEnd } = latest.current
    const canGoBack = pages.loaded()
    if (frame.current && injectedScript) runScript(frame.current, injectedScript)
    onNavigationStateChange?.({ canGoBack })
    onLoadEnd?.()
  }

  return (
    <View style={[styles.view, style]}>
      {address &&
        unstable_createElement('iframe', {
          key: address.href,
          ref: frame,
          src: address.href,
          sandbox: address.origin === location.origin ? undefined : STRANGER,
          allow: 'autoplay; fullscreen',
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
