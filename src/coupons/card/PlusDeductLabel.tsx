/*
 * Lays out a small label in one row: the members' mark, a coin and a text, of which the first two
 * can be left out. It keeps no state, and a press goes straight to the owner's handler.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import plainMark from '../../sources/icons/member-mark.svg'
import edgeMark from '../../sources/icons/member-mark-edge.svg'
import { type ImageStyle, type StyleProp, StyleSheet, Text, type ViewStyle } from '../../toolkit'

interface PlusDeductLabelProps {
  plusText?: string
  /**
   * Shown unless it is explicitly false, while the coin has to be asked for.
   */
  showPlusIcon?: boolean
  showLanCoin?: boolean
  /** With it the members' mark stands free; without, it is the label's left edge. */
  imageStyle?: StyleProp<ImageStyle>
  /** In points. */
  fontSize?: number
  /**
   * Applied after the label's own style, so it can override the colour, radius or height.
   */
  style?: StyleProp<ViewStyle>
  /**
   * Called without the press event, so a handler with optional parameters can't mistake the event
   * for one of them.
   */
  onDeductLabelPress?: () => void
}

/** A small gold note of what the membership or coins take off. */
export function PlusDeductLabel(props: PlusDeductLabelProps) {
  const { plusText, showPlusIcon = true, showLanCoin, imageStyle, fontSize = FontSizes.f20, onDeductLabelPress } = props
  return (
    <PressArea style={[styles.label, props.style]} onPress={onDeductLabelPress && (() => onDeductLabelPress())}>
      {showPlusIcon && <BaseImage source={imageStyle ? plainMark : edgeMark} style={[styles.mark, imageStyle]} />}
      {showLanCoin && <BaseImage source={pictures.productCoin} size={getPt(24)} style={styles.coin} />}
      <Text numberOfLines={1} style={[styles.text, { fontSize }]}>
        {plusText}
      </Text>
    </PressArea>
  )
}

/**
 * The mark is as high as the label's least height, so as an edge it fills a label of one line. The
 * coin's negative margin takes back 4 of the text's 8 in padding.
 */
const styles = StyleSheet.create({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: getPt(32),
    borderRadius: getPt(6),
    backgroundColor: Colors.color_F8E3D7
  },
  mark: { width: getPt(54), height: getPt(32) },
  coin: { marginLeft: getPt(8), marginRight: -getPt(4) },
  text: { flexShrink: 1, paddingHorizontal: getPt(8), color: Colors.color_563918 }
})
