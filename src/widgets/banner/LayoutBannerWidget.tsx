import { getPt, Theme } from '../../foundation/theme/Theme'
import { imageSizeFromUrl } from '../../foundation/util/UrlUtil'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, View } from '../../toolkit'
import { BannerSwiper } from './BannerSwiper'

const USUAL_HEIGHT = 324

/** Widths in design units of the pictures whose shape the widget takes. The usual style has a height of its own. */
const shapedWidths: Record<number, number | undefined> = { 2: 710, 3: 750 }
const EDGE_TO_EDGE = 3

/** In design units. Pictures that don't tell their size get the usual height. */
function heightOf(styleType: number, firstPicture?: string) {
  const width = shapedWidths[styleType]
  const size = imageSizeFromUrl(firstPicture)
  return width && size ? (width * size.height) / size.width : USUAL_HEIGHT
}

/** Banners between other widgets, in one of three sizes. */
export function LayoutBannerWidget(props: Partial<RendererProps<'LAYOUT_BANNER'>>) {
  const { itemList = [], headerImage, styleType = 1, onItemPress } = props
  if (!itemList.length) return null
  const isWide = styleType === EDGE_TO_EDGE
  return (
    <View style={[styles.frame, { height: getPt(heightOf(styleType, itemList[0]?.img)) }, !isWide && styles.inset]}>
      {headerImage ? <BaseImage source={headerImage} resizeMode="cover" style={styles.ground} /> : null}
      <BannerSwiper
        items={itemList}
        itemStyle={isWide && styles.widePage}
        imgStyle={isWide && styles.widePicture}
        onItemPress={onItemPress}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: Theme.devices.width, overflow: 'hidden' },
  inset: { paddingTop: getPt(20) },
  ground: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  widePage: { paddingHorizontal: 0 },
  widePicture: { borderRadius: 0 }
})
