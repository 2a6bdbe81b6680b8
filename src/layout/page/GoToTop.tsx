/*
 * Draws a round button once the offset passed to handleScroll exceeds a threshold, and takes it
 * away again at or below it. The button only calls goToTop; the scrolling is left to whoever
 * supplies that function.
 */
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from '../../toolkit'

export interface GoToTopProps {
  /** Offset in points that the list has to pass. */
  thresholdValue?: number
  goToTop?: () => void
  style?: StyleProp<ViewStyle>
}

/** Shows once the shopper has scrolled far. The page reports the offset through a reference, and scrolls itself. */
export class GoToTop extends Component<GoToTopProps, { isVisible: boolean }> {
  override state = { isVisible: false }

  handleScroll(offset: number) {
    const { thresholdValue = getPt(2700) } = this.props
    // The comparison is strict: with a threshold of 500 the button is hidden at 500 and shows at
    // 501.
    const isVisible = offset > thresholdValue
    // Scroll events come in quick succession, so the state is set only when the threshold is
    // crossed, which spares a render for each of the others.
    if (isVisible !== this.state.isVisible) this.setState({ isVisible })
  }

  override render() {
    const { goToTop, style } = this.props
    if (!this.state.isVisible) return null
    return (
      <TouchableOpacity style={[styles.button, style]} accessibilityLabel="回到顶部" onPress={goToTop}>
        <BaseImage source={{ uri: pictures.toTheTop }} size={getPt(44)} />
      </TouchableOpacity>
    )
  }
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: getPt(20),
    bottom: getPt(32),
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(80),
    height: getPt(80),
    borderWidth: getPt(2),
    borderColor: Colors.lineBorder,
    borderRadius: getPt(40),
    backgroundColor: Colors.white
  }
})
