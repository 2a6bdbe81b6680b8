/*
 * Places a banner swiper beside a column of product groups, over one common ground picture.
 * Presses on a banner, a product picture or the rest of a group all end in one function of the
 * widget, which is handed down through the groups to the products. Each place adds its own key and
 * the name of its area, and the widget passes both to onBannerPress.
 */
import { twoRowImagesClickArea as areas } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import type { TwoRowImagesGroup } from '../../layout/model/viewModels'
import { StyleSheet, Text, View } from '../../toolkit'
import { BannerWidget } from '../banner/BannerWidget'

/**
 * The area tells the receiver what kind of thing the key belongs to: a banner, a product or a
 * group.
 */
type Press = (key: number, area: string) => void

interface ProductProps {
  product: TwoRowImagesGroup['productItemList'][number]
  isAlone: boolean
  press: Press
}

/**
 * Only the picture has a press of its own. The caption belongs to the blank area of the group, and
 * so does the whole product when it has no picture.
 */
function Product({ product, isAlone, press }: ProductProps) {
  const { key, img, productParTitle, productParTitleColor, productSubTitle, productSubTitleColor, isLine } = product
  // A group is 356 wide with a padding of 20 on both sides, which leaves 316 for a single product.
  // Two products of 144 leave a gap of 28 between them.
  const width = getPt(isAlone ? 316 : 144)
  return (
    <View style={{ width }}>
      {img ? (
        <PressArea accessibilityLabel={productParTitle} onPress={() => press(key, areas.PRODUCT_IMG)}>
          <BaseImage source={img} resizeMode="cover" style={[styles.picture, { width }]} />
        </PressArea>
      ) : null}
      <View style={styles.caption}>
        <Text style={[styles.price, { color: productParTitleColor || Colors.text.titleGray }]}>{productParTitle}</Text>
        {productSubTitle ? (
          <Text
            numberOfLines={1}
            style={[styles.note, isLine && styles.struck, { color: productSubTitleColor || Colors.text.tipsGray }]}
          >
            {productSubTitle}
          </Text>
        ) : null}
      </View>
    </View>
  )
}

/**
 * The group encloses its products, so an activeOpacity of 1 keeps all of them from fading when the
 * blank area is pressed.
 */
function Group({ group, press }: { group: TwoRowImagesGroup; press: Press }) {
  const { key, parTitle, parTitleColor, subTitle, subTitleColor, subImg, productItemList: products } = group
  return (
    <PressArea activeOpacity={1} style={styles.group} onPress={() => press(key, areas.BLANK)}>
      <View style={styles.titles}>
        <Text numberOfLines={1} style={[styles.title, { color: parTitleColor || Colors.text.titleGray }]}>
          {parTitle}
        </Text>
        {subTitle ? (
          <Text numberOfLines={1} style={[styles.subTitle, { color: subTitleColor || Colors.text.tipsGray }]}>
            {subTitle}
          </Text>
        ) : null}
        {subImg ? <BaseImage source={subImg} style={styles.subImg} /> : null}
      </View>
      <View style={styles.products}>
        {products.map((product) => (
          <Product key={product.key} product={product} isAlone={products.length === 1} press={press} />
        ))}
      </View>
    </PressArea>
  )
}

/** Tall banners on the left, two groups of products on the right. */
export function TwoRowImagesWidget(props: Partial<RendererProps<'TWO_ROW_IMAGES'>>) {
  const { bannerItemList = [], productList = [], contentBgImg, onBannerPress } = props
  // Entries without a picture stay in the list, so the number and order of the banners don't
  // change. No colours are passed on, so BannerWidget draws no ground and the one of this block
  // shows behind the banners.
  const banners = bannerItemList.map(({ key, img = '' }) => ({ key, img }))
  // A key of 0 is dropped here for all areas, so the callers need no check of their own.
  const press: Press = (key, area) => {
    if (key) onBannerPress?.(key, area)
  }
  // Without banners BannerWidget renders nothing and the groups move to the left. The ground is
  // out of the flow and takes no room in the row.
  return (
    <View style={styles.block}>
      <BaseImage source={contentBgImg} resizeMode="cover" style={styles.ground} />
      <BannerWidget
        itemList={banners}
        scrollEnabled={banners.length > 1}
        style={styles.banners}
        itemStyle={styles.bannerPage}
        imgStyle={styles.bannerPicture}
        onItemPress={({ item }) => press(item.key, areas.BANNER)}
      />
      <View style={styles.groups}>
        {productList.map((group) => (
          <Group key={group.key} group={group} press={press} />
        ))}
      </View>
    </View>
  )
}

/**
 * Block, ground and banners share this height and a group takes half of it, 276 in design units.
 * Two groups fill the column; a third would be cut off by the block.
 */
const HEIGHT = getPt(552)
/**
 * The const assertion keeps 'hidden' a literal type, as a style needs it, when the object is
 * spread into the styles below.
 */
const ROUND = { overflow: 'hidden', borderRadius: getPt(16) } as const

/**
 * The widths depend on each other: banners of 344, a margin of 10 and groups of 356 make the 710
 * of the ground. The banners' own width, height and paddingTop override the frame of BannerWidget,
 * which would otherwise be as wide as the screen and leave 88 free at the top.
 */
const styles = StyleSheet.create({
  block: { ...ROUND, flexDirection: 'row', height: HEIGHT },
  ground: { position: 'absolute', width: getPt(710), height: HEIGHT },
  banners: { ...ROUND, width: getPt(344), height: HEIGHT, paddingTop: 0 },
  bannerPage: { paddingHorizontal: 0 },
  bannerPicture: { borderRadius: 0 },
  groups: { marginLeft: getPt(10) },
  group: { width: getPt(356), height: HEIGHT / 2, padding: getPt(20), paddingBottom: getPt(28) },
  titles: { flexDirection: 'row', alignItems: 'center', columnGap: getPt(8), height: getPt(42) },
  title: { flexShrink: 0, fontSize: FontSizes.f30, fontWeight: 'bold' },
  subTitle: { flexShrink: 1, fontSize: FontSizes.f22 },
  subImg: { height: getPt(42) },
  products: { flexDirection: 'row', justifyContent: 'space-between', marginTop: getPt(10) },
  picture: { height: getPt(144), borderRadius: getPt(12) },
  // A second text without room falls into a line that is cut off: no half a price.
  caption: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'center',
    columnGap: getPt(4),
    height: getPt(36),
    marginTop: getPt(4),
    overflow: 'hidden'
  },
  price: { fontSize: FontSizes.f24, lineHeight: getPt(36), fontWeight: 'bold' },
  note: { fontSize: FontSizes.f20, lineHeight: getPt(36) },
  struck: { textDecorationLine: 'line-through' }
})
