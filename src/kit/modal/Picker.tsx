/*
 * Turns a list of ways into a row of touchable icons with labels, spaced evenly across the width.
 * It keeps no state: a press runs the handler that came with the entry, and what happens then is
 * up to the owner of the list.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { type ImageSource, type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'
import { BaseImage } from '../images/BaseImage'

export interface ShareWay {
  /**
   * Serves as the React key as well as the label, so no two ways in one row may have the same
   * text.
   */
  desc: string
  img: ImageSource
  onPress: () => void
}

interface PickerProps {
  ways: ShareWay[]
  iconSize?: number
  style?: StyleProp<ViewStyle>
}

/** A row of ways to share, each an icon over its name. */
export function Picker({ ways, iconSize = getPt(94), style }: PickerProps) {
  return (
    <View style={[styles.row, style]}>
      {ways.map(({ desc, img, onPress }) => (
        <CenterTouchable key={desc} hitSlop={getPt(20)} onPress={onPress}>
          <BaseImage source={img} size={iconSize} />
          <Text style={styles.label}>{desc}</Text>
        </CenterTouchable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', height: getPt(244) },
  label: { marginTop: getPt(16), fontSize: FontSizes.f24, color: Colors.text.contentGray }
})
