/*
 * Turns drags and button presses into a value within a range, and draws it as a fill that ends in
 * a thumb. A drag distance goes through `_getValue`, a press adds or takes one step; both then
 * pass `allow` for limits and rounding, and `hold` for the state and the callbacks. The owner's
 * `value` leads: before each render it replaces the one in the state, except while a finger is
 * sliding. Drag and drawing use the same track and thumb widths, so a change to one of these moves
 * both.
 */
import { Component, type ReactElement } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import {
  PanResponder,
  type PanResponderGestureState,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle
} from '../../toolkit'
import { StepButton } from './StepButton'

/** Lengths are in points. */
export interface SVSliderProps {
  /** The owner's value: it must take over what is reported, or the slider goes back to it. */
  value?: number
  minValue?: number
  maxValue?: number
  /** Steps count from where a drag began; 0 drags without steps. */
  step?: number
  /**
   * Rounding comes after the range check, so the range ends should have no more decimals than
   * this. It also coarsens fine steps: 16.45 is reported as 16.5 with one place.
   */
  decimalPlaces?: number
  /** Buttons included. */
  width?: number
  /**
   * Also the size of the buttons and, unless `thumbStyle` gives a number, the width of the thumb.
   */
  height?: number
  borderRadius?: number
  disabled?: boolean
  maxTrackTintColor?: string
  minTrackTintColor?: string
  thumbStyle?: StyleProp<ViewStyle>
  /** The thumb shows the value in place of the icon. */
  showValue?: boolean
  valueStyle?: StyleProp<TextStyle>
  icon?: ReactElement
  /** Labels at both ends of the track. */
  showRangeValues?: boolean
  /**
   * Stands beside the range labels, not beside the value in the thumb.
   */
  unit?: string
  unitStyle?: StyleProp<TextStyle>
  startValueStyle?: StyleProp<TextStyle>
  endValueStyle?: StyleProp<TextStyle>
  /** Colour of the labels where the fill covers them, and where it doesn't. */
  rangeValuesTopColor?: string
  rangeValuesBottomColor?: string
  /** Draws the upper label over the fill too while the value is the highest. */
  showMaxValueTop?: boolean
  /** The whole track takes drags, not only the thumb. */
  isTouchFullSize?: boolean
  showTouchButton?: boolean
  touchButtonStyle?: StyleProp<ViewStyle>
  touchButtonTextStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  onValueChange?: (value: number) => void
  /** The end of a drag, and every press on a button. */
  onSlidingComplete?: (value: number) => void
}

const defaults = {
  value: 0,
  minValue: 0,
  maxValue: 1,
  step: 1,
  decimalPlaces: 1,
  width: getPt(600),
  height: getPt(88),
  borderRadius: getPt(24),
  maxTrackTintColor: Colors.text.tovraGreen20 as string,
  minTrackTintColor: Colors.brand as string,
  showRangeValues: true,
  unit: ''
}

interface SVSliderState {
  value: number
  /** A finger moves it. Meanwhile it takes no new value from its owner. */
  isSliding: boolean
}

/** A track that is filled up to a thumb. */
export class SVSlider extends Component<SVSliderProps & typeof defaults, SVSliderState> {
  static defaultProps = defaults

  override state = { value: this.props.value, isSliding: false }

  /**
   * The value at the moment the finger took hold. It stays fixed during the drag, because `dx` is
   * the whole distance since then, not the distance since the last move.
   */
  private startValue = 0

  /**
   * Also runs after the slider's own `setState`. Once `isSliding` is false, a value that the owner
   * didn't take over is therefore replaced before it is drawn, after button presses as well.
   */
  static getDerivedStateFromProps({ value }: SVSliderProps, { isSliding }: SVSliderState) {
    return isSliding ? null : { value }
  }

  /** The value after a drag of so many points to the right. */
  _getValue(dx: number) {
    const { minValue, maxValue, step } = this.props
    // The thumb's left edge can travel this far. With a track of 500 and a thumb of 100, a drag of
    // 100 covers a quarter of the range: 3.5 between 16 and 30, which makes 4 steps of 1. Without
    // room the value stays, which also avoids a division by zero.
    const room = this.trackWidth - this.thumbWidth
    const change = room > 0 ? (dx / room) * (maxValue - minValue) : 0
    // A step of 0 skips the rounding, which would divide by it. Half steps go to the right, as
    // `Math.round` does: -1.5 becomes -1.
    return this.allow(this.startValue + (step ? Math.round(change / step) * step : change))
  }

  /** Up to the right edge of the thumb. */
  _getInnerWidth() {
    const { minValue, maxValue } = this.props
    const room = this.trackWidth - this.thumbWidth
    // A range of one value would divide by zero, so the fill is then just the thumb. With 400
    // points of room, 20 between 16 and 30 gives about 114 plus the thumb.
    const filled = maxValue === minValue ? 0 : ((this.state.value - minValue) * room) / (maxValue - minValue)
    return this.thumbWidth + Math.max(0, filled)
  }

  /**
   * Public, like `onAddPress`, so that buttons outside can call it through a ref. At the end of
   * the range nothing is reported; a step that would pass the end stops there, as 0.05 less 0.1
   * gives 0.
   */
  readonly onMinusPress = () => {
    const { minValue, step } = this.props
    if (this.state.value > minValue) this.hold(this.allow(this.state.value - step), false)
  }

  readonly onAddPress = () => {
    const { maxValue, step } = this.props
    if (this.state.value < maxValue) this.hold(this.allow(this.state.value + step), false)
  }

  private get trackWidth() {
    const { width, height, showTouchButton } = this.props
    // Two heights go to the buttons, and the remaining half is split by the row into two gaps of a
    // quarter each.
    return showTouchButton ? width - 2.5 * height : width
  }

  private get thumbWidth() {
    // `thumbStyle` may be a nested list, so it is flattened first. A width that isn't a number,
    // such as a percentage, can't enter the sums, and the height is used instead.
    const { width } = StyleSheet.flatten(this.props.thumbStyle) ?? {}
    return typeof width === 'number' ? width : this.props.height
  }

  private allow(value: number) {
    const { minValue, maxValue, decimalPlaces } = this.props
    const inRange = Math.min(Math.max(value, minValue), maxValue)
    // The number 1.45 is a little less than that, and would become 1.4.
    return Number((inRange * (1 + Number.EPSILON)).toFixed(decimalPlaces))
  }

  /**
   * The one way to a new value. The owner hears `onValueChange` on each move, even if the value is
   * the same as before, and at the end `onSlidingComplete` follows it with the same number.
   */
  private hold(value: number, isSliding: boolean) {
    this.setState({ value, isSliding })
    this.props.onValueChange?.(value)
    if (!isSliding) this.props.onSlidingComplete?.(value)
  }

  private readonly end = (_event: unknown, { dx }: PanResponderGestureState) => {
    // Switched off during a drag, the slider reports nothing more, but the flag must still fall,
    // or the owner's values would stay shut out. A touch without movement ends here too and
    // reports the starting value, rounded.
    if (this.props.disabled) this.setState({ isSliding: false })
    else this.hold(this._getValue(dx), false)
  }

  /**
   * Created once per slider, so the handlers read `this.props` when they run and see later
   * changes. `end` has to be declared above, since fields are set in order and it is read right
   * here.
   */
  private readonly pan = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Refuses to hand the finger over, for instance to a scrolling view around the slider, in the
    // middle of a drag.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.startValue = this.state.value
    },
    onPanResponderMove: (_event, { dx }) => {
      if (!this.props.disabled) this.hold(this._getValue(dx), true)
    },
    onPanResponderRelease: this.end,
    onPanResponderTerminate: this.end
  })

  /**
   * The labels in the track come before the fill, which covers them as it grows. The drag handlers
   * sit either on the track or on the thumb, never on both.
   */
  override render() {
    const { width, height, borderRadius, showTouchButton, style } = this.props
    const { isTouchFullSize, maxTrackTintColor, minTrackTintColor, rangeValuesBottomColor } = this.props
    return (
      <View style={[styles.row, { width, height }, style]}>
        {showTouchButton && this.renderButton('—', '减少', this.onMinusPress)}
        <View
          {...(isTouchFullSize && this.pan.panHandlers)}
          style={[
            styles.track,
            isTouchFullSize && styles.touched,
            { width: this.trackWidth, height, borderRadius, backgroundColor: maxTrackTintColor }
          ]}
        >
          {this.renderMaxLabel(rangeValuesBottomColor)}
          {this.renderMinLabel(rangeValuesBottomColor)}
          <View
            style={[styles.fill, { width: this._getInnerWidth(), borderRadius, backgroundColor: minTrackTintColor }]}
          >
            {this.renderTopLabels()}
            {this.renderThumb()}
          </View>
        </View>
        {showTouchButton && this.renderButton('+', '增加', this.onAddPress)}
      </View>
    )
  }

  private renderButton(sign: string, label: string, onPress: () => void) {
    const { height, borderRadius, disabled, touchButtonStyle, touchButtonTextStyle } = this.props
    return (
      <StepButton
        sign={sign}
        label={label}
        size={height}
        borderRadius={borderRadius}
        disabled={disabled}
        style={touchButtonStyle}
        textStyle={touchButtonTextStyle}
        onPress={onPress}
      />
    )
  }

  /** The labels again, in another colour where the fill covers them. */
  private renderTopLabels() {
    // The fill starts where the track does, so its lower label lies exactly over the one beneath
    // and is cut off at the fill's edge. The upper label is placed from the right, and the two
    // right edges meet only at the highest value.
    const { maxValue, showMaxValueTop, rangeValuesTopColor } = this.props
    return (
      <>
        {this.renderMinLabel(rangeValuesTopColor)}
        {showMaxValueTop && this.state.value === maxValue && this.renderMaxLabel(rangeValuesTopColor)}
      </>
    )
  }

  private renderMinLabel(color?: string) {
    const { minValue, startValueStyle } = this.props
    // The colour comes last and so wins over one in `startValueStyle`; without it the styles
    // before it decide.
    return this.renderLabel(minValue, styles.start, [styles.minLabel, startValueStyle, color && { color }])
  }

  private renderMaxLabel(color?: string) {
    const { maxValue, endValueStyle } = this.props
    return this.renderLabel(maxValue, styles.end, [styles.maxLabel, endValueStyle, color && { color }])
  }

  private renderLabel(value: number, place: ViewStyle, style: StyleProp<TextStyle>) {
    const { showRangeValues, unit, unitStyle } = this.props
    if (!showRangeValues) return null
    return (
      <View style={[styles.label, place]}>
        <Text style={style}>{value}</Text>
        {unit ? <Text style={[style, unitStyle]}>{unit}</Text> : null}
      </View>
    )
  }

  /**
   * `thumbStyle` follows the default size, so a width given there is drawn as `thumbWidth` counts
   * it.
   */
  private renderThumb() {
    const { height, borderRadius, minTrackTintColor, thumbStyle, showValue, valueStyle, icon } = this.props
    const { isTouchFullSize } = this.props
    return (
      <View
        {...(!isTouchFullSize && this.pan.panHandlers)}
        style={[
          styles.thumb,
          styles.touched,
          { width: height, height, borderRadius, borderColor: minTrackTintColor },
          thumbStyle
        ]}
      >
        {showValue ? (
          <Text style={[styles.value, { color: minTrackTintColor }, valueStyle]}>{this.state.value}</Text>
        ) : (
          (icon ?? <View style={styles.dot} />)
        )}
      </View>
    )
  }
}

/**
 * `fill` aligns its content to its right end, so its width alone moves the thumb. The labels are
 * positioned absolutely and don't push the thumb aside.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  track: { justifyContent: 'center', overflow: 'hidden' },
  fill: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    alignItems: 'flex-end',
    justifyContent: 'center',
    overflow: 'hidden'
  },
  thumb: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, backgroundColor: Colors.white },
  // A finger here drags; the browser must neither scroll nor select.
  touched: { touchAction: 'none', userSelect: 'none' } as object,
  dot: {
    width: getPt(8),
    height: getPt(8),
    borderRadius: getPt(4),
    backgroundColor: Colors.brand
  },
  value: { fontSize: getPt(44) },
  label: { position: 'absolute', flexDirection: 'row', alignItems: 'baseline' },
  start: { left: getPt(30) },
  end: { right: getPt(30) },
  minLabel: { fontSize: FontSizes.f24, color: Colors.white },
  maxLabel: { fontSize: FontSizes.f24, color: Colors.brand }
})
