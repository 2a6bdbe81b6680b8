import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { unstable_createElement } from 'react-native-web'

export interface WebViewRef {
  /** Sends a message to the page. */
  post(message: string): void
  goBack(): void
  reload(): void
}

export interface WebViewProps {
  url?: string
  onMessage?: (message: unknown) => void
  onLoadEnd?: () => void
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

export function WebView({ url, onMessage, onLoadEnd, style, ref }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const latest = useRef(onMessage)
  latest.current = onMessage
  const address = webAddress(url)

  useEffect(() => {
    const receive = (event: MessageEvent) => {
      const expected = event.source === frame.current?.contentWindow && event.origin === address?.origin
      if (expected) latest.current?.(event.data)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [address?.origin])

  useImperativeHandle(ref, () => ({
    post: (message) => frame.current?.contentWindow?.postMessage(message, address?.origin ?? location.origin),
    goBack: () => frame.current?.contentWindow?.history.back(),
    reload: () => {
      if (frame.current && address) frame.current.src = address.href
    }
  }))

  return unstable_createElement('iframe', {
    ref: frame,
    src: address?.href,
    onLoad: onLoadEnd,
    style: [styles.frame, style]
  })
}

const styles = StyleSheet.create({ frame: { flex: 1, borderWidth: 0, backgroundColor: '#fff' } })
