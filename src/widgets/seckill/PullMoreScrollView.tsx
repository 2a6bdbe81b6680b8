import { cloneElement, type ReactElement, useRef, useState } from 'react'
import { AbilityId } from '../../foundation/bridge/AbilityId'
import { AbilityTable } from '../../foundation/bridge/AbilityTable'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { Animated, type StyleProp, StyleSheet, Text, type ViewStyle } from '../../toolkit'
import { DragArea } from '../../toolkit/DragArea'
import type { DragHandlers } from '../../toolkit/drag'
import type { IndicatorScrollListProps } from '../IndicatorScrollList'

interface PullMoreScrollViewProps {
  /** How far the list can be pulled beyond its end, in points. */
  maxJumpHeaderOffset?: number
  /** A pull this far asks for more. */
  jumpHeight?: number
  /** No pull; the list still scrolls. */
  disabled?: boolean
  /** No tile at the end, and a pull asks for nothing. */
  disabledScrollMore?: boolean
  onHeaderItemPress?: () => void
  style?: StyleProp<ViewStyle>
  children: ReactElement<IndicatorScrollListProps>
}

/** The part of the finger's way that the list follows. */
const ELASTICITY = 0.3

const MoreTile = ({ onPress }: { onPress?: () => void }) => (
  <PressArea style={styles.tile} onPress={onPress}>
    <BaseImage source={pictures.unfold} size={getPt(28)} />
    <Text style={styles.tileText}>查看更多</Text>
  </PressArea>
)

/** Lets a strip be pulled to the left beyond its end, where the host leaves sideways touches to the shop. */
export function PullMoreScrollView(props: PullMoreScrollViewProps) {
  const { maxJumpHeaderOffset = getPt(194), jumpHeight = getPt(128), disabledScrollMore = true, children: list } = props
  const [shift] = useState(() => new Animated.Value(0))
  const place = useRef({ offset: 0, end: 0 }).current
  const canPull = AbilityTable.checkAbility(AbilityId.CAN_CAPTURE_HORIZONTAL_TOUCH_EVENT)

  const handlers: DragHandlers = {
    accepts: () => canPull && !props.disabled && place.offset >= place.end,
    onMove(distance) {
      const pull = ELASTICITY * distance
      if (pull < (maxJumpHeaderOffset || jumpHeight)) shift.setValue(-pull)
    },
    onEnd() {
      if (-shift.read() >= jumpHeight && !disabledScrollMore) props.onHeaderItemPress?.()
      Animated.timing(shift, { toValue: 0, duration: 200 }).start()
    }
  }
  const following: IndicatorScrollListProps = {
    // A list at its end may stand a fraction of a point before it.
    onScroll: ({ nativeEvent }) => Object.assign(place, { offset: Math.ceil(nativeEvent.contentOffset.x) }),
    getScrollViewWidth: (end) => Object.assign(place, { end })
  }
  const tile = !disabledScrollMore && <MoreTile onPress={canPull ? undefined : props.onHeaderItemPress} />
  return (
    <DragArea direction="left" handlers={handlers} style={[styles.frame, props.style]}>
      <Animated.View style={{ transform: [{ translateX: shift }] }}>
        {cloneElement(list, following, list.props.children, tile)}
      </Animated.View>
    </DragArea>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  tile: { alignItems: 'center', justifyContent: 'center', rowGap: getPt(8), width: getPt(64) },
  tileText: { width: FontSizes.f24, fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
