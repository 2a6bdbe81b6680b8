import type { ReactNode } from 'react'
import { Colors } from '../foundation/theme/Colors'
import { FontSizes } from '../foundation/theme/FontSizes'
import { getPt } from '../foundation/theme/Theme'
import { PressArea } from '../kit/controls/PressArea'
import { BaseImage } from '../kit/images/BaseImage'
import arrow from '../sources/icons/arrow-right.svg'
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../toolkit'

export interface BlockHeaderProps {
  title?: string
  titleColor?: string
  subTitle?: string
  subTitleColor?: string
  moreDesc?: string
  moreDescColor?: string
  /** Takes the place of the text on the right and its arrow. */
  moreImage?: string
  onTitlePress?: () => void
  onSubTitlePress?: () => void
  onMorePress?: () => void
  /** They follow the titles. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

function More({ moreDesc, moreDescColor, moreImage, onMorePress }: BlockHeaderProps) {
  if (!moreImage && !moreDesc) return null
  const color = moreDescColor || Colors.text.tipsGray
  return (
    <PressArea style={styles.more} hitSlop={getPt(20)} accessibilityLabel={moreDesc || '更多'} onPress={onMorePress}>
      {moreImage ? (
        <BaseImage source={moreImage} style={styles.moreImage} />
      ) : (
        <>
          <Text numberOfLines={1} style={[styles.small, { color }]}>
            {moreDesc}
          </Text>
          <Image source={arrow} style={[styles.arrow, { tintColor: color }]} />
        </>
      )}
    </PressArea>
  )
}

/** The first line of a widget: its title, a few words beside it, and on the right the way to more. */
export function BlockHeader(props: BlockHeaderProps) {
  const { title, titleColor, subTitle, subTitleColor, style } = props
  return (
    <View style={[styles.header, style]}>
      <View style={styles.titles}>
        {title ? (
          <PressArea style={styles.titleArea} onPress={props.onTitlePress}>
            <Text numberOfLines={1} style={[styles.title, { color: titleColor || Colors.text.titleGray }]}>
              {title}
            </Text>
          </PressArea>
        ) : null}
        {subTitle ? (
          <PressArea style={styles.subTitleArea} onPress={props.onSubTitlePress}>
            <Text numberOfLines={1} style={[styles.small, { color: subTitleColor || Colors.text.tipsGray }]}>
              {subTitle}
            </Text>
          </PressArea>
        ) : null}
        {props.children}
      </View>
      <More {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', columnGap: getPt(16), paddingHorizontal: getPt(20) },
  titles: { flex: 1, flexDirection: 'row', alignItems: 'baseline', columnGap: getPt(10) },
  titleArea: { maxWidth: '100%' },
  subTitleArea: { flexShrink: 1 },
  title: { fontSize: FontSizes.f32, lineHeight: getPt(44), fontWeight: 'bold' },
  small: { flexShrink: 1, fontSize: FontSizes.f24 },
  more: { flexDirection: 'row', alignItems: 'center', maxWidth: '40%' },
  moreImage: { height: getPt(44) },
  arrow: { width: getPt(24), height: getPt(24) }
})
