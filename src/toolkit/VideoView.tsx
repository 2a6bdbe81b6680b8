import { type Ref, useCallback, useEffect, useImperativeHandle, useRef } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { unstable_createElement } from 'react-native-web'

interface VideoViewProps {
  source?: string
  /** Shown until the first picture of the video is there. */
  poster?: string
  /** Show the poster and load nothing yet. */
  coverOnly?: boolean
  paused?: boolean
  muted?: boolean
  loop?: boolean
  onLoadStart?: () => void
  /** The first picture is there. */
  onLoad?: (video: { duration: number }) => void
  /** Once a second while the video moves, and whenever it begins to. Positions and lengths are in seconds. */
  onProgress?: (progress: { currentTime: number }) => void
  /** The video has to wait for data, and then goes on. */
  onBuffer?: (isBuffering: boolean) => void
  onEnd?: () => void
  onError?: () => void
  /** Browsers refuse sound before the first touch. */
  onStartRefused?: () => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<VideoViewRef>
}

export interface VideoViewRef {
  seek(seconds: number): void
}

const SECOND = 1000

export function VideoView(props: VideoViewProps) {
  const { source, poster, coverOnly, paused = false, muted = false, loop, style, ref } = props
  const video = useRef<HTMLVideoElement>(null)
  const latest = useRef(props)
  latest.current = props
  const isBuffering = useRef(false)
  const address = (!coverOnly && source) || undefined

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds
    }
  }))

  useEffect(() => {
    const element = video.current
    if (!element || !address) return
    element.src = address
    return () => {
      // An element with an address goes on loading, and keeps its decoder.
      element.removeAttribute('src')
      element.load()
    }
  }, [address])

  const reportProgress = useCallback(() => {
    const element = video.current
    const moves = element && !element.paused && element.readyState >= element.HAVE_FUTURE_DATA
    if (moves) latest.current.onProgress?.({ currentTime: element.currentTime })
  }, [])

  useEffect(() => {
    const element = video.current
    if (!element || !address || paused) return
    if (element.error) element.load()
    element.play().catch((error: Error) => {
      if (error.name === 'NotAllowedError') latest.current.onStartRefused?.()
    })
    const timer = setInterval(reportProgress, SECOND)
    return () => {
      clearInterval(timer)
      element.pause()
    }
  }, [address, paused, reportProgress])

  const buffer = (waits: boolean) => {
    if (waits !== isBuffering.current) props.onBuffer?.(waits)
    isBuffering.current = waits
  }

  return unstable_createElement('video', {
    ref: video,
    poster,
    muted,
    loop,
    playsInline: true,
    disablePictureInPicture: true,
    style: [styles.video, style],
    onLoadStart: props.onLoadStart,
    onLoadedData: ({ currentTarget: { duration } }: { currentTarget: HTMLVideoElement }) =>
      // A live video has no end.
      props.onLoad?.({ duration: Number.isFinite(duration) ? duration : 0 }),
    onWaiting: () => buffer(true),
    onPlaying: () => {
      buffer(false)
      reportProgress()
    },
    onEnded: props.onEnd,
    onError: props.onError
  })
}

const styles = StyleSheet.create({ video: { display: 'flex' } })
