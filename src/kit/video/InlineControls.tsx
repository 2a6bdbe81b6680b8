/*
 * Lays the loading icon, the play button, the sound button and the progress bar on a video in its
 * box. It draws no box of its own, so the absolute parts are placed by the element around it. The
 * owner holds all state and changes it when a button calls back.
 */
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import { StyleSheet, View } from '../../toolkit'
import { LoadingIcon } from '../status/LoadingIcon'
import { RoundButton } from './RoundButton'
import { VideoProgressBar } from './VideoProgressBar'

interface InlineControlsProps {
  isLoading: boolean
  /**
   * Doesn't exclude isLoading; the icon and the button may then lie on each other.
   */
  isPaused: boolean
  isMuted: boolean
  /** There is no video that could be heard. */
  isReleased: boolean
  currentTime: number
  duration: number
  onPlay: () => void
  onMuted: () => void
}

/** What lies on a video that plays in its box. */
export function InlineControls(props: InlineControlsProps) {
  const { isLoading, isPaused, isMuted, isReleased, currentTime, duration } = props
  return (
    <>
      <View style={styles.centre}>
        {isLoading && <LoadingIcon iconType="white" style={styles.loading} />}
        {isPaused && (
          <RoundButton icon={pictures.videoPlay} label="播放" size={96} iconSize={64} onPress={props.onPlay} />
        )}
      </View>
      {!isReleased && (
        <RoundButton
          icon={isMuted ? pictures.volumeOff : pictures.volumeOn}
          label={isMuted ? '打开声音' : '静音'}
          size={56}
          iconSize={48}
          style={styles.mute}
          onPress={props.onMuted}
        />
      )}
      <VideoProgressBar currentTime={currentTime} duration={duration} style={styles.progress} />
    </>
  )
}

/**
 * The centre covers the whole video, and box-none lets touches beside the play button through to
 * what lies below.
 */
const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  loading: { position: 'absolute' },
  mute: { position: 'absolute', left: getPt(34), bottom: getPt(28) },
  progress: { position: 'absolute', left: 0, bottom: 0, maxWidth: '100%' }
})
