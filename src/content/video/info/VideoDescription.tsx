/*
 * Shows a video's text folded to two lines or whole in a scrolling box, with a button to switch
 * between them. The parent owns isFolded; only the need for the button is found out here, by
 * measuring the folded text. While the whole text is touched, WholeText has the page's own
 * scrolling switched off.
 */
import { useEffect, useRef, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { type LayoutChangeEvent, ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'

interface VideoDescriptionProps {
  text: string
  isFolded: boolean
  onToggle: () => void
  changePageScrollEnabled: (isEnabled: boolean) => void
}

/**
 * Lies between one line and two: with a line height of 42, one line stays under 46 and two, at 84,
 * pass it.
 */
const ONE_LINE = getPt(46)
const PAGING_RETURNS_AFTER = 200

/** A finger that scrolls the text doesn't turn the feed's page. */
function WholeText({ text, changePageScrollEnabled }: Pick<VideoDescriptionProps, 'text' | 'changePageScrollEnabled'>) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(
    () => () => {
      // Folding may remove the text in the middle of a touch. Paging is then given back at once,
      // or the feed would stay locked.
      clearTimeout(timer.current)
      changePageScrollEnabled(true)
    },
    [changePageScrollEnabled]
  )
  const hold = () => {
    // A new touch within the 200 ms cancels the pending return, which would otherwise free the
    // paging under the finger.
    clearTimeout(timer.current)
    changePageScrollEnabled(false)
  }
  const letGo = () => {
    clearTimeout(timer.current)
    // The last argument is handed on by setTimeout, so this calls changePageScrollEnabled(true).
    timer.current = setTimeout(changePageScrollEnabled, PAGING_RETURNS_AFTER, true)
  }
  return (
    <ScrollView style={styles.whole} onTouchStart={hold} onTouchEnd={letGo} onTouchCancel={letGo}>
      <Text style={styles.text}>{text}</Text>
    </ScrollView>
  )
}

/** Two lines, or all of it. */
export function VideoDescription({ isFolded, onToggle, ...rest }: VideoDescriptionProps) {
  const [showFoldButton, setShowFoldButton] = useState(false)
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    // Only ever switched on: the whole text isn't measured, and the button has to stay there to
    // fold it again.
    if (nativeEvent.layout.height > ONE_LINE) setShowFoldButton(true)
  }
  return (
    <View style={isFolded && styles.row}>
      {isFolded ? (
        <Text numberOfLines={2} style={[styles.text, styles.folded]} onLayout={measure}>
          {rest.text}
        </Text>
      ) : (
        <WholeText {...rest} />
      )}
      {showFoldButton && (
        <TouchableOpacity role="button" hitSlop={getPt(16)} style={styles.button} onPress={onToggle}>
          <Text style={[styles.text, styles.control]}>{isFolded ? '展开' : '收起'}</Text>
        </TouchableOpacity>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: getPt(12) },
  text: { fontSize: FontSizes.f28, lineHeight: getPt(42), color: Colors.white },
  folded: { flex: 1 },
  // A low screen has less room.
  whole: { maxHeight: Math.min(getPt(900), screen.height * 0.55) },
  button: { alignSelf: 'flex-end' },
  control: { fontWeight: 'bold' }
})
