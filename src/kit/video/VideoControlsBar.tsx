/*
 * Lines up play, the time, a slider, the duration, sound and leaving the full screen on a dark
 * gradient. It keeps nothing itself: the slider shows the currentTime it is given and passes a
 * finger's moves to onSlideChange and the final place to onSlideEnd. The owner has to feed the
 * position back.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { TimeFormatter } from '../../foundation/util/TimeFormatter'
import { pictures } from '../../settings'
import leave from '../../sources/icons/leave-full-screen.svg'
import pause from '../../sources/icons/pause.svg'
import play from '../../sources/icons/play.svg'
import thumb from '../../sources/icons/slider-thumb.svg'
import { Image, type ImageSource, StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { Slider } from '../../toolkit/Slider'
import { screen } from '../../toolkit/screen'

export interface VideoControlsBarProps {
  isPlaying: boolean
  /** Both in seconds. */
  currentTime: number
  duration: number
  muted: boolean
  /**
   * Blocks the slider and the three buttons together.
   */
  disabled: boolean
  onPlay: () => void
  onSlideChange: (seconds: number) => void
  onSlideEnd: (seconds: number) => void
  onMuted: () => void
  /**
   * In this bar it leaves the full screen, as its label says.
   */
  onFullScreen: () => void
}

interface ControlProps {
  icon: ImageSource
  label: string
  disabled: boolean
  onPress: () => void
}

/**
 * An icon with a touch area that reaches 12 design units beyond it. Where the icon changes with
 * the state, the label names what a press will do, not what is the case now.
 */
function Control({ icon, label, disabled, onPress }: ControlProps) {
  return (
    <TouchableOpacity aria-label={label} disabled={disabled} hitSlop={getPt(12)} onPress={onPress}>
      <Image source={icon} fadeDuration={0} style={styles.icon} />
    </TouchableOpacity>
  )
}

/** The controls along the bottom of a video that fills the screen. */
export function VideoControlsBar(props: VideoControlsBarProps) {
  const { isPlaying, currentTime, duration, muted, disabled } = props
  return (
    <Gradient colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)']} style={styles.bar}>
      <Control
        icon={isPlaying ? pause : play}
        label={isPlaying ? '暂停' : '播放'}
        disabled={disabled}
        onPress={props.onPlay}
      />
      <Text style={styles.time}>{TimeFormatter.formatTime(currentTime)}</Text>
      <Slider
        accessibilityLabel="播放进度"
        value={currentTime}
        maximumValue={duration}
        disabled={disabled}
        minimumTrackTintColor={Colors.color_73F4FF}
        maximumTrackTintColor={Colors.white}
        thumbImage={thumb}
        onValueChange={props.onSlideChange}
        onSlidingComplete={props.onSlideEnd}
        style={styles.slider}
      />
      <Text style={styles.time}>{TimeFormatter.formatTime(duration)}</Text>
      <Control
        icon={muted ? pictures.volumeOff : pictures.volumeOn}
        label={muted ? '打开声音' : '静音'}
        disabled={disabled}
        onPress={props.onMuted}
      />
      <Control icon={leave} label="退出全屏" disabled={disabled} onPress={props.onFullScreen} />
    </Gradient>
  )
}

/**
 * The inset is added to the bottom padding to keep the controls clear of the screen's edge; it is
 * read when the module loads. Digits of equal width keep the time from changing its width each
 * second, which would make the slider beside it shrink and grow.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(20),
    paddingTop: getPt(40),
    paddingHorizontal: getPt(32),
    paddingBottom: getPt(24) + screen.bottomInset
  },
  icon: { width: getPt(48), height: getPt(48) },
  time: { fontSize: FontSizes.f20, fontVariant: ['tabular-nums'], color: Colors.white },
  slider: { flex: 1 }
})
