import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import type { ReactZoomPanPinchRef } from 'react-zoom-pan-pinch'
import { DoubleTapArea, type PressType, pressType, type TapLocation } from './DoubleTapArea'

interface ZoomViewProps {
  /** A single tap. A double tap zooms in, or back out. */
  onPress?: () => void
  /** Whoever turns pages around this view must not do so while it is zoomed in. */
  onZoomChange?: (isZoomed: boolean) => void
  children: ReactNode
}

type Library = typeof import('react-zoom-pan-pinch')

/** Fetched with the first view that can be zoomed. Without it the content is shown all the same. */
function useZoomLibrary() {
  const [library, setLibrary] = useState<Library>()
  useEffect(() => {
    import('react-zoom-pan-pinch').then(setLibrary, () => {})
  }, [])
  return library
}

const DOUBLE_TAP_SCALE = 2

/** Fills its place. Two fingers zoom the content, one moves it while it is zoomed in. */
export function ZoomView({ onPress, onZoomChange, children }: ZoomViewProps) {
  const library = useZoomLibrary()
  const zoom = useRef<ReactZoomPanPinchRef>(null)
  const [isZoomed, setIsZoomed] = useState(false)

  const tap = (type: PressType, { locationX, locationY }: TapLocation) => {
    if (type === pressType.SINGLE_CLICK) onPress?.()
    else if (isZoomed) zoom.current?.resetTransform()
    else {
      const { left = 0, top = 0 } = zoom.current?.instance.wrapperComponent?.getBoundingClientRect() ?? {}
      zoom.current?.zoomToPoint(DOUBLE_TAP_SCALE, left + locationX, top + locationY)
    }
  }
  const follow = (scale: number) => {
    if (scale > 1 === isZoomed) return
    setIsZoomed(!isZoomed)
    onZoomChange?.(!isZoomed)
  }
  return (
    <DoubleTapArea btnPress={tap} style={styles.area}>
      {library ? (
        <library.TransformWrapper
          ref={zoom}
          maxScale={4}
          doubleClick={{ disabled: true }}
          panning={{ disabled: !isZoomed }}
          onTransform={(_zoom, { scale }) => follow(scale)}
        >
          <library.TransformComponent wrapperStyle={full} contentStyle={full}>
            {children}
          </library.TransformComponent>
        </library.TransformWrapper>
      ) : (
        children
      )}
    </DoubleTapArea>
  )
}

const full = { width: '100%', height: '100%' }

const styles = StyleSheet.create({
  // Every finger is for the content; the browser would zoom the whole page.
  area: { flex: 1, touchAction: 'none' } as ViewStyle
})
