import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from '../../toolkit'
import { Pager } from '../../toolkit/Pager'

interface RollingHintsProps {
  hints: string[]
  /** Called with the place of the hint that comes into view. */
  onTurn: (index: number) => void
  textStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

const HINT_TIME = 3000

/** Words to search for that turn over by themselves, one after the other. */
export function RollingHints({ hints, onTurn, textStyle, style }: RollingHintsProps) {
  return (
    <Pager vertical loop autoplay={HINT_TIME} scrollEnabled={false} style={style} onPageSelected={onTurn}>
      {hints.map((hint, index) => (
        <View key={index} style={styles.hint}>
          <Text numberOfLines={1} style={[styles.text, textStyle]}>
            {hint}
          </Text>
        </View>
      ))}
    </Pager>
  )
}

const styles = StyleSheet.create({
  hint: { flex: 1, justifyContent: 'center' },
  text: { fontSize: FontSizes.f26, color: Colors.text.tipsGrayLight }
})
