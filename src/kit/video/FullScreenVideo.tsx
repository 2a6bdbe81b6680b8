/*
 * Shows a video in a window over the whole screen and stacks the loading icon, the replay cover,
 * the controls and the close button on it. It keeps no state: the owner says by props what is
 * visible, and hears of taps, replay and closing through callbacks. Either the thin progress bar
 * or the full controls are drawn, never both, as the controls have a slider of their own.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import { Image, ModalWindow, type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'
import { DoubleTapArea, type PressType } from '../../toolkit/DoubleTapArea'
import { CenterTouchable } from '../controls/CenterTouchable'
import { LoadingIcon } from '../status/LoadingIcon'
import { RoundButton } from './RoundButton'
import { VideoControlsBar, type VideoControlsBarProps } from './VideoControlsBar'
import { VideoProgressBar } from './VideoProgressBar'

interface FullScreenVideoProps extends VideoControlsBarProps {
  isLoading: boolean
  isAtEnd: boolean
  showControls: boolean
  btnPress: (type: PressType) => void
  onReplay: () => void
  onClose: () => void
  style?: StyleProp<ViewStyle>
  /** The video itself. */
  children: ReactNode
}

/**
 * Answers the window's own request to close by doing nothing, so the owner's state changes through
 * the buttons instead.
 */
const stay = () => {}

/** A video over the whole screen, with what lies on it. */
export function FullScreenVideo(props: FullScreenVideoProps) {
  // What is left in controls goes to the bar as it is. A new prop meant for this component has to
  // be taken out here.
  const { isLoading, isAtEnd, showControls, btnPress, onReplay, onClose, style, children, ...controls } = props
  // Later children lie on top: the replay cover comes before the controls and the close button,
  // which therefore can still be pressed at the end.
  return (
    <ModalWindow transparent onRequestClose={stay}>
      <View style={styles.ground}>
        <DoubleTapArea btnPress={btnPress} style={[styles.area, style, styles.centred]}>
          {children}
          {isLoading && <LoadingIcon iconType="white" style={styles.loading} />}
          {!showControls && (
            <VideoProgressBar currentTime={controls.currentTime} duration={controls.duration} style={styles.progress} />
          )}
          {isAtEnd && (
            <CenterTouchable style={styles.end} onPress={onReplay}>
              <Image source={pictures.videoReplay} style={styles.replayIcon} />
              <Text style={styles.replayText}>重新播放</Text>
            </CenterTouchable>
          )}
          {showControls && (
            <View style={styles.controls}>
              <VideoControlsBar {...controls} />
            </View>
          )}
          <RoundButton
            icon={pictures.videoClose}
            label="关闭视频"
            size={56}
            iconSize={40}
            style={styles.close}
            onPress={onClose}
          />
        </DoubleTapArea>
      </View>
    </ModalWindow>
  )
}

/**
 * The loading icon is absolute so that it takes no room and the video stays in the middle. In the
 * area, centred comes after the caller's style and wins over it.
 */
const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: Colors.black },
  area: { backgroundColor: Colors.color_000000_99 },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loading: { position: 'absolute' },
  progress: { position: 'absolute', left: 0, bottom: 0 },
  end: { ...StyleSheet.absoluteFill, backgroundColor: Colors.transparent40 },
  replayIcon: { width: getPt(64), height: getPt(64) },
  replayText: { marginTop: getPt(12), fontSize: FontSizes.f26, color: Colors.white },
  controls: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  close: { position: 'absolute', top: getPt(94), right: getPt(32) }
})
