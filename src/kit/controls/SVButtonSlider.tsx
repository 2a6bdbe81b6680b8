/*
 * Places a step button at each side of a slider and lets the slider do the stepping. The buttons
 * call its press handlers through a ref, so range, rounding and reporting stay in one place.
 */
import { useRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, View } from '../../toolkit'
import { StepButton } from './StepButton'
import { SVSlider, type SVSliderProps } from './SVSlider'

/** A slider with a button for one step at either end. */
export function SVButtonSlider({
  width = getPt(600),
  height = getPt(88),
  borderRadius = getPt(24),
  touchButtonStyle,
  touchButtonTextStyle,
  ...rest
}: SVSliderProps) {
  const slider = useRef<SVSlider>(null)
  const button = {
    size: height,
    borderRadius,
    disabled: rest.disabled,
    style: touchButtonStyle,
    textStyle: touchButtonTextStyle
  }
  // The slider gets the width less three heights: two for the buttons, and one that
  // `space-between` splits into the gaps. A width of 600 and a height of 88 leave it 336.
  return (
    <View style={[styles.row, { width }]}>
      <StepButton {...button} sign="-" label="减少" onPress={() => slider.current?.onMinusPress()} />
      <SVSlider {...rest} ref={slider} width={width - 3 * height} height={height} borderRadius={borderRadius} />
      <StepButton {...button} sign="+" label="增加" onPress={() => slider.current?.onAddPress()} />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-between' } })
