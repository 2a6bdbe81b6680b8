/*
 * Draws the played share of a video as two boxes in a row, whose grow factors add up to 1, so that
 * no width has to be worked out.
 */
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'

interface VideoProgressBarProps {
  /** Both in seconds. */
  currentTime: number
  duration: number
  style?: StyleProp<ViewStyle>
}

/** A thin line that says how much of a video has played. */
export class VideoProgressBar extends Component<VideoProgressBarProps> {
  getCurrentTimePercentage() {
    const { currentTime, duration } = this.props
    // 30 of 120 seconds give 0.25, which leaves 0.75 for the rest of the track. While the duration
    // is still 0 the result is 0, without a division by it.
    return currentTime > 0 && duration ? currentTime / duration : 0
  }

  override render() {
    const played = this.getCurrentTimePercentage()
    return (
      <View style={[styles.track, this.props.style]}>
        <View style={[styles.played, { flexGrow: played }]} />
        <View style={{ flexGrow: 1 - played }} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    width: Theme.devices.width,
    height: getPt(4),
    backgroundColor: Colors.color_C8C8C8_30
  },
  played: { backgroundColor: Colors.color_73F4FF }
})
