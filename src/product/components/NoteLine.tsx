/*
 * Draws an optional tag, a text that takes the remaining width, and an optional arrow, side by
 * side. Tag and arrow stand in boxes of LINE_HEIGHT, which is also the text's line height, so they
 * stay level with its first line when it wraps. `tone` sets the tag's colours as well as the
 * text's size and grey.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, View } from '../../toolkit'
import { Arrow, LINE_HEIGHT } from './InfoRow'

/**
 * `color` is for the tag's text; whatever else an entry holds becomes style of its frame. A new
 * tone gets the smaller `aside` text, because only 'offer' is told apart there.
 */
const tones = {
  offer: { color: Colors.priceRed, borderColor: '#F9B8B8', backgroundColor: '#FFF7F7' },
  service: { color: Colors.color_20AFBA, borderColor: Colors.color_AFE6EA, backgroundColor: Colors.color_F0FAFB },
  protection: {
    color: Colors.color_F28100,
    borderColor: Colors.color_FAA42D_30,
    backgroundColor: Colors.color_FAA42D_5
  }
}

interface NoteLineProps {
  /** A text gets a border in the line's tone. */
  tag: ReactNode
  /**
   * Drawn only within a tag that is a text.
   */
  tagIcon?: string
  tone?: keyof typeof tones
  text?: string
  /**
   * Stands last in the style list, so it wins over the tone's colour; an empty one changes
   * nothing.
   */
  textColor?: string
  /**
   * How many lines the text may fill before it is cut, 1 if not given.
   */
  lines?: number
  hasArrow?: boolean
}

function Tag({ tag, tagIcon, tone = 'offer' }: NoteLineProps) {
  // A ready-made element is passed through as it is: neither tone nor icon touches it.
  if (typeof tag !== 'string') return tag
  const { color, ...frame } = tones[tone]
  return (
    <View style={[styles.tag, frame]}>
      {tagIcon ? <BaseImage source={tagIcon} size={getPt(28)} /> : null}
      <Text style={[styles.tagText, { color }]}>{tag}</Text>
    </View>
  )
}

/** An offer or a promise: a small tag, and a text behind it. */
export function NoteLine(props: NoteLineProps) {
  const { tag, tone = 'offer', text, textColor, lines = 1, hasArrow } = props
  const look = tone === 'offer' ? styles.offer : styles.aside
  return (
    <View style={styles.line}>
      {tag ? (
        <View style={styles.firstLine}>
          <Tag {...props} />
        </View>
      ) : null}
      <Text numberOfLines={lines} style={[styles.text, look, textColor ? { color: textColor } : null]}>
        {text}
      </Text>
      {hasArrow && (
        <View style={styles.firstLine}>
          <Arrow />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: getPt(12) },
  firstLine: { justifyContent: 'center', height: LINE_HEIGHT },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(4),
    height: getPt(34),
    paddingHorizontal: getPt(8),
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: getPt(6)
  },
  tagText: { fontSize: getPt(20) },
  text: { flex: 1, lineHeight: LINE_HEIGHT },
  offer: { fontSize: getPt(24), color: Colors.text.titleGray },
  aside: { fontSize: getPt(22), color: Colors.text.tipsGray }
})
