/*
 * Lays a scrolling row of product cards over a pressable header picture. Each entry of itemList
 * becomes one TopRankItem, and a press on it is passed on with its index and the whole entry. The
 * header has a handler of its own, onHeaderItemPress.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { pictures } from '../../settings'
import { StyleSheet } from '../../toolkit'
import { IndicatorScrollList } from '../IndicatorScrollList'
import { TopRankItem } from './TopRankItem'

interface TopRankWidgetProps extends Partial<RendererProps<'TOP_RANK'>> {
  headerImage?: string
  itemType?: 1 | 2
  /** In design units. */
  itemWidth?: number
}

interface TopRankHeaderProps {
  image: string
  onItemPress?: () => void
  /** They lie over the lower part of the picture. */
  children: ReactNode
}

const TopRankHeader = ({ image, onItemPress, children }: TopRankHeaderProps) => (
  <PressArea activeOpacity={0.9} style={styles.frame} onPress={onItemPress}>
    <BaseImage source={image} resizeMode="cover" style={styles.picture} />
    {children}
  </PressArea>
)

/** The best sellers, in their order. */
export function TopRankWidget(props: TopRankWidgetProps) {
  const { itemList = [], headerImage = pictures.topRankHeader, itemType, itemWidth = 268, onItemPress } = props
  // An empty list removes the header picture as well.
  if (!itemList.length) return null
  return (
    <TopRankHeader image={headerImage} onItemPress={props.onHeaderItemPress}>
      <IndicatorScrollList>
        {itemList.map((entry, index) => {
          // React doesn't pass key on as a prop, so it is taken out and set by itself. The type
          // follows the spread and wins over one in the entry; when undefined, it becomes 1 in
          // TopRankItem.
          const { key, ...product } = entry
          return (
            <TopRankItem
              key={key}
              {...product}
              type={itemType}
              width={itemWidth}
              style={[styles.item, index === 0 && styles.first, index === itemList.length - 1 && styles.last]}
              onItemPress={onItemPress && (() => onItemPress(index, entry))}
            />
          )
        })}
      </IndicatorScrollList>
    </TopRankHeader>
  )
}

/**
 * The negative margin pulls the list up over the picture: at the minimum height of 380 the list
 * starts 210 from the top. A single card is both first and last, and gets 20 on either side.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', paddingBottom: getPt(20), borderRadius: getPt(12), backgroundColor: Colors.white },
  picture: { width: getPt(710), minHeight: getPt(380), marginBottom: getPt(-170) },
  item: { marginRight: getPt(10) },
  first: { marginLeft: getPt(20) },
  last: { marginRight: getPt(20) }
})
