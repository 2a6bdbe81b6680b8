/*
 * Draws one product of a slot as a pressable card: the picture, the name and selling point, a line
 * on demand, and a strip with prices and action. `hasBegun` decides that line: the share sold once
 * the slot has begun, the interest before. Texts and colours of the strip and of the user tag come
 * ready in the row, so no status is worked out here. The press is handed to the caller.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { Price } from '../../../kit/cards/Price'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import type { SecKillVenueRow, VenueUserTag } from './SecKillVenuesHandler'

/**
 * From the left edge to the right one, in parts of the width and height.
 */
const RIGHTWARDS = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } }
/** In percent. */
const NEARLY_GONE = 70

/**
 * Without background colours there is no tag. This is how a row for everybody goes without one.
 */
function UserTag({ text, bgColor, textColor, icon }: VenueUserTag) {
  if (!bgColor) return null
  return (
    <Gradient colors={bgColor} {...RIGHTWARDS} style={styles.tag}>
      <BaseImage source={icon} size={getPt(28)} />
      <Text style={[styles.tagText, { color: textColor }]}>{text}</Text>
    </Gradient>
  )
}

/**
 * Expects a number from 0 to 100. At 41 the bar is filled to 41% and says so, at 69 it is still a
 * bar, from 70 to 99 the picture takes its place, and at 100 the text for sold out appears.
 */
function SoldShare({ percent }: { percent: number }) {
  // The upper bound leaves 100 to the next case.
  if (percent >= NEARLY_GONE && percent < 100)
    return <BaseImage source={pictures.venueNearlyGone} accessibilityLabel="即将售罄" style={styles.nearlyGone} />
  if (percent === 100) return <Text style={[styles.bar, styles.barText, styles.gone]}>抢光啦</Text>
  return (
    <View style={styles.bar}>
      <Gradient colors={['#FFE6E5', '#FFD9D8']} {...RIGHTWARDS} style={[styles.fill, { width: `${percent}%` }]} />
      <Text style={styles.barText}>已抢{percent}%</Text>
    </View>
  )
}

/**
 * One colour serves both prices, and white steps in when the row names none. A former price that
 * is missing or 0 is not drawn.
 */
function PriceButton({ seckillPrice, originalPrice, btnObj }: SecKillVenueRow) {
  const { text, textColor, bgImg, priceColor: color = Colors.white } = btnObj
  // The picture comes first and is positioned absolutely, so the prices and the action lie on top
  // of it.
  return (
    <View style={styles.button}>
      <BaseImage source={bgImg} resizeMode="stretch" style={styles.ground} />
      <View style={styles.prices}>
        <Price sign="￥" value={seckillPrice} size={32} signSize={22} style={{ color }} />
        {originalPrice ? (
          <Price isStruck sign="￥" value={originalPrice} size={24} style={[styles.former, { color }]} />
        ) : null}
      </View>
      <Text style={[styles.action, { color: textColor }]}>{text}</Text>
    </View>
  )
}

interface VenueRowProps {
  row: SecKillVenueRow
  /** The slot has begun, so there is a share that is sold. */
  hasBegun: boolean
  onPress: () => void
}

/**
 * The share is made a number first: "41" gives 41, while a missing or unreadable value gives NaN
 * and so 0, an empty bar. The stamp on the picture follows `isSoldOut` and not this share, so the
 * two are independent. The tag comes last in order to lie over the picture.
 */
export function VenueRow({ row, hasBegun, onPress }: VenueRowProps) {
  return (
    <TouchableOpacity activeOpacity={0.9} style={styles.card} onPress={onPress}>
      <View style={styles.picture}>
        <BaseImage source={row.imgUrl} needDefault size={getPt(220)} />
        {row.isSoldOut && (
          <View style={styles.stamp}>
            <BaseImage source={pictures.seckillShade} style={styles.ground} />
            <Text style={styles.stampText}>已售罄</Text>
          </View>
        )}
      </View>
      <View style={styles.facts}>
        <View>
          <Text numberOfLines={1} style={styles.name}>
            {row.productName}
          </Text>
          {row.sellPoint ? (
            <Text numberOfLines={1} style={styles.point}>
              {row.sellPoint}
            </Text>
          ) : null}
        </View>
        {hasBegun ? (
          <SoldShare percent={Number(row.seckillPercentage) || 0} />
        ) : (
          <Text style={styles.interest}>{row.interestDesc}</Text>
        )}
        <PriceButton {...row} />
      </View>
      <UserTag {...row.userTagObj} />
    </TouchableOpacity>
  )
}

/**
 * `as const` keeps the literal types. As plain strings the values would not fit the style types.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const

/**
 * Some sizes depend on each other. The tag is offset by 24, the padding of the card, and has the
 * picture's corner radius of 12, so it fits into the picture's corner. The bar's text has a line
 * height of 28, the height of the bar, which centres it. The prices and the action share the strip
 * 58 to 42.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: getPt(20), padding: getPt(24) },
  picture: { ...centred, borderRadius: getPt(12), overflow: 'hidden' },
  stamp: { ...centred, position: 'absolute', width: getPt(148), height: getPt(148) },
  stampText: { fontSize: FontSizes.f28, color: Colors.white },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  facts: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.text.titleGray },
  point: { fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  interest: { fontSize: FontSizes.f22, color: Colors.priceRed },
  tag: {
    position: 'absolute',
    top: getPt(24),
    left: getPt(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(4),
    height: getPt(36),
    paddingHorizontal: getPt(10),
    borderTopLeftRadius: getPt(12),
    borderBottomRightRadius: getPt(12)
  },
  tagText: { fontSize: FontSizes.f22 },
  nearlyGone: { width: getPt(250), height: getPt(32) },
  bar: {
    width: getPt(250),
    height: getPt(28),
    borderRadius: getPt(14),
    overflow: 'hidden',
    backgroundColor: Colors.color_F3F4F5
  },
  fill: { position: 'absolute', height: '100%', borderRadius: getPt(14) },
  barText: { fontSize: FontSizes.f20, lineHeight: getPt(28), textAlign: 'center', color: Colors.priceRed },
  gone: { color: Colors.text.tipsGray, backgroundColor: '#E9E9E9' },
  button: { flexDirection: 'row', alignItems: 'center', height: getPt(80) },
  prices: { flex: 58, paddingLeft: getPt(20) },
  former: { marginTop: -getPt(8), opacity: 0.6 },
  action: { flex: 42, fontSize: FontSizes.f26, fontWeight: 'bold', textAlign: 'center' }
})
