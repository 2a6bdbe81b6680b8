import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { Theme } from '../../foundation/theme/Theme'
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
    const { thresholdValue = Theme.getUIPt(2700) } = this.props
    const isVisible = offset > thresholdValue
    if (isVisible !== this.state.isVisible) this.setState({ isVisible })
  }

  override render() {
    const { goToTop, style } = this.props
    if (!this.state.isVisible) return null
    return (
      <TouchableOpacity style={[styles.button, style]} accessibilityLabel="回到顶部" onPress={goToTop}>
        <BaseImage source={{ uri: pictures.toTheTop }} size={Theme.getUIPt(44)} />
      </TouchableOpacity>
    )
  }
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: Theme.getUIPt(20),
    bottom: Theme.getUIPt(32),
    alignItems: 'center',
    justifyContent: 'center',
    width: Theme.getUIPt(80),
    height: Theme.getUIPt(80),
    borderWidth: Theme.getUIPt(2),
    borderColor: Colors.lineBorder,
    borderRadius: Theme.getUIPt(40),
    backgroundColor: Colors.white
  }
})
