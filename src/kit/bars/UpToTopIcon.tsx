/*
 * Draws a round button that asks its owner to scroll a list to the top. What shows is held in
 * state rather than props: the owner calls showIcon, hideIcon, showNumber and hideNumber through a
 * ref, and each merges its own part into the state that render reads. Visibility and page count
 * are independent, so they can be set in any order. A press only calls touchUpList with true; the
 * scrolling itself is left to the owner.
 */
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import arrow from '../../sources/icons/to-the-top.svg'
import {
  type ImageSource,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'
import { BaseImage } from '../images/BaseImage'

export interface UpToTopIconProps {
  icon?: ImageSource
  style?: StyleProp<ViewStyle>
  iconStyle?: StyleProp<ImageStyle>
  /** Pressed: the list shall go to its top, with animation. */
  touchUpList?: (animated: boolean) => void
}

/** Leads back to the top of a list. While that is flung it can tell the page. Its owner says what shows, and when. */
export class UpToTopIcon extends Component<UpToTopIconProps> {
  /**
   * Starts hidden. A new mount starts here again, so the owner has to call showIcon anew after it.
   */
  override state = { showIcon: false, showNumber: false, currentNumber: 0, totalNumber: 0 }

  getIconState() {
    return this.state.showIcon
  }

  showIcon() {
    this.setState({ showIcon: true })
  }

  hideIcon() {
    this.setState({ showIcon: false })
  }

  /**
   * Keeps the count even while the button is hidden: showNumber(2, 9) draws nothing, and a later
   * showIcon shows 2 over 9. A total of 0 counts as unknown, so render falls back to the icon.
   */
  showNumber(currentNumber: number, totalNumber: number) {
    this.setState({ showNumber: true, currentNumber, totalNumber })
  }

  hideNumber() {
    this.setState({ showNumber: false })
  }

  override render() {
    const { icon = arrow, style, iconStyle, touchUpList } = this.props
    const { showIcon, showNumber, currentNumber, totalNumber } = this.state
    if (!showIcon) return null
    return (
      <TouchableOpacity
        accessibilityLabel="回到顶部"
        style={[styles.circle, style]}
        onPress={() => touchUpList?.(true)}
      >
        {showNumber && totalNumber !== 0 ? (
          <>
            <Text style={styles.current}>{currentNumber}</Text>
            <View style={styles.stroke} />
            <Text style={styles.total}>{totalNumber}</Text>
          </>
        ) : (
          <BaseImage source={icon} size={getPt(64)} style={iconStyle} />
        )}
      </TouchableOpacity>
    )
  }
}

const SIDE = getPt(80)

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: SIDE / 2,
    borderColor: Colors.divider.dividerGray,
    backgroundColor: Colors.white,
    boxShadow: `0 ${getPt(4)}px ${getPt(8)}px rgba(0, 0, 0, 0.08)`
  },
  current: {
    lineHeight: getPt(34),
    fontSize: FontSizes.f30,
    fontWeight: 'bold',
    color: Colors.text.titleGray
  },
  stroke: {
    width: getPt(40),
    height: 2 * StyleSheet.hairlineWidth,
    backgroundColor: Colors.divider.dividerGray
  },
  total: { lineHeight: getPt(30), fontSize: FontSizes.f26, color: Colors.text.tipsGrayLight }
})
