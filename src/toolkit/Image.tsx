import { type Ref, useState } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native'
import { unstable_createElement } from 'react-native-web'

interface ImageRecord {
  uri?: string
  /** For loaders that can decode a picture smaller or coarser; a browser can't. */
  sizeMultiplier?: number
  encodeQuality?: number
}

/** A packaged picture is its address; a network picture is a record with one. */
export type ImageSource = string | ImageRecord

export interface ImageProps {
  source?: ImageSource
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'center'
  style?: StyleProp<ImageStyle>
  /** Milliseconds of the fade-in after loading. */
  fadeDuration?: number
  /** Fetched only when the picture comes near the screen. */
  lazy?: boolean
  onLoadStart?: () => void
  onLoad?: (naturalSize: { width: number; height: number }) => void
  onError?: () => void
  onLoadEnd?: () => void
  accessibilityLabel?: string
  testID?: string
  ref?: Ref<HTMLImageElement>
}

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' } as const

export const addressOf = (source?: ImageSource) => (typeof source === 'string' ? source : source?.uri) || undefined

/** What was shown once comes from the browser's cache and appears without a fade. */
const shownBefore = new Set<string>()

function tint(address: string | undefined, color: unknown, fit: string) {
  if (!color || !address) return undefined
  const size = fit === 'fill' ? '100% 100%' : fit
  return {
    objectPosition: '-100000px 0',
    backgroundColor: String(color),
    mask: `url("${address}") center / ${size === 'none' ? 'auto' : size} no-repeat`
  }
}

export function Image({ source, resizeMode, style, fadeDuration = 96, lazy, ref, testID, ...rest }: ImageProps) {
  const address = addressOf(source)
  const [shown, setShown] = useState(address && shownBefore.has(address) ? address : undefined)
  const { tintColor, resizeMode: modeOfStyle, ...look } = StyleSheet.flatten(style) ?? {}
  const fit = fits[(resizeMode ?? modeOfStyle ?? 'cover') as keyof typeof fits] ?? 'cover'

  return unstable_createElement('img', {
    ref,
    src: address,
    alt: rest.accessibilityLabel ?? '',
    draggable: false,
    decoding: 'async',
    loading: lazy ? 'lazy' : undefined,
    testID,
    style: [
      styles.base,
      { objectFit: fit, transitionDuration: `${fadeDuration}ms` },
      look,
      tint(address, tintColor, fit),
      shown !== address && styles.hidden
    ],
    onLoadStart: rest.onLoadStart,
    onLoad: ({ currentTarget }: { currentTarget: HTMLImageElement }) => {
      if (address) shownBefore.add(address)
      setShown(address)
      rest.onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight })
      rest.onLoadEnd?.()
    },
    onError: () => {
      // The browser would draw its own sign for a broken picture.
      setShown(undefined)
      rest.onError?.()
      rest.onLoadEnd?.()
    }
  })
}

const styles = StyleSheet.create({
  base: { flexShrink: 0, transitionProperty: 'opacity' } as ImageStyle,
  hidden: { opacity: 0 }
})
