/*
 * Draws a card with an optional title, an optional line of links and a wrapping grid of entries.
 * Links and entries have the same type, pass through the same filter for hidden ones and report to
 * the same onPress, which gets the whole entry. The card decides nothing about where a press leads
 * or how a count looks: the owner supplies both.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { _getOrderCard } from '../entryIcons'
import type { MineEntry } from '../mineEntries'

export type EntryPress = (entry: MineEntry) => void

interface EntryCardProps {
  title?: string
  /** In a line above the entries. */
  links?: MineEntry[]
  entries: MineEntry[]
  /** Over an entry's picture, while it has a count. */
  renderMark?: (entry: MineEntry) => ReactNode
  onPress: EntryPress
}

/**
 * An entry without the hidden field counts as shown.
 */
const shown = (entries: MineEntry[]) => entries.filter(({ hidden }) => !hidden)

/**
 * The filter runs before map, so index counts visible links only. If the first of three links is
 * hidden, the second gets index 0 and no divider at its left edge.
 */
function Links({ links, onPress }: { links: MineEntry[]; onPress: EntryPress }) {
  // The icon serves as both key and picture name, so it must be unique within the line. A number
  // of 0 is left out; the explicit null keeps a bare 0 from being rendered outside a Text.
  return (
    <View style={styles.links}>
      {shown(links).map((link, index) => (
        <TouchableOpacity key={link.icon} style={styles.link} onPress={() => onPress(link)}>
          {index > 0 && <View style={styles.divider} />}
          <Image source={_getOrderCard[link.icon]} style={styles.linkIcon} />
          <Text style={styles.linkTitle}>{link.title}</Text>
          {link.number ? <Text style={styles.number}>{link.number}</Text> : null}
        </TouchableOpacity>
      ))}
    </View>
  )
}

/** A white card with five entries in each row. */
export function EntryCard({ title, links, entries, renderMark, onPress }: EntryCardProps) {
  // A count may be a number or a text such as "99+". With 0 or no count renderMark isn't called,
  // and a card without renderMark shows the plain icon.
  return (
    <View style={styles.card}>
      {title && <Text style={styles.title}>{title}</Text>}
      {links && <Links links={links} onPress={onPress} />}
      <View style={styles.entries}>
        {shown(entries).map((entry) => (
          <TouchableOpacity key={entry.icon} style={styles.entry} onPress={() => onPress(entry)}>
            <View>
              <Image source={_getOrderCard[entry.icon]} style={styles.icon} />
              {entry.count ? renderMark?.(entry) : null}
            </View>
            <Text style={styles.entryTitle}>{entry.title}</Text>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  )
}

/**
 * Entries are 20% wide, so seven of them make a row of five and a row of two that starts at the
 * left. The icon's margin of 6 on each side makes a 72 wide area around the 60 wide picture, and a
 * mark is placed within that area.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: getPt(20),
    marginBottom: getPt(16),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  title: {
    marginTop: getPt(28),
    marginLeft: getPt(28),
    fontSize: FontSizes.f30,
    fontWeight: '600',
    color: Colors.text.titleGray
  },
  links: {
    flexDirection: 'row',
    marginHorizontal: getPt(22),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.color_EEEEEE
  },
  link: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(8),
    height: getPt(92)
  },
  divider: {
    position: 'absolute',
    left: 0,
    width: StyleSheet.hairlineWidth,
    height: getPt(28),
    backgroundColor: Colors.color_E6E6E6
  },
  linkIcon: { width: getPt(40), height: getPt(40) },
  linkTitle: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  number: { fontSize: FontSizes.f26, fontWeight: '600', color: Colors.priceRed },
  entries: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: getPt(28),
    paddingTop: getPt(32),
    paddingBottom: getPt(28)
  },
  entry: { alignItems: 'center', width: '20%' },
  icon: { width: getPt(60), height: getPt(60), margin: getPt(6) },
  entryTitle: { marginTop: getPt(4), fontSize: FontSizes.f24, color: Colors.contentGray }
})
