/*
 * Draws one product of a treasure hunt: photo, name, a line of description or code count, the
 * price button and, where the row asks for it, the invitation progress. Everything comes from the
 * prepared row and the status of the whole hunt; the card keeps no state and hands presses to its
 * two callbacks. The status decides on the cover over the photo and the number of participants,
 * while the row decides on the rest.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { hasStarted, isJoined, isOver, type LancoinLotteryRow } from './huntRows'
import { InviteProgress } from './InviteProgress'

interface HuntCardProps {
  row: LancoinLotteryRow
  /** The state of the whole hunt. */
  status?: number
  /**
   * Called even when the row can't be pressed, so the receiver has to check canPress itself.
   */
  onPress: () => void
  onInvite: () => void
}

/**
 * The picture lies under both halves, but only the right one, with the text, reacts to a press.
 * The prices at the left are plain views.
 */
function PriceButton({ row, onPress }: Pick<HuntCardProps, 'row' | 'onPress'>) {
  // A row that can't be pressed loses its arrow and its text takes the row's opacity. The
  // touchable is not disabled, so that a press can still be answered, for example with the
  // reminder.
  const { canPress, buttonDecColor: color } = row
  // Four characters keep the normal size; from five on the text gets smaller, to fit the fixed
  // width beside its arrow.
  const isLong = row.buttonDec.length > 4
  return (
    <View style={styles.priceButton}>
      <Image source={row.buttonBg} resizeMode="stretch" style={styles.buttonGround} />
      <View style={styles.prices}>
        <View style={styles.winningPrice}>
          <Price value={row.price} size={34} signSize={22} style={styles.white} />
          <Text style={[styles.priceName, styles.white]}>中奖价</Text>
        </View>
        <Price value={row.oldPrice} size={20} isStruck style={styles.oldPrice} />
      </View>
      <TouchableOpacity style={styles.action} onPress={onPress}>
        <Text style={[styles.actionText, isLong && styles.small, { color, opacity: canPress ? 1 : row.opacity }]}>
          {row.buttonDec}
        </Text>
        {canPress && <Image source={arrow} style={[styles.arrow, { tintColor: color }]} />}
      </TouchableOpacity>
    </View>
  )
}

export function HuntCard({ row, status, onPress, onInvite }: HuntCardProps) {
  // Number() lets the count be a text or be missing: '3' gives true, while '0' and undefined (NaN)
  // give false, and then the description is shown.
  const holdsCodes = Number(row.codeNum) > 0
  // The joined badge comes last and is positioned absolutely, so it is painted over the photo's
  // corner without moving the content. The card's hidden overflow cuts it to the rounded corner.
  return (
    <View testID="hunt-product" style={styles.card}>
      <View style={styles.product}>
        <View style={styles.photo}>
          <BaseImage source={row.imgUrl} size={PHOTO} needDefault style={{ opacity: row.opacity }} />
          {isOver(status) && (
            <View style={styles.cover}>
              <Text style={[styles.coverText, styles.white]}>已结束</Text>
            </View>
          )}
        </View>
        <View style={styles.facts}>
          <Text numberOfLines={2} style={styles.name}>
            {row.name}
          </Text>
          <Text numberOfLines={1} style={[styles.desc, holdsCodes && styles.codes]}>
            {holdsCodes ? readable`当前兑奖码数量：${row.codeNum}` : row.desc}
          </Text>
          <PriceButton row={row} onPress={onPress} />
          {hasStarted(status) && <Text style={styles.joined}>{readable`${row.joinNum}人已参与`}</Text>}
        </View>
      </View>
      {row.showInviteProgress && <InviteProgress row={row} onInvite={onInvite} />}
      {isJoined(row) && <Image source={pictures.huntJoined} accessibilityLabel="已参与" style={styles.badge} />}
    </View>
  )
}

/**
 * The module has finished loading when a card first renders, so this may stand below its use.
 */
const PHOTO = getPt(220)

/**
 * The photo centres its children, which also places the absolute cover in its middle; a radius of
 * half of 132 makes that a circle. The facts stretch to the height of the product row, and the
 * automatic top margin of the price button takes up the spare space, so the button sits low even
 * beside a short name.
 */
const styles = StyleSheet.create({
  card: { padding: getPt(20), borderRadius: getPt(16), overflow: 'hidden', backgroundColor: Colors.white },
  badge: { position: 'absolute', top: 0, left: 0, width: getPt(104), height: getPt(40) },
  product: { flexDirection: 'row', alignItems: 'center', gap: getPt(20) },
  photo: { alignItems: 'center', justifyContent: 'center', borderRadius: getPt(12), overflow: 'hidden' },
  cover: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(132),
    height: getPt(132),
    borderRadius: getPt(66),
    backgroundColor: Colors.transparent40
  },
  coverText: { fontSize: FontSizes.f28, fontWeight: '500' },
  white: { color: Colors.white },
  facts: { flex: 1, alignSelf: 'stretch' },
  name: { fontSize: FontSizes.f28, lineHeight: getPt(38), fontWeight: '500', color: Colors.text.titleGray },
  desc: { marginTop: getPt(6), marginBottom: getPt(14), fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  codes: { color: Colors.color_CE8333 },
  priceButton: { flexDirection: 'row', height: getPt(84), marginTop: 'auto' },
  buttonGround: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  prices: { flex: 1, justifyContent: 'center', paddingLeft: getPt(18) },
  winningPrice: { flexDirection: 'row', alignItems: 'baseline', gap: getPt(6) },
  priceName: { fontSize: FontSizes.f20 },
  oldPrice: { marginTop: -getPt(6), marginBottom: getPt(4), color: Colors.white, opacity: 0.8 },
  action: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', width: getPt(196) },
  actionText: { fontSize: FontSizes.f26, fontWeight: 'bold' },
  small: { marginLeft: getPt(6), fontSize: FontSizes.f24 },
  arrow: { width: getPt(24), height: getPt(24), marginRight: -getPt(8) },
  joined: { marginTop: getPt(8), fontSize: FontSizes.f22, textAlign: 'right', color: Colors.text.tipsGray }
})
