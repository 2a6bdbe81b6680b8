import { useMemo } from 'react'
import { encode } from 'uqr'

interface QrCodeProps {
  value: string
  size: number
  accessibilityLabel?: string
}

function draw(value: string) {
  // The highest correction, so that an icon may cover the middle.
  const { data, size } = encode(value, { ecc: 'H', border: 0 })
  const squares = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
  return { side: size, path: squares.join('') }
}

/** A text as a QR code. Its owner keeps a light margin around it. */
export function QrCode({ value, size, accessibilityLabel = '二维码' }: QrCodeProps) {
  const { side, path } = useMemo(() => draw(value), [value])
  return (
    <svg
      role="img"
      aria-label={accessibilityLabel}
      data-qr-code={value}
      width={size}
      height={size}
      viewBox={`0 0 ${side} ${side}`}
      shapeRendering="crispEdges"
    >
      <path d={path} fill="#000" />
    </svg>
  )
}
