import { Colors } from '../foundation/theme/Colors'
import { getPt } from '../foundation/theme/Theme'
import { RowBox } from '../kit/controls/RowBox'
import { BaseImage } from '../kit/images/BaseImage'
import arrow from '../sources/icons/arrow-right.svg'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from '../toolkit'

interface ChoiceLineProps {
  title: string
  choice?: string
  /** Stands in grey while nothing is chosen. */
  placeholder: string
  /** A longer choice is cut. */
  maxWidth?: number
  /** Without it the line has no arrow and takes no press. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A line of an order that names a choice and opens it. */
export function ChoiceLine({ title, choice, placeholder, maxWidth, onPress, style }: ChoiceLineProps) {
  return (
    <RowBox
      height={getPt(100)}
      bgColor="transparent"
      touchable={onPress ? 'box' : 'none'}
      onBoxViewPress={onPress}
      style={[styles.line, style]}
      rightStyle={styles.right}
      renderLeft={<Text style={styles.text}>{title}</Text>}
      renderRight={
        <>
          <Text numberOfLines={1} style={[styles.text, { maxWidth }, !choice && styles.empty]}>
            {choice || placeholder}
          </Text>
          {onPress && <BaseImage source={arrow} size={getPt(28)} style={styles.arrow} />}
        </>
      }
    />
  )
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: getPt(24) },
  right: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: getPt(28), color: Colors.text.titleGray },
  empty: { color: Colors.text.tipsGray },
  arrow: { marginLeft: getPt(8) }
})
