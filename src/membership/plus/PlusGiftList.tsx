/*
 * Lays out gifts by their number: up to three share a row, and from four on they sit in a strip
 * that scrolls sideways. The table at the end gives the styles of the tile and its words for each
 * number. A press goes to the caller's handler or, without one, to `openPrivilege`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { PlusPrivilegeItem } from './NewPlusMemberHandler'
import { openPrivilege } from './openPrivilege'

const TRIAL_GIFT = 1
/**
 * Also the key of the last arrangement. Raising it to 5 would leave a list of four without an
 * entry, and so without a tile width.
 */
const SCROLLS_FROM = 4

interface PlusGiftListProps {
  list?: PlusPrivilegeItem[]
  pressEnable?: boolean
  /** The gifts of an upgrade have no second line, and those of the trial membership are marked. */
  isUpgrade?: boolean
  /** Takes the place of following the gift's link. */
  onItemPress?: (item: PlusPrivilegeItem) => void
}

/** A strip of gifts, for a dark ground. */
export function PlusGiftList({ list, pressEnable = true, isUpgrade, onItemPress = openPrivilege }: PlusGiftListProps) {
  if (!list?.length) return null
  // Seven gifts look up min(7, 4), the entry for the scrolling strip, as do all longer lists.
  const { tile, words, isCentred } = arrangements[Math.min(list.length, SCROLLS_FROM)] ?? {}
  const align = isCentred && styles.centred
  // Outside an upgrade no gift is marked, whatever its type.
  const isTrial = (item: PlusPrivilegeItem) => isUpgrade && item.receivePrivilegeType === TRIAL_GIFT
  // Keys are positions, so two gifts with the same name or icon do not clash. A trial gift that
  // stands alone gets a left padding of 68, because the label in its corner is 56 wide and would
  // otherwise touch the icon.
  const tiles = list.map((item, index) => (
    <TouchableOpacity
      key={index}
      disabled={!pressEnable}
      style={[styles.tile, tile, list.length === 1 && isTrial(item) && styles.besideTrial]}
      onPress={() => onItemPress(item)}
    >
      <BaseImage source={{ uri: item.icon }} size={getPt(52)} />
      <View style={words}>
        <Text numberOfLines={1} style={[styles.name, align]}>
          {item.resourceMainName}
        </Text>
        {!isUpgrade && (
          <Text numberOfLines={1} style={[styles.second, align]}>
            {item.resourceViceName}
          </Text>
        )}
      </View>
      {isTrial(item) && <Image source={pictures.trialLabel} accessibilityLabel="体验" style={styles.trial} />}
    </TouchableOpacity>
  ))
  // Tiles in a row share its width through `flex`; those in the strip have a fixed width, since
  // scrolling content has no width to share out.
  if (list.length < SCROLLS_FROM) return <View style={styles.line}>{tiles}</View>
  return (
    <ScrollView horizontal contentContainerStyle={styles.strip}>
      {tiles}
    </ScrollView>
  )
}

/**
 * `arrangements` reads these styles while the module loads and so has to come after them. The
 * component above reads both only when it draws. In a tile's style list the arrangement follows
 * `tile`, which is how a single gift gets height 96 in place of 162.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: getPt(10) },
  strip: { gap: getPt(8) },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(10),
    height: getPt(162),
    paddingHorizontal: getPt(8),
    borderRadius: getPt(8),
    overflow: 'hidden',
    backgroundColor: 'rgba(251, 240, 236, 0.05)'
  },
  whole: { flex: 1, flexDirection: 'row', height: getPt(96), paddingHorizontal: getPt(24) },
  besideTrial: { paddingLeft: getPt(68) },
  half: { flex: 1, flexDirection: 'row' },
  third: { flex: 1 },
  scrolling: { width: getPt(1196 / 7) },
  apart: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: getPt(16) },
  beside: { width: getPt(208) },
  below: { alignSelf: 'stretch' },
  centred: { textAlign: 'center' },
  name: { fontSize: FontSizes.f24, fontWeight: 'bold', color: Colors.white },
  second: { flexShrink: 1, fontSize: getPt(20), color: Colors.text.tipsGrayLight },
  trial: { position: 'absolute', top: 0, left: 0, width: getPt(56), height: getPt(28) }
})

/** By the number of gifts. */
const arrangements: Record<number, { tile: object; words: object; isCentred?: boolean }> = {
  1: { tile: styles.whole, words: styles.apart },
  2: { tile: styles.half, words: styles.beside },
  3: { tile: styles.third, words: styles.below, isCentred: true },
  [SCROLLS_FROM]: { tile: styles.scrolling, words: styles.below, isCentred: true }
}
