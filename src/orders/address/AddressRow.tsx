/*
 * Holds the building blocks that show an address outside the form: a full row with icon, bold
 * line, description and tips, a low row with the description alone, and the tag of the default
 * address. They draw their props and keep no state. The address list borrows the tag, and the
 * order's address block uses both rows as well as the compact height.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { type ImageSource, StyleSheet, Text, View } from '../../toolkit'

interface AddressRowProps {
  /**
   * Drawn at iconSize, which is 32 unless the caller says otherwise.
   */
  icon?: ImageSource
  /** In design units. */
  iconSize?: number
  title?: string
  /** Follows the title in red. */
  suffixTitle?: string
  phone?: string
  isDefault?: boolean
  desc?: string
  tips?: string
  /** "address" keeps the title narrow, so that the phone keeps its place. */
  type?: string
}

/** An icon beside a bold line and a description: an address, or the status of an order. */
export function AddressRow(props: AddressRowProps) {
  // Optional texts are tested with a ternary, so an empty string gives null and is not handed to a
  // View as a bare child. For the boolean isDefault a plain && is enough.
  const { icon, iconSize = 32, title, suffixTitle, phone, isDefault, desc, tips, type } = props
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <BaseImage source={icon} size={getPt(iconSize)} />
        <View style={styles.lines}>
          <View style={styles.head}>
            <Text numberOfLines={2} style={[styles.bold, styles.title, type === 'address' && styles.narrow]}>
              {title}
              {suffixTitle ? <Text style={styles.red}>{suffixTitle}</Text> : null}
            </Text>
            {phone ? (
              <Text numberOfLines={1} style={styles.bold}>
                {phone}
              </Text>
            ) : null}
            {isDefault && <DefaultAddressTag />}
          </View>
          {desc ? <Text style={styles.desc}>{desc}</Text> : null}
        </View>
      </View>
      {tips ? <Text style={[styles.tips, styles.red]}>{tips}</Text> : null}
    </View>
  )
}

/** An address in one low line. */
export function IconDescRow({ icon, desc }: Pick<AddressRowProps, 'icon' | 'desc'>) {
  // The icon size is fixed here, and the description is cut after two lines so that it fits the
  // fixed height.
  return (
    <View style={[styles.row, styles.compact]}>
      <BaseImage source={icon} size={getPt(56)} />
      <Text numberOfLines={2} style={styles.compactDesc}>
        {desc}
      </Text>
    </View>
  )
}

export function DefaultAddressTag() {
  return (
    <View style={styles.tag}>
      <Text style={styles.tagText}>默认地址</Text>
    </View>
  )
}

/**
 * Shared with the order block, whose add box takes the same height in its mini form. It must be
 * set before the styles below, which read it as the module loads.
 */
export const COMPACT_HEIGHT = getPt(116)

/**
 * The left margin of the tips is 80, which is an icon of 56 plus the gap of 24. They line up with
 * the text above only at that icon size.
 */
const styles = StyleSheet.create({
  block: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(24) },
  lines: { flexShrink: 1, gap: getPt(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), maxWidth: getPt(580) },
  bold: { fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  title: { flexShrink: 1 },
  narrow: { maxWidth: getPt(140) },
  red: { color: Colors.priceRed },
  desc: { maxWidth: getPt(554), fontSize: FontSizes.f24, lineHeight: getPt(36), color: Colors.text.tipsGray },
  tips: { marginTop: getPt(16), marginLeft: getPt(80), fontSize: FontSizes.f22 },
  compact: { height: COMPACT_HEIGHT, paddingHorizontal: getPt(40), backgroundColor: Colors.white },
  compactDesc: { flex: 1, fontSize: FontSizes.f24, color: Colors.text.titleGray },
  tag: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(100),
    height: getPt(30),
    borderRadius: getPt(6),
    backgroundColor: Colors.color_5FD1DB
  },
  tagText: { fontSize: FontSizes.f20, lineHeight: getPt(30), color: Colors.white }
})
