/*
 * Draws one group purchase as a card, either as a row with a button or as a column, with a mark on
 * the picture that follows the campaign's state. The fixed facts come as props, while the live
 * status is looked up in the store during the render, so the observer redraws the card when that
 * status changes. groupStateOf turns the status into the state that decides the mark, the colour
 * of the price and the button.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { PressArea } from '../../kit/controls/PressArea'
import { CountDownText } from '../../kit/countdown/CountDownText'
import { BaseImage } from '../../kit/images/BaseImage'
import type { GroupPurchaseItemStatus, GroupPurchaseItemStore } from '../../layout/store/widgetStores'
import { pictures } from '../../settings'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { PictureShade } from '../PictureShade'
import { Ribbon, ribbonText, sideways } from '../Ribbon'
import { groupInfoText, groupStateOf } from './groupState'

/**
 * Only HORIZONTAL changes the layout and brings the button. SIMPLE and DEFAULT are both columns,
 * and differ in the lines allowed for the name: two and one.
 */
export const GroupPurchaseCardType = { HORIZONTAL: 'horizontal', SIMPLE: 'simple', DEFAULT: 'default' } as const

/** Sizes are design units. */
export interface GroupPurchaseItemCardProps {
  campaignId?: number
  name?: string
  img?: string
  price?: number
  priceDesc?: string
  stamp?: string
  width?: number
  imageWidth?: number
  imageHeight?: number
  /**
   * The union of the values above, so a new entry there is accepted here without further change.
   */
  type?: (typeof GroupPurchaseCardType)[keyof typeof GroupPurchaseCardType]
  style?: StyleProp<ViewStyle>
  onItemPress?: () => void
  groupPurchaseItemStore?: GroupPurchaseItemStore
}

/**
 * Shared by the button and the ribbon of a purchase that has not started, so the two match in a
 * row card.
 */
const green = [Colors.color_5FD1DB, Colors.brand]

/**
 * The keys are the answers of groupStateOf. Another state there would need an entry here, or a row
 * card would fail on reading its colours.
 */
const buttons = {
  NOT_STARTED: { text: '即将开团', colors: green },
  BEGIN: { text: '立即拼团', colors: [Colors.color_FF7070, Colors.color_f84C4C] },
  END: { text: '已结束', colors: [Colors.color_C8C8C8] }
}

/**
 * An ended purchase shades the whole picture, while the other two states hang a ribbon with a
 * countdown on it. The ribbon is left out if the time to count down to is missing or 0.
 */
function StateMark({ status }: { status: GroupPurchaseItemStatus }) {
  const { beginTime, endTime } = status
  const state = groupStateOf(status)
  if (state === 'END') return <PictureShade img={pictures.groupEnded} desc="已结束" />
  if (state === 'BEGIN')
    return endTime ? (
      <Ribbon colors={['#FF5B5B', Colors.color_f84C4C]}>
        <BaseImage source={pictures.groupFlame} style={styles.flame} />
        <CountDownText endTime={endTime} style={ribbonText} />
      </Ribbon>
    ) : null
  // Only a purchase that has not started gets this far. The countdown's endTime is then the
  // beginning of the purchase, and the words after it say that the group opens when the time is
  // up.
  return beginTime ? (
    <Ribbon colors={green}>
      <CountDownText endTime={beginTime} getTimeOnly style={ribbonText} />
      <Text style={ribbonText}>后开团</Text>
    </Ribbon>
  ) : null
}

export const GroupPurchaseItemCard = observer(function GroupPurchaseItemCard(props: GroupPurchaseItemCardProps) {
  // imageWidth can fall back on width because width is read before it. A card given only a width
  // of 330 gets a picture of 330 by 174 units.
  const { name, img, price, priceDesc = '', stamp = '', width = 670, imageWidth = width, imageHeight = 174 } = props
  const { type = GroupPurchaseCardType.DEFAULT } = props
  // Without a campaignId the key is NaN, which matches no ordinary id, so the card is drawn
  // without a status.
  const status = props.groupPurchaseItemStore?.groupPurchaseItems.get(Number(props.campaignId))
  // This is also called with no status, and its answer still picks the price colour and the
  // button. The mark on the picture, however, waits for a real status.
  const state = groupStateOf(status)
  const isRow = type === GroupPurchaseCardType.HORIZONTAL
  // Given to both the frame and the image, so the rounded frame crops nothing but the corners.
  const pictureSize = { width: getPt(imageWidth), height: getPt(imageHeight) }
  // The button is only drawn; presses are taken by the area around the whole card. A price of 0 is
  // left out like a missing one, and the explicit null matters there, since React would print a
  // bare 0.
  return (
    <PressArea style={[{ width: getPt(width) }, isRow && styles.row, props.style]} onPress={props.onItemPress}>
      <View style={[styles.picture, pictureSize]}>
        <BaseImage source={img} needDefault resizeMode="cover" style={pictureSize} />
        {status && <StateMark status={status} />}
      </View>
      <View style={isRow ? styles.beside : styles.below}>
        <Text numberOfLines={type === GroupPurchaseCardType.DEFAULT ? 1 : 2} style={styles.name}>
          {name}
        </Text>
        <View style={styles.foot}>
          <View style={styles.facts}>
            {price ? (
              <Price
                label={`${priceDesc} `}
                value={price}
                size={32}
                signSize={22}
                style={state === 'END' && styles.over}
              />
            ) : null}
            <Text numberOfLines={1} style={styles.info}>
              {groupInfoText(stamp, status)}
            </Text>
          </View>
          {isRow && (
            <Gradient {...sideways} colors={buttons[state].colors} style={styles.button}>
              <Text style={styles.buttonText}>{buttons[state].text}</Text>
            </Gradient>
          )}
        </View>
      </View>
    </PressArea>
  )
})

/**
 * In a row the words take the width that the picture leaves: a card of 670 with a picture of 200
 * and the margin of 20 has 450 for them. In the foot the facts give way in the same manner, so the
 * button keeps its 152.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  picture: { overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.background },
  flame: { width: getPt(40), height: getPt(44), marginLeft: getPt(-10), marginRight: getPt(-4) },
  beside: { flex: 1, justifyContent: 'space-between', marginLeft: getPt(20) },
  below: { flexGrow: 1, justifyContent: 'space-between', marginTop: getPt(12) },
  name: { fontSize: FontSizes.f26, lineHeight: getPt(36), color: Colors.text.titleGray },
  foot: { flexDirection: 'row', alignItems: 'flex-end', marginTop: getPt(4) },
  facts: { flex: 1 },
  over: { color: Colors.color_C8C8C8 },
  info: { fontSize: FontSizes.f20, lineHeight: getPt(32), color: Colors.text.tipsGray },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(152),
    height: getPt(56),
    borderRadius: getPt(28)
  },
  buttonText: { fontSize: FontSizes.f24, color: Colors.white }
})
