/*
 * Draws a round button with an image and one line of text at a fixed place over the page. A press
 * first reports the button's name and layout, then unpacks the content and opens the action in it.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { WidgetLink } from '../../foundation/types'
import { BaseImage } from '../../kit/images/BaseImage'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { readRecord } from '../model/attributes'
import { openAction } from '../openAction'

interface HoverButtonProps {
  image?: string
  name?: string
  /** JSON text of a WidgetLink, and its link is the JSON text of an ActionInfo. */
  content?: string
  layoutId?: number
}

/** The round button that a layout may put over its page. */
export function HoverButton({ image, name, content, layoutId }: HoverButtonProps) {
  const open = () => {
    // A layout id that is missing or 0 goes out as the text 'undefined'.
    const value = { button_name: name, featurepage_id: layoutId || 'undefined' }
    // Reported before the content is read, so a press counts even when there is nothing to open.
    reportClick(categoryConf.WIDGET_CONTAINER_HOVER_BUTTON, value)
    // The content is unpacked in two steps: readRecord turns the outer JSON into a record, and its
    // link, still JSON text, goes to openAction. Content that is absent or unreadable gives no
    // link.
    openAction(readRecord<WidgetLink>(content)?.link)
  }
  return (
    <TouchableOpacity style={styles.button} onPress={open}>
      <BaseImage source={{ uri: image }} size={getPt(44)} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: getPt(20),
    bottom: getPt(200),
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(88),
    height: getPt(88),
    borderRadius: getPt(44),
    backgroundColor: Colors.transparent60
  },
  name: { color: Colors.white, fontSize: FontSizes.f16, letterSpacing: getPt(-0.6) }
})
