/*
 * Draws one pressable card: a picture with up to two texts below it, a title and a description.
 * Sizes arrive in design units and are converted here, and the room around the texts depends on
 * the kind of card and its width. The caller's styles are applied last, so they override the
 * card's own.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from '../../toolkit'

interface PlusVipItemProps {
  data?: { title?: string; img?: string; desc?: string }
  /** Width of the picture. Sizes are design units. */
  width?: number
  height?: number
  borderRadius?: number
  /** Most lines of the title. */
  row?: number
  /** 1 has its words closer around it. */
  cardType?: number
  wrapperStyle?: StyleProp<ViewStyle>
  titleFontStyle?: StyleProp<TextStyle>
  onPress?: () => void
}

/** The room above and below the words. */
function gapsOf(cardType: number, width: number) {
  // For the default kind a width of 200 gives 12 above and 32 below, while a width of 280 gives 20
  // and 32.
  if (cardType === 1) return { above: 14, below: 16 }
  return { above: width === 200 ? 12 : 20, below: 32 }
}

/** A picture with a title and a line about it. */
export function PlusVipItem(props: PlusVipItemProps) {
  const { data: { img, title, desc } = {}, width = 280, height = 280, borderRadius = 12, row = 1, cardType = 2 } = props
  // The picture is required: a title or description alone draws nothing.
  if (!img) return null
  // Without any words both gaps are zero, so that the card ends exactly at the picture's lower
  // edge.
  const { above, below } = title || desc ? gapsOf(cardType, width) : { above: 0, below: 0 }
  const picture = { width: getPt(width), height: getPt(height), borderRadius: getPt(borderRadius) }
  return (
    <PressArea
      style={[styles.card, { width: picture.width, paddingBottom: getPt(below) }, props.wrapperStyle]}
      onPress={props.onPress}
    >
      <BaseImage source={img} resizeMode="cover" style={[picture, { marginBottom: getPt(above) }]} />
      {title ? (
        <Text numberOfLines={row} style={[styles.title, Boolean(desc) && styles.aboveDesc, props.titleFontStyle]}>
          {title}
        </Text>
      ) : null}
      {desc ? (
        <Text numberOfLines={1} style={styles.desc}>
          {desc}
        </Text>
      ) : null}
    </PressArea>
  )
}

/**
 * Keeps both texts inside the card's width, with the same inset on either side.
 */
const words = { maxWidth: '100%', paddingHorizontal: getPt(16) } as const

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.white },
  title: { ...words, fontSize: FontSizes.f28, color: Colors.text.titleGray },
  aboveDesc: { marginBottom: getPt(6) },
  desc: { ...words, fontSize: FontSizes.f22, color: Colors.text.tipsGray }
})
