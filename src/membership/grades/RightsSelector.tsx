/*
 * The parent owns the choice. A press or a settled drag only reports an index through `onChange`;
 * once the parent passes it back as `current`, the effect scrolls the strip to it. Offsets and
 * indexes convert into each other by the width of one item.
 */
import { useLayoutEffect, useRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import {
  Image,
  type ScrollEvent,
  ScrollView,
  type ScrollViewRef,
  StyleSheet,
  Text,
  TouchableOpacity
} from '../../toolkit'
import type { RightDefinition } from './MemberRightsTable'

/**
 * The item style and the scroll arithmetic must share this width, or the strip would rest between
 * items.
 */
const ITEM_WIDTH = getPt(204)

interface RightsSelectorProps {
  rightsList: RightDefinition[]
  current: number
  onChange: (index: number) => void
}

/** A strip of rights with the chosen one in the middle. A drag chooses the one that comes to rest nearest to it. */
export function RightsSelector({ rightsList, current, onChange }: RightsSelectorProps) {
  const strip = useRef<ScrollViewRef>(null)
  // False only until the first positioning, which therefore jumps instead of sliding.
  const hasStarted = useRef(false)

  // A layout effect runs before the paint, so the strip is not first seen at offset 0.
  useLayoutEffect(() => {
    strip.current?.scrollTo({ x: current * ITEM_WIDTH, animated: hasStarted.current })
    hasStarted.current = true
  }, [current])

  const scrollEnd = ({ nativeEvent }: ScrollEvent) => {
    // An offset of 2.6 widths rounds to 3; in a list of three items the next line brings that down
    // to 2, the last index.
    const nearest = Math.round(nativeEvent.contentOffset.x / ITEM_WIDTH)
    const index = Math.min(Math.max(nearest, 0), rightsList.length - 1)
    // With an unchanged index the effect would not run, so the strip is brought back to the middle
    // of the item here.
    if (index === current) strip.current?.scrollTo({ x: index * ITEM_WIDTH, animated: true })
    else onChange(index)
  }
  return (
    <ScrollView ref={strip} horizontal bounces={false} contentContainerStyle={styles.strip} onSettled={scrollEnd}>
      {rightsList.map(({ key, title, activeImg }, index) => (
        <TouchableOpacity
          key={key}
          role="tab"
          aria-selected={index === current}
          style={[styles.item, index !== current && styles.faint]}
          onPress={() => onChange(index)}
        >
          <Image source={activeImg} style={styles.icon} />
          <Text style={[styles.title, index === current && styles.bold]}>{title}</Text>
        </TouchableOpacity>
      ))}
    </ScrollView>
  )
}

/**
 * The side padding centres the first and last items too: 273 + 204 + 273 is 750, so in a strip of
 * 750 units item i is centred at offset i times the item width.
 */
const styles = StyleSheet.create({
  strip: { paddingHorizontal: getPt(273) },
  item: { alignItems: 'center', gap: getPt(16), width: ITEM_WIDTH, paddingTop: getPt(44) },
  faint: { opacity: 0.4 },
  icon: { width: getPt(108), height: getPt(108) },
  title: { fontSize: FontSizes.f28, color: Colors.white },
  bold: { fontWeight: 'bold' }
})
