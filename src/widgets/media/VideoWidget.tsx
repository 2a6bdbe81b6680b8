/*
 * Draws one video, either as a silent loop or in a player that reports what the viewer does.
 * VideoWidget checks the data, picks the kind by playType and fixes the size in points. Both kinds
 * draw nothing while imageVisible is false, but keep their state for when they are shown again.
 */
import { useRef, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { imageWrapper } from '../../kit/images/PerformanceFlatList'
import { VideoPlayer } from '../../kit/video/VideoPlayer'
import type { RendererProps } from '../../layout/container/renderer'
import { videoTypeConf } from '../../layout/model/widgetTypes'
import { StyleSheet, View } from '../../toolkit'
import { VideoView } from '../../toolkit/VideoView'

type VideoWidgetProps = Partial<RendererProps<'VIDEO'>>

interface ClipProps extends VideoWidgetProps {
  id: string
  /** In points. */
  size: { width: number; height: number }
}

/** Silent and without an end, like a moving picture. */
const AutoPlayVideo = imageWrapper<ClipProps>(function AutoPlayVideo({ videoUrl, poster, size, imageVisible }) {
  // The cover hides the view until the video has loaded. A view that comes back into sight starts
  // loading again, which puts the cover back.
  const [showCover, setShowCover] = useState(true)
  if (!imageVisible) return null
  return (
    <>
      <VideoView
        muted
        loop
        source={videoUrl}
        style={size}
        onLoadStart={() => setShowCover(true)}
        onLoad={() => setShowCover(false)}
      />
      {showCover && <BaseImage source={poster} resizeMode="contain" style={[styles.cover, size]} />}
    </>
  )
})

/** Out of sight it lets go of its player. The next one goes on where that stopped. */
const ManualPlayVideo = imageWrapper<ClipProps>(function ManualPlayVideo(props) {
  const { id, videoUrl, poster, size, imageVisible, onManualPlay, onManualPause, onManualFullScreen } = props
  const player = useRef<VideoPlayer>(null)
  // Lives in this component and not in the player, so it outlasts a player that was dropped out of
  // sight. If that one stopped at 12 seconds, the next one seeks to 12 once it has loaded.
  const currentProgress = useRef(0)
  if (!imageVisible) return null
  return (
    <VideoPlayer
      ref={player}
      videoId={id}
      videoUrl={videoUrl}
      videoCoverUrl={poster}
      videoWidth={size.width}
      videoHeight={size.height}
      onLoad={() => player.current?.seek(currentProgress.current)}
      onProgress={({ currentTime }) => {
        // A ref, because state would draw the player again with every step of progress.
        currentProgress.current = currentTime
      }}
      onPlay={() => onManualPlay?.({ id })}
      onPause={({ stopTime }) => onManualPause?.({ id, stopTime })}
      onFullScreen={({ isFullScreen }) => onManualFullScreen?.({ id, isFullScreen })}
    />
  )
})

/**
 * The widget draws nothing for a playType without an entry here.
 */
const clips: Record<number, typeof AutoPlayVideo | undefined> = {
  [videoTypeConf.AUTO]: AutoPlayVideo,
  [videoTypeConf.MANUAL]: ManualPlayVideo
}

/** One video, which starts by itself or at a press. */
export function VideoWidget(props: VideoWidgetProps) {
  const { id, videoUrl, playType = 0, aspectRatio = 0, videoWidth = 0, videoHeight = 0, isCompact = true } = props
  const Clip = clips[playType]
  // Refuses a ratio that is missing, NaN, infinite, zero or negative. It serves as a check alone:
  // the size comes from videoWidth and videoHeight.
  const hasShape = Number.isFinite(aspectRatio) && aspectRatio > 0
  if (!id || !videoUrl || !hasShape || !Clip) return null
  const size = { width: getPt(videoWidth), height: getPt(videoHeight) }
  // The key makes a new clip for a new videoUrl, so the progress of the old video isn't carried
  // over to it.
  return (
    <View style={[size, !isCompact && styles.round]}>
      <Clip key={videoUrl} {...props} id={id} size={size} />
    </View>
  )
}

const styles = StyleSheet.create({
  round: { overflow: 'hidden', borderRadius: getPt(12) },
  cover: { position: 'absolute', backgroundColor: Colors.white }
})
