/*
 * Gathers the building blocks that the sections of the settlement form share: insets, the section
 * box, the labelled row, the tick and the text styles. The pieces take everything through props
 * and keep no state, so a change here shows in each section that uses them.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { RowBox, touchableType } from '../../../kit/controls/RowBox'
import { SpacingBox, type SpacingBoxProps } from '../../../kit/controls/SpacingBox'
import { pictures } from '../../../settings'
import arrow from '../../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity, type TouchableProps } from '../../../toolkit'

/**
 * These four measures have already been through `getPt`, so they can be added to each other but
 * mustn't be scaled again. `height` on Row is the opposite: pass 100, not getPt(100).
 */
export const PAGE_INSET = getPt(24)
export const SECTION_INSET = getPt(24)
export const SECTION_GAP = getPt(20)
export const SECTION_RADIUS = getPt(16)

/** The white box of a section, with the gap below it. */
export function MySectionBox({ style, ...rest }: SpacingBoxProps) {
  // `style` is taken out of the props so that it is merged after the clipping rather than
  // replacing it; a caller that passes only a gap keeps the clipped corners. The remaining props
  // are spread last, so they can add a padding or override the margins and the radius.
  return (
    <SpacingBox
      marginL={PAGE_INSET}
      marginR={PAGE_INSET}
      marginB={SECTION_GAP}
      borderRadius={SECTION_RADIUS}
      style={[styles.clipped, style]}
      {...rest}
    />
  )
}

interface RowProps {
  label: string
  /** Stands before the label. */
  icon?: string
  /** Stands behind the label. */
  tag?: ReactNode
  /** Design units. */
  height?: number
  onPress?: () => void
  /** The right side. */
  children?: ReactNode
}

/** A line of the order form: a label, and at the right what it comes to. */
export function Row({ label, icon, tag, height = 80, onPress, children }: RowProps) {
  // Without `onPress` the row is marked as not touchable, so it doesn't react as a button.
  return (
    <RowBox
      height={getPt(height)}
      bgColor="transparent"
      touchable={onPress ? touchableType.BOX : touchableType.NONE}
      onBoxViewPress={onPress}
      leftStyle={styles.side}
      rightStyle={[styles.side, styles.right]}
      renderLeft={
        <>
          {icon && <Image source={icon} style={styles.icon} />}
          <Text style={texts.plain}>{label}</Text>
          {tag}
        </>
      }
      renderRight={children}
    />
  )
}

export const Arrow = () => <Image source={arrow} style={styles.arrow} />

export const MemberMark = () => <Image source={pictures.memberMark} resizeMode="contain" style={styles.memberMark} />

interface TickProps extends Pick<TouchableProps, 'hitSlop'> {
  /**
   * Not drawn: it is what a screen reader announces, so it should make sense without the text
   * around it.
   */
  label: string
  isOn: boolean
  /** The ticked and the empty picture. */
  looks?: { on: string; off: string }
  /**
   * Gets no value; the caller works out the opposite of `isOn` itself.
   */
  onPress: () => void
}

const plainTick = { on: pictures.ticked, off: pictures.unticked }

/**
 * The picture depends on `isOn` alone, so a press changes nothing until the parent passes the new
 * value. `fadeDuration={0}` makes the two pictures swap at once instead of fading in.
 */
export function Tick({ label, isOn, looks = plainTick, hitSlop = 30, onPress }: TickProps) {
  return (
    <TouchableOpacity role="checkbox" aria-checked={isOn} accessibilityLabel={label} {...{ hitSlop, onPress }}>
      <Image source={isOn ? looks.on : looks.off} fadeDuration={0} style={styles.tick} />
    </TouchableOpacity>
  )
}

export const texts = StyleSheet.create({
  plain: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  bold: { fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  red: { fontSize: FontSizes.f28, color: Colors.priceRed },
  grey: { fontSize: FontSizes.f28, color: Colors.text.tipsGray },
  note: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  warning: { fontSize: FontSizes.f24, color: Colors.priceRed }
})

/**
 * `right` may shrink, so a long value gives way inside the row instead of pushing past its edge,
 * and its left margin keeps it off the label.
 */
const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  side: { flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  right: { flexShrink: 1, marginLeft: getPt(24) },
  icon: { width: getPt(36), height: getPt(36) },
  arrow: { width: getPt(28), height: getPt(28) },
  memberMark: { width: getPt(64), height: getPt(32) },
  tick: { width: getPt(32), height: getPt(32) }
})
