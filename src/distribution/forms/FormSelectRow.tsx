/*
 * Draws a form line with a title on the left and an arrow on the right, with an optional sub-title
 * before the arrow. It keeps no state: the owner passes in the chosen text and learns of a press
 * through `pressCallback`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { RowBox, touchableType } from '../../kit/controls/RowBox'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, type StyleProp, StyleSheet, Text, type TextStyle } from '../../toolkit'
import { formStyles } from './formStyles'

/** The side at which the sub-title stands. */
export const subPosConf = { LEFT: 'left', RIGHT: 'right' } as const

interface FormSelectRowProps {
  title?: string
  /**
   * Has to be set for `selectObj` to show at all; otherwise the right side holds just the arrow.
   */
  showSubTitle?: boolean
  /** Without a text the sub-title asks for a choice. */
  selectObj?: { desc?: string }
  /**
   * Applied last, so it can override the sub-title's colour and even the alignment from `subPos`.
   */
  subTitleStyle?: StyleProp<TextStyle>
  subPos?: (typeof subPosConf)[keyof typeof subPosConf]
  pressCallback?: () => void
}

/** A line that leads to a choice or to another screen. */
export function FormSelectRow(props: FormSelectRowProps) {
  // An empty `desc` is treated like a missing one, because the fallback below uses `||`.
  const { title, showSubTitle, selectObj, subTitleStyle, subPos = subPosConf.RIGHT, pressCallback } = props
  return (
    <RowBox
      touchable={touchableType.BOX}
      onBoxViewPress={pressCallback}
      height={getPt(104)}
      style={[formStyles.line, formStyles.hairline]}
      rightStyle={styles.right}
      renderLeft={<Text style={formStyles.label}>{title}</Text>}
      renderRight={
        <>
          {showSubTitle && (
            <Text numberOfLines={1} style={[styles.subTitle, { textAlign: subPos }, subTitleStyle]}>
              {selectObj?.desc || '请选择'}
            </Text>
          )}
          <Image source={arrow} style={styles.arrow} />
        </>
      }
    />
  )
}

/**
 * The sub-title takes up the free width. Without it, `flex-end` is what keeps the arrow at the
 * right edge.
 */
const styles = StyleSheet.create({
  right: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: getPt(8) },
  subTitle: { flex: 1, fontSize: FontSizes.f28, color: Colors.text.tipsGray },
  arrow: { width: getPt(28), height: getPt(28) }
})
