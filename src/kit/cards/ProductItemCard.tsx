/*
 * Lays out a product row: picture on the left, title and a bottom part on the right.
 * ProductItemCard hands its whole props to the small parts, each of which picks what it needs, and
 * disabled switches several of them together: the picture gets a strip, the title turns grey, and
 * disabledDesc replaces prices and button. For both press handlers undefined and null differ:
 * undefined falls back to an empty function, null takes the touchable away.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import newcomerTag from '../../sources/icons/newcomer-price.svg'
import plusTag from '../../sources/icons/plus-cart.svg'
import {
  Image,
  type ImageSource,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type TouchableProps,
  View,
  type ViewStyle
} from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'
import { BaseImage } from '../images/BaseImage'
import { Price } from './Price'

interface PictureProps {
  image?: ImageSource
  /** It can't be bought. */
  disabled?: boolean
  /** Lies over the picture of a disabled product. */
  disabledTag?: string
  itemImgStyle?: StyleProp<ImageStyle>
  soldOutStyle?: StyleProp<ViewStyle>
  soldOutTextStyle?: StyleProp<TextStyle>
}

interface TitleProps {
  name?: string
  /** For example the chosen specification. */
  attrs?: string
  attrNumberOfLines?: number
  showPlusUpgradeMessage?: boolean
  nameStyle?: StyleProp<TextStyle>
  attrsStyle?: StyleProp<TextStyle>
  itemTitleBoxStyle?: StyleProp<ViewStyle>
}

interface PriceProps {
  price?: string | number
  /** Any text marks a price for newcomers. */
  priceTag?: string
  /** Marks a price for members, unless it is one for newcomers. */
  showPlusLabel?: boolean
  /**
   * A line of text under the price; empty or absent, it takes no room.
   */
  activityPrice?: string
  itemPriceStyle?: StyleProp<TextStyle>
}

interface ButtonProps {
  btnIcon?: ImageSource
  /** What the icon means, for who can't see it. */
  btnLabel?: string
  /** Null: no button. */
  onBtnPress?: (() => void) | null
  btnStyle?: StyleProp<ViewStyle>
}

/**
 * The touchable's own disabled is left out because the name means "can't be bought" here, which
 * doesn't stop presses on the card.
 */
interface ProductItemCardProps
  extends Omit<TouchableProps, 'style' | 'children' | 'onPress' | 'disabled'>,
    PictureProps,
    TitleProps,
    PriceProps,
    ButtonProps {
  /** Stands in place of the price of a disabled product. */
  disabledDesc?: string
  /** Null: a press on the card belongs to what is around it. */
  onItemPress?: (() => void) | null
  style?: StyleProp<ViewStyle>
}

/**
 * Default for the press handlers, so that leaving one out isn't the same as passing null.
 */
const nothing = () => {}

/**
 * The strip is drawn for a disabled product even if disabledTag is missing; it is then an empty
 * band over the picture.
 */
function Picture({ image, disabled, disabledTag, itemImgStyle, soldOutStyle, soldOutTextStyle }: PictureProps) {
  return (
    <View>
      <BaseImage needDefault source={image} style={[styles.picture, itemImgStyle]} />
      {disabled && (
        <View style={[styles.soldOut, soldOutStyle]}>
          <Text numberOfLines={1} style={[styles.soldOutText, soldOutTextStyle]}>
            {disabledTag}
          </Text>
        </View>
      )}
    </View>
  )
}

/**
 * Grey comes last in the style lists, so for a disabled product it beats a colour from nameStyle
 * or attrsStyle. attrs gets two lines unless told otherwise, and none when empty.
 */
function Title({ disabled, ...props }: TitleProps & Pick<PictureProps, 'disabled'>) {
  const { name, attrs, attrNumberOfLines = 2, showPlusUpgradeMessage } = props
  return (
    <View style={[styles.title, props.itemTitleBoxStyle]}>
      <Text numberOfLines={2} style={[styles.name, props.nameStyle, disabled && styles.tip]}>
        {name}
      </Text>
      {attrs ? (
        <Text numberOfLines={attrNumberOfLines} style={[styles.attrs, props.attrsStyle, disabled && styles.tip]}>
          {attrs}
        </Text>
      ) : null}
      {showPlusUpgradeMessage && <Text style={styles.upgrade}>购买立即升级为Plus会员</Text>}
    </View>
  )
}

/**
 * A missing price is written as ¥0, since undefined takes the default; an empty text reaches Price
 * as it is, which then draws nothing.
 */
function Prices({ price = 0, priceTag, showPlusLabel, activityPrice, itemPriceStyle }: PriceProps) {
  // At most one tag: with priceTag '新人价' and showPlusLabel both set the newcomer picture wins,
  // with priceTag '' the member one shows. The text of priceTag itself isn't drawn.
  const tag = (priceTag && newcomerTag) || (showPlusLabel && plusTag)
  return (
    <View style={styles.prices}>
      <View style={styles.priceLine}>
        <Price value={price} size={30} signSize={20} style={[styles.price, itemPriceStyle]} />
        {tag ? <Image source={tag} resizeMode="stretch" style={styles.tag} /> : null}
      </View>
      {activityPrice ? <Text style={styles.activityPrice}>{activityPrice}</Text> : null}
    </View>
  )
}

function ActionButton({ btnIcon, btnLabel, onBtnPress = nothing, btnStyle }: ButtonProps) {
  // Without onBtnPress the icon still shows and a press does nothing; an explicit null or a
  // missing icon removes the button.
  if (!btnIcon || !onBtnPress) return null
  return (
    <CenterTouchable accessibilityLabel={btnLabel} hitSlop={getPt(75)} style={btnStyle} onPress={onBtnPress}>
      <BaseImage source={btnIcon} size={getPt(34)} />
    </CenterTouchable>
  )
}

/** One product in a list: its picture, and beside it name, attributes and price. */
export function ProductItemCard(props: ProductItemCardProps) {
  // disabled is taken out of rest so that it doesn't reach CenterTouchable: a product that can't
  // be bought can still be pressed.
  const { disabled, disabledDesc, onItemPress = nothing, style, ...rest } = props
  const content = (
    <>
      <Picture {...props} />
      <View style={styles.side}>
        <Title {...props} />
        {disabled ? (
          <Text style={[styles.disabledDesc, styles.tip]}>{disabledDesc}</Text>
        ) : (
          <View style={styles.bottom}>
            <Prices {...props} />
            <ActionButton {...props} />
          </View>
        )}
      </View>
    </>
  )
  // A plain View has no press handling of its own, so a press reaches the touchable around the
  // card. The touchable's props in rest are dropped here.
  if (!onItemPress) return <View style={[styles.card, style]}>{content}</View>
  return (
    <CenterTouchable {...rest} style={[styles.card, style]} onPress={onItemPress}>
      {content}
    </CenterTouchable>
  )
}

/**
 * The strip over the picture repeats its bottom corner radius of 8. An itemImgStyle with other
 * corners needs a matching soldOutStyle.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'stretch',
    justifyContent: 'flex-start',
    padding: getPt(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray,
    backgroundColor: Colors.white
  },
  picture: { width: getPt(176), height: getPt(176), borderRadius: getPt(8) },
  soldOut: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: getPt(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: getPt(8),
    borderBottomRightRadius: getPt(8),
    backgroundColor: Colors.transparent40
  },
  soldOutText: { fontSize: FontSizes.f24, color: Colors.white },
  side: { flex: 1, justifyContent: 'space-between', marginLeft: getPt(24) },
  title: { marginTop: getPt(4), marginRight: getPt(24), marginBottom: getPt(12) },
  name: { fontSize: FontSizes.f24, color: Colors.text.titleGray },
  attrs: {
    marginTop: getPt(12),
    fontSize: FontSizes.f24,
    lineHeight: getPt(30),
    color: Colors.text.contentGrayLight
  },
  tip: { color: Colors.text.tipsGray },
  upgrade: {
    marginTop: getPt(6),
    fontSize: FontSizes.f22,
    lineHeight: getPt(32),
    color: Colors.color_EE3333
  },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: getPt(24),
    marginRight: getPt(24)
  },
  disabledDesc: { marginRight: getPt(24), fontSize: FontSizes.f24, lineHeight: getPt(44) },
  // A long campaign text leaves the button its place.
  prices: { flexShrink: 1 },
  priceLine: { flexDirection: 'row', alignItems: 'center', height: getPt(44) },
  activityPrice: { fontSize: FontSizes.f20, fontWeight: '500', color: Colors.priceRed },
  price: { fontWeight: '500' },
  tag: { width: getPt(54), height: getPt(20), marginLeft: getPt(4) }
})
