import type { PDFPageProxy } from 'pdfjs-dist'
import { type CSSProperties, type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'

export interface PdfViewProps {
  url: string
  /** How many times its fitted width a page can be enlarged. */
  maxScale?: number
  renderLoading?: () => ReactNode
  renderError?: (retry: () => void) => ReactNode
  onError?: (error: unknown) => void
}

/** The pages once they are there. The reader is larger than the whole shop, so it comes with the first document. */
function usePages(props: PdfViewProps) {
  const [pages, setPages] = useState<PDFPageProxy[] | 'loading' | 'failed'>('loading')
  const [attempt, setAttempt] = useState(0)
  const latest = useRef(props)
  latest.current = props
  useEffect(() => {
    const leaving = new AbortController()
    setPages('loading')
    import('./pdfDocument')
      .then(({ openPdf }) => openPdf(props.url, leaving.signal))
      .then(
        (opened) => {
          if (leaving.signal.aborted) return
          setPages(opened)
        },
        (error) => {
          if (leaving.signal.aborted) return
          setPages('failed')
          latest.current.onError?.(error)
        }
      )
    return () => leaving.abort()
  }, [props.url, attempt])
  return { pages, retry: () => setAttempt(attempt + 1) }
}

function spanOf({ touches: [one, other] }: TouchEvent) {
  if (!one || !other) return undefined
  const [x, y] = [(one.clientX + other.clientX) / 2, (one.clientY + other.clientY) / 2]
  return { x, y, length: Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) }
}

/** Two fingers widen the sheets around the point between them. Answers the scale at which they were last let go. */
function usePinch(scroller: RefObject<HTMLDivElement | null>, maxScale: number) {
  const [settledScale, settle] = useState(1)
  useLayoutEffect(() => {
    const view = scroller.current
    const sheets = view?.firstElementChild
    if (!view || !(sheets instanceof HTMLElement)) return
    let scale = 1
    let before: ReturnType<typeof spanOf>
    const follow = (event: TouchEvent) => {
      const span = spanOf(event)
      if (span && before?.length && event.type === 'touchmove') {
        if (event.cancelable) event.preventDefault()
        const next = Math.min(maxScale, Math.max(1, (scale * span.length) / before.length))
        const { left, top } = view.getBoundingClientRect()
        const x = ((view.scrollLeft + before.x - left) * next) / scale
        const y = ((view.scrollTop + before.y - top) * next) / scale
        scale = next
        sheets.style.width = `${scale * 100}%`
        view.scrollTo(x - (span.x - left), y - (span.y - top))
      }
      if (!span) settle(scale)
      before = span
    }
    const gone = new AbortController()
    for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const)
      view.addEventListener(type, follow, { passive: false, signal: gone.signal })
    return () => gone.abort()
  }, [scroller, maxScale])
  return settledScale
}

/** Pixels. Phones refuse much larger canvases. */
const WIDEST_CANVAS = 3000

interface SheetProps {
  page: PDFPageProxy
  scale: number
  scroller: RefObject<HTMLDivElement | null>
}

/** A page holds a picture only while it is near the screen: a manual may have a hundred. */
function Sheet({ page, scale, scroller }: SheetProps) {
  const box = useRef<HTMLDivElement>(null)
  const [isNear, setNear] = useState(false)
  const { width, height } = page.getViewport({ scale: 1 })

  useEffect(() => {
    const options = { root: scroller.current, rootMargin: '100%' }
    const watcher = new IntersectionObserver((seen) => setNear(seen.at(-1)?.isIntersecting === true), options)
    if (box.current) watcher.observe(box.current)
    return () => watcher.disconnect()
  }, [scroller])

  useEffect(() => {
    const sheet = box.current
    if (!sheet || !isNear) return sheet?.replaceChildren()
    const pixels = Math.min(WIDEST_CANVAS, sheet.clientWidth * devicePixelRatio)
    const viewport = page.getViewport({ scale: pixels / width })
    const canvas = Object.assign(document.createElement('canvas'), { width: viewport.width, height: viewport.height })
    canvas.style.cssText = 'display: block; width: 100%; height: 100%'
    const drawing = page.render({ canvas, viewport })
    // The blurred picture stays until the sharp one is whole. A drawing that is given up rejects.
    drawing.promise.then(
      () => sheet.replaceChildren(canvas),
      () => {}
    )
    return () => drawing.cancel()
  }, [page, width, isNear, scale])

  const style = { ...paper, aspectRatio: width / height }
  return <div ref={box} role="img" aria-label={`第${page.pageNumber}页`} style={style} />
}

function Sheets({ pages, maxScale }: { pages: PDFPageProxy[]; maxScale: number }) {
  const scroller = useRef<HTMLDivElement>(null)
  const scale = usePinch(scroller, maxScale)
  return (
    <div ref={scroller} style={desk}>
      <div>
        {pages.map((page) => (
          <Sheet key={page.pageNumber} {...{ page, scale, scroller }} />
        ))}
      </div>
    </div>
  )
}

/** Fills its place with the pages of a document, each as wide as the view. A document is downloaded once. */
export function PdfView(props: PdfViewProps) {
  const { maxScale = 3, renderLoading, renderError } = props
  const { pages, retry } = usePages(props)
  if (pages === 'loading') return renderLoading?.()
  if (pages === 'failed') return renderError?.(retry)
  return <Sheets pages={pages} maxScale={maxScale} />
}

const desk: CSSProperties = { flex: '1 1 0', overflow: 'auto', touchAction: 'pan-x pan-y', background: '#eee' }
// A margin in per cent grows with the zoom, so the point between the fingers stays where it is.
const paper: CSSProperties = { marginBottom: '2%', overflow: 'hidden', background: '#fff' }
