import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { Theme } from '../../foundation/theme/Theme'
import type { WidgetLink } from '../../foundation/types'
import { BaseImage } from '../../kit/images/BaseImage'
import { CatogoryEntry, NewStatisticsEvent, statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { readRecord } from '../model/attributes'
import { openAction } from '../openAction'

export interface HoverButtonProps {
  image?: string
  name?: string
  /** JSON text of a WidgetLink, and its link is the JSON text of an ActionInfo. */
  content?: string
  layoutId?: number
}

/** The round button that a layout may put over its page. */
export function HoverButton({ image, name, content, layoutId }: HoverButtonProps) {
  const open = () => {
    const value = { button_name: name, featurepage_id: layoutId || 'undefined' }
    statisticsReporter.report(new NewStatisticsEvent(CatogoryEntry.WIDGET_CONTAINER_HOVER_BUTTON, 'click', null, value))
    openAction(readRecord<WidgetLink>(content)?.link)
  }
  return (
    <TouchableOpacity style={styles.button} onPress={open}>
      <BaseImage source={{ uri: image }} size={Theme.getUIPt(44)} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: Theme.getUIPt(20),
    bottom: Theme.getUIPt(200),
    alignItems: 'center',
    justifyContent: 'center',
    width: Theme.getUIPt(88),
    height: Theme.getUIPt(88),
    borderRadius: Theme.getUIPt(44),
    backgroundColor: Colors.transparent60
  },
  name: { color: Colors.white, fontSize: FontSizes.f16, letterSpacing: Theme.getUIPt(-0.6) }
})
