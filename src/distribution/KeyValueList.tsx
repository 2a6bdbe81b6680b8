/*
 * Draws an optional title and, below it, one line per entry: a label, its value and, where
 * `operate` has text, a button. It holds no state; a press hands the entry's value back to the
 * entry's own callback.
 */
import { Colors } from '../foundation/theme/Colors'
import { FontSizes } from '../foundation/theme/FontSizes'
import { getPt } from '../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View } from '../toolkit'

export interface KeyValueObj {
  /**
   * Serves both as the label and as the React key, so it has to be unique within a list.
   */
  key: string
  value: string
  /** A button at the end of the line. */
  operate?: string
  /**
   * Receives the `value` of its own line, so one handler can serve several lines. Without
   * `operate` there is no button to call it.
   */
  onOperationPress?: (value: string) => void
}

interface KeyValueListProps {
  title?: string
  /** Stands behind each label. */
  separator?: string
  list?: KeyValueObj[]
  /**
   * Placed after the built-in styles, so a property set here wins and the others stay.
   */
  styleConf?: Partial<Record<'label' | 'value' | 'operateBtn', StyleProp<TextStyle>>>
}

export function KeyValueList({ title, separator = '', list, styleConf }: KeyValueListProps) {
  // A missing list draws nothing, title included, while an empty array still draws the title.
  if (!list) return null
  return (
    <View style={styles.list}>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {list.map(({ key, value, operate, onOperationPress }) => (
        <View key={key} style={styles.line}>
          <Text style={[styles.label, styleConf?.label]}>{key + separator}</Text>
          <Text style={[styles.value, styleConf?.value]}>{value}</Text>
          {operate ? (
            <TouchableOpacity hitSlop={getPt(60)} onPress={() => onOperationPress?.(value)}>
              <Text style={[styles.operate, styleConf?.operateBtn]}>{operate}</Text>
            </TouchableOpacity>
          ) : null}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: getPt(24) },
  title: { fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray },
  line: { flexDirection: 'row' },
  label: { fontSize: FontSizes.f26, color: Colors.text.tipsGray },
  value: { flex: 1, fontSize: FontSizes.f26, color: Colors.text.titleGray },
  operate: { fontSize: FontSizes.f26, color: Colors.brand }
})
