import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, TouchableOpacity, type TouchableProps, View, type ViewStyle } from '../../toolkit'

/** What of a row can be pressed. */
export const touchableType = { NONE: 'none', LEFT: 'left', RIGHT: 'right', ALL: 'all', BOX: 'box' } as const

export interface RowBoxProps extends Omit<TouchableProps, 'style' | 'children'> {
  renderLeft?: ReactNode
  renderRight?: ReactNode
  touchable?: (typeof touchableType)[keyof typeof touchableType]
  onLeftViewPress?: () => void
  onRightViewPress?: () => void
  onBoxViewPress?: () => void
  height?: number
  bgColor?: string
  /** Touch margin of the left and the right element. */
  hitSlop?: TouchableProps['hitSlop']
  style?: StyleProp<ViewStyle>
  leftStyle?: StyleProp<ViewStyle>
  rightStyle?: StyleProp<ViewStyle>
}

/** A row with something at each end. */
export function RowBox({
  renderLeft,
  renderRight,
  touchable = touchableType.NONE,
  onLeftViewPress,
  onRightViewPress,
  onBoxViewPress,
  height,
  bgColor = Colors.white,
  hitSlop = getPt(50),
  style,
  leftStyle,
  rightStyle,
  ...rest
}: RowBoxProps) {
  if (!renderLeft && !renderRight) return null
  const isOn = (...types: string[]) => types.includes(touchable)
  return (
    <Area
      {...rest}
      isOn={isOn('box')}
      onPress={onBoxViewPress}
      style={[styles.row, { height, backgroundColor: bgColor }, isOn('left', 'right', 'all') && styles.clipped, style]}
    >
      <Area isOn={isOn('left', 'all')} onPress={onLeftViewPress} hitSlop={hitSlop} style={leftStyle}>
        {renderLeft}
      </Area>
      <Area isOn={isOn('right', 'all')} onPress={onRightViewPress} hitSlop={hitSlop} style={rightStyle}>
        {renderRight}
      </Area>
    </Area>
  )
}

/** A touchable only where a press does something: a switched-off one would tell screen readers of a control. */
function Area({ isOn, style, children, ...touchable }: TouchableProps & { isOn: boolean }) {
  const { onLayout } = touchable
  if (!isOn) return <View {...{ onLayout, style, children }} />
  return (
    <TouchableOpacity activeOpacity={0.6} {...touchable} style={style}>
      {children}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderColor: Colors.lineBorder
  },
  // The touch margins end with the row: the rows around it have their own.
  clipped: { overflow: 'hidden' }
})
