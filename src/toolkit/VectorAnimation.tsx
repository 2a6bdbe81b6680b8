import type { AnimationItem } from 'lottie-web'
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

export interface VectorAnimationProps {
  /** Animation data in the Lottie format. */
  source: object
  autoPlay?: boolean
  loop?: boolean
  style?: StyleProp<ViewStyle>
  ref?: Ref<VectorAnimationRef>
}

export interface VectorAnimationRef {
  /** Starts at the first frame; one that plays already goes on. */
  play(): void
  /** Stops at the first frame. */
  reset(): void
}

/** The player is larger than any screen of the shop, so it comes with the first animation. */
const loadPlayer = () => import('lottie-web/build/player/lottie_light').then((module) => module.default)

/** Fetches the player for an animation that is likely to come. */
export const prepareVectorAnimation = () => void loadPlayer().catch(console.warn)

export function VectorAnimation({ source, autoPlay = false, loop = false, style, ref }: VectorAnimationProps) {
  const box = useRef<View>(null)
  const player = useRef<AnimationItem>(undefined)
  /** What the player does once it is there. */
  const isPlaying = useRef(autoPlay)

  useImperativeHandle(ref, () => ({
    play() {
      isPlaying.current = true
      if (player.current?.isPaused) player.current.goToAndPlay(0)
    },
    reset() {
      isPlaying.current = false
      player.current?.goToAndStop(0)
    }
  }))

  useEffect(() => {
    let isGone = false
    loadPlayer().then(({ loadAnimation }) => {
      if (isGone) return
      player.current = loadAnimation({
        container: box.current as unknown as Element,
        renderer: 'svg',
        autoplay: isPlaying.current,
        loop,
        // The player writes into its data.
        animationData: structuredClone(source)
      })
    }, console.warn)
    return () => {
      isGone = true
      player.current?.destroy()
      player.current = undefined
    }
  }, [source, loop])

  return <View ref={box} style={style} />
}
