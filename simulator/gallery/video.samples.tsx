/*
 * Sample scenes for the video player: behind a cover, without cover and id, starting by itself,
 * and with an address that has no video. Three of them share the address and size in one object,
 * and Head keeps a ref to pause the player from a button outside it.
 */
import { useRef } from 'react'
import { VideoPlayer } from '../../src/kit/video/VideoPlayer'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, TouchableOpacity, View } from '../../src/toolkit'
import { Text } from '../../src/toolkit/Text'
import type { Samples } from './Gallery'

/**
 * The query is passed on as written, so the caller joins its parts with & and the drawing's size
 * belongs in it.
 */
const cover = (drawing: string, query: string) =>
  new URL(`/services/pictures/drawing-${drawing}.svg?${query}`, location.href).href

/**
 * Scenes spread this first, so that a prop after it wins: the missing video replaces videoUrl and
 * keeps the 355 by 200.
 */
const whole = { videoUrl: '/services/videos/whole-house.mp4', videoWidth: 355, videoHeight: 200 }

function Head() {
  const player = useRef<VideoPlayer>(null)
  return (
    <View style={styles.box}>
      <VideoPlayer ref={player} auto videoId="head" videoUrl="/services/videos/fridge-tour.mp4" skuId="500101" />
      <TouchableOpacity style={styles.button} onPress={() => player.current?.paused(true)}>
        <Text>换到图片</Text>
      </TouchableOpacity>
    </View>
  )
}

export default {
  'VideoPlayer behind its cover': () => (
    <View style={styles.box}>
      <VideoPlayer
        {...whole}
        videoId="brand"
        videoCoverUrl={cover('home', 'width=710&height=400&text=品牌影片|从早到晚都懂你')}
        onPause={({ stopTime }) => Toast.show(`停在 ${stopTime.toFixed(1)} 秒`)}
      />
    </View>
  ),
  'VideoPlayer without cover and id': () => (
    <View style={styles.box}>
      <VideoPlayer {...whole} />
    </View>
  ),
  'VideoPlayer that starts by itself': Head,
  'VideoPlayer whose video is missing': () => (
    <View style={styles.box}>
      <VideoPlayer
        {...whole}
        videoUrl="/services/videos/missing.mp4"
        videoCoverUrl={cover('tv', 'width=710&height=400')}
      />
    </View>
  )
} satisfies Samples

const styles = StyleSheet.create({ box: { alignItems: 'center', gap: 8 }, button: { padding: 8 } })
