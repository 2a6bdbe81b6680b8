/*
 * Draws the two sides of a battle in two forms: buttons for choosing an answer, and a bar whose
 * red and blue parts grow with the percentages. The caller decides which form shows and supplies
 * percentages and faces; neither form calculates votes. Both share the bar's height and rounded
 * ends, so the box keeps its shape when one replaces the other. The only state is a layout
 * correction for the blue badge, made after measuring.
 */
import { useState } from 'react'
import { sideEnum } from '../../../foundation/enums/TopicBattleEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BrandFonts } from '../../../kit/images/BrandFonts'
import { pictures } from '../../../settings'
import { Image, type LayoutChangeEvent, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { blue, red } from '../sideColors'
import type { SideEmoji } from './battleViews'

interface Answers {
  prosTitle: string
  consTitle: string
}

/** The two answers to choose from. Without `onPress` they only show. */
export function SideButtons({ prosTitle, consTitle, onPress }: Answers & { onPress?: (side: number) => void }) {
  // Without a handler the button is disabled, and the optional call covers the same case for the
  // types.
  const button = (side: number, title: string) => (
    <TouchableOpacity
      role="button"
      activeOpacity={0.7}
      disabled={!onPress}
      style={styles.button}
      onPress={() => onPress?.(side)}
    >
      <Text numberOfLines={2} style={styles.buttonText}>
        {title}
      </Text>
    </TouchableOpacity>
  )
  // The grounds and the picture are absolute, so the row's flex and gap reckon with the two
  // buttons alone. They come before the buttons to lie beneath them.
  return (
    <View style={[styles.bar, styles.buttons]}>
      {/* The answers are white: they need their colours before the picture has come, or if it never does. */}
      <View style={[styles.ground, styles.redPart, styles.left]} />
      <View style={[styles.ground, styles.bluePart, styles.right]} />
      <Image source={pictures.topicStart} style={styles.start} />
      {button(sideEnum.PROS, prosTitle)}
      {button(sideEnum.CONS, consTitle)}
    </View>
  )
}

export interface SideSharesProps extends Answers {
  /** The side that the user has taken. */
  side: number
  /**
   * Expected between 0 and 100, as prosPercentageOf delivers it; a larger value would widen the
   * red part beyond the room planned for it.
   */
  prosPercentage: number
  consPercentage: number
  prosEmoji?: SideEmoji
  consEmoji?: SideEmoji
}

/**
 * The red part is 170 wide at 0 percent, 170 + 0.5 × 248 = 294 at 50 and 418 at 100. The joint
 * takes 44 less its two overlaps of 5, so 34, and 418 + 34 leaves the blue 170 of a bar 622 wide.
 */
const LEAST_WIDTH = 170
const WIDTH_AT_STAKE = 248
/**
 * Lies between the heights of one row and two: a single row is as high as the answer's line, 36,
 * while a badge on its own row makes 32 + 8 + 36 = 76.
 */
const TWO_LINES = getPt(62)

/** The bar that shows how the sides stand, and their answers under it. */
export function SideShares(props: SideSharesProps) {
  const { side, prosTitle, consTitle, prosPercentage, consPercentage, prosEmoji, consEmoji } = props
  // The blue badge stands before its answer. Where both don't fit on a line it belongs under it, like the red one.
  const [wrapsInReverse, setWrapsInReverse] = useState(false)
  // Runs after layout, so a wrapped badge is first placed above its answer and then moved below.
  // The flag is only ever set, not cleared; reversing the rows leaves the height as it was, so the
  // new layout doesn't start a loop.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (side === sideEnum.CONS && nativeEvent.layout.height >= TWO_LINES) setWrapsInReverse(true)
  }
  // Only the red width is calculated. The blue part fills the rest by flex, so the two can't leave
  // a gap when rounded percentages don't add up to 100.
  const redWidth = getPt(LEAST_WIDTH + (prosPercentage / 100) * WIDTH_AT_STAKE)
  return (
    <>
      <View style={styles.bar}>
        <View style={[styles.part, styles.redPart, { width: redWidth }]}>
          <Face emoji={prosEmoji} />
          <Text style={[styles.percentage, BrandFonts.TovraBold]}>{readable`${prosPercentage}%`}</Text>
        </View>
        <Image source={pictures.topicJoint} style={styles.joint} />
        <View style={[styles.part, styles.bluePart]}>
          <Text style={[styles.percentage, BrandFonts.TovraBold]}>{readable`${consPercentage}%`}</Text>
          <Face emoji={consEmoji} />
        </View>
      </View>
      <View style={styles.answers}>
        <View style={styles.answer}>
          <Text style={[styles.answerText, { color: red.strong }]}>{prosTitle}</Text>
          {side === sideEnum.PROS && <Badge color={red.strong} />}
        </View>
        <View style={[styles.answer, styles.blueAnswer, wrapsInReverse && styles.reversed]} onLayout={measure}>
          {side === sideEnum.CONS && <Badge color={blue.strong} />}
          <Text style={[styles.answerText, styles.blueText]}>{consTitle}</Text>
        </View>
      </View>
    </>
  )
}

/**
 * Without a face a spacer 32 wide keeps the percentage away from the rounded end. A face stands on
 * the bar's bottom edge, raised by its own margin: the happy one, 124 high in a bar of 104, rises
 * 20 above the top, while the sad one needs 88 + 8 = 96 and stays inside.
 */
function Face({ emoji }: { emoji?: SideEmoji }) {
  if (!emoji) return <View style={styles.noFace} />
  const { width, height, bottom } = emoji.style
  const size = { width: getPt(width), height: getPt(height), marginBottom: getPt(bottom) }
  return <Image source={emoji.src} style={[styles.face, size]} />
}

const Badge = ({ color }: { color: string }) => <Text style={[styles.badge, { backgroundColor: color }]}>已站队</Text>

/**
 * The end radius is derived from it, so a new height still gives half-round ends.
 */
const HEIGHT = getPt(104)
const END_RADIUS = HEIGHT / 2

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: HEIGHT },
  buttons: { gap: getPt(72) },
  ground: { position: 'absolute', width: getPt(284), height: HEIGHT },
  left: { left: 0 },
  right: { right: 0 },
  start: { position: 'absolute', width: getPt(622), height: HEIGHT },
  button: { flex: 1, justifyContent: 'center', paddingHorizontal: getPt(24) },
  buttonText: {
    fontSize: FontSizes.f28,
    lineHeight: getPt(36),
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.white
  },
  part: { flexDirection: 'row', alignItems: 'center', gap: getPt(4), minWidth: getPt(LEAST_WIDTH), height: HEIGHT },
  redPart: { borderTopLeftRadius: END_RADIUS, borderBottomLeftRadius: END_RADIUS, backgroundColor: red.strong },
  bluePart: {
    flex: 1,
    justifyContent: 'flex-end',
    borderTopRightRadius: END_RADIUS,
    borderBottomRightRadius: END_RADIUS,
    backgroundColor: blue.strong
  },
  // It overlaps both parts a little: no seam shows, and the widest red leaves the blue its least width.
  joint: { zIndex: 1, width: getPt(44), height: HEIGHT, marginHorizontal: getPt(-5) },
  face: { alignSelf: 'flex-end' },
  noFace: { width: getPt(32) },
  percentage: { fontSize: FontSizes.f36, color: Colors.white },
  answers: { flexDirection: 'row', alignItems: 'flex-start', gap: getPt(32), marginTop: getPt(20) },
  answer: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: getPt(8) },
  blueAnswer: { justifyContent: 'flex-end' },
  reversed: { flexWrap: 'wrap-reverse' },
  answerText: { maxWidth: '100%', fontSize: FontSizes.f26, lineHeight: getPt(36), fontWeight: '500' },
  blueText: { textAlign: 'right', color: blue.strong },
  badge: {
    paddingHorizontal: getPt(10),
    borderRadius: getPt(6),
    fontSize: FontSizes.f20,
    lineHeight: getPt(32),
    color: Colors.white
  }
})
