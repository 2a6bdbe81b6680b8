import { toPoints } from './screen'
import { FALLBACK_FONTS } from './Text'

export interface ToastOptions {
  /** Milliseconds on the screen. */
  duration?: number
  containerStyle?: Partial<CSSStyleDeclaration>
}

let hideLast: (() => void) | undefined

/** The platform's short message. A new one takes the place of the last; it lies over everything and takes no touches. */
export function showToast(message: string, { duration = 2000, containerStyle }: ToastOptions = {}) {
  hideLast?.()
  const container = document.createElement('div')
  container.setAttribute('role', 'status')
  Object.assign(
    container.style,
    {
      position: 'fixed',
      inset: '0',
      display: 'flex',
      alignItems: 'flex-end',
      justifyContent: 'center',
      // Clear of the bars at the foot, and of the texts and buttons in the middle.
      padding: `0 ${toPoints(80)}px ${toPoints(244)}px`,
      boxSizing: 'border-box',
      pointerEvents: 'none',
      zIndex: '1000'
    },
    containerStyle
  )
  const box = document.createElement('div')
  box.textContent = message
  Object.assign(box.style, {
    maxWidth: '100%',
    padding: `${toPoints(20)}px ${toPoints(32)}px`,
    borderRadius: `${toPoints(12)}px`,
    background: 'rgba(0, 0, 0, 0.7)',
    color: '#fff',
    font: `${toPoints(28)}px/${toPoints(40)}px ${FALLBACK_FONTS}`,
    textAlign: 'center',
    whiteSpace: 'pre-wrap',
    overflowWrap: 'anywhere'
  })
  container.append(box)
  document.body.append(container)
  const hide = () => {
    clearTimeout(timer)
    container.remove()
    if (hideLast === hide) hideLast = undefined
  }
  const timer = setTimeout(hide, duration)
  hideLast = hide
}
