/*
 * Draws one sector of the wheel with a prize's name and picture on it. The sector is a triangle
 * made of thick borders, in a box as tall as the wheel, so turning the box about its middle swings
 * the sector around the wheel's centre. The slot count decides angle, width and text size.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { LotteryPrize } from '../lottery/lotteryRecords'

interface WheelSlotProps {
  prize: LotteryPrize
  index: number
  /** How many slots the wheel has. */
  count: number
  /** The wheel's diameter and the gap between its sectors, in points. */
  size: number
  itemBorder: number
  onPress?: () => void
}

const NAME_LENGTH = 7

/**
 * Degrees per slot: 45 for 8 slots, and 0 instead of Infinity for an empty wheel.
 */
export const getAngle = (count: number) => (count > 0 ? 360 / count : 0)

function shortName(name = '') {
  // Spreading splits by code points, so a surrogate pair isn't cut in half. Seven characters stay
  // whole; eight become seven and three dots.
  const characters = [...name]
  return characters.length > NAME_LENGTH ? `${characters.slice(0, NAME_LENGTH).join('')}...` : name
}

/** In design units. */
function lookOf(count: number) {
  if (count === 2) return { inset: 48, font: 28, picture: 128 }
  return count > 7 ? { inset: 30, font: 22, picture: 88 } : { inset: 26, font: 28, picture: 88 }
}

const turned = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] })

/** One white sector with its prize. It is drawn pointing up and then turned to its place. */
export function WheelSlot({ prize, index, count, size, itemBorder, onPress }: WheelSlotProps) {
  const radius = size / 2
  const halfAngle = Math.PI / count
  // The half step aims the sector's middle, not its edge: of 8 slots the first stands at 22.5
  // degrees and begins at twelve o'clock.
  const place = (index + 0.5) * getAngle(count)
  const isHalf = count === 2
  const width = size * Math.sin(halfAngle)
  // Half the triangle's base. For two slots the tangent of 90 degrees would be huge, so the
  // borders form a rectangle over half the wheel.
  const side = isHalf ? radius : radius * Math.tan(halfAngle)
  const triangle = { top: -itemBorder, borderTopWidth: radius, borderLeftWidth: side, borderRightWidth: side }
  const { inset, font, picture } = lookOf(count)
  // Two slots stand at 90 and 270 degrees, so their content is turned back by the same angle to
  // read upright.
  return (
    <View
      pointerEvents="box-none"
      style={[styles.slot, { left: radius - width / 2, width, height: size }, turned(place)]}
    >
      <View pointerEvents="none" style={[styles.sector, triangle, isHalf && styles.half]} />
      <View pointerEvents="box-none" style={{ height: radius, paddingTop: getPt(inset) }}>
        <TouchableOpacity
          disabled={!onPress}
          style={[styles.info, isHalf && [styles.reversed, turned(-place)]]}
          onPress={onPress}
        >
          <Text numberOfLines={1} style={[styles.name, { fontSize: getPt(font) }]}>
            {shortName(prize.prizeName)}
          </Text>
          <BaseImage source={prize.prizeImg} size={getPt(picture)} />
        </TouchableOpacity>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  slot: { position: 'absolute', top: 0, alignItems: 'center' },
  sector: { position: 'absolute', borderColor: 'transparent', borderTopColor: Colors.white },
  half: { borderColor: Colors.white },
  info: { alignItems: 'center', gap: getPt(12) },
  reversed: { flexDirection: 'column-reverse' },
  name: { fontWeight: '500', color: '#C2352B' }
})
