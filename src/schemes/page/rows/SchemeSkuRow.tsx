/*
 * Draws one SKU, with a check box, an editable or plain quantity and a delete action behind a
 * swipe, as the props ask. `SchemeSkuRow` decides on the swipe, `Content` lays out the card and
 * `Quantity` edits the number. Ticks and quantities go out as a `SkuChange` and come back in a new
 * `sku`. The one thing kept here is a number that is being typed, until a button is pressed or the
 * box loses focus.
 */
import { memo, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { sameByJson } from '../../../foundation/util/values'
import { ProductItemCard } from '../../../kit/cards/ProductItemCard'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { CheckBox } from '../../../kit/controls/CheckBox'
import { QuantityBox } from '../../../kit/controls/QuantityBox'
import { StyleSheet, Text, View } from '../../../toolkit'
import { SwipeRow } from '../../../toolkit/SwipeRow'
import { isBuyable, type SchemeSku } from '../../store/SchemeSkuUtil'
import { type SkuChange, type SkuChangeType, skuChangeConfig } from '../../store/schemeConfig'

interface SchemeSkuRowProps {
  sku: SchemeSku
  /**
   * Even when set, the box appears only for a SKU that can be bought.
   */
  showCheckRadio?: boolean
  /** Narrow, beside the column of spaces. */
  bySpace?: boolean
  onItemPress?: (skuId: number) => void
  /** Without it the row can't be swiped, and minus at 1 does nothing. */
  onDeletePress?: () => void
  /** Without it the quantity is only shown. */
  onUpdateSku?: (change: SkuChange) => void
}

const { REDUCE, ADD, QUALITY_CHANGE, CHECK } = skuChangeConfig

/**
 * `isOpen` comes from the swipe row. Without one it is undefined, which counts as closed.
 */
type RowProps = SchemeSkuRowProps & { isOpen?: boolean }

/**
 * `report` drops the typed number each time, so the box falls back to the owner's quantity until a
 * new one is passed in. A change that the owner refuses thus undoes itself on screen.
 */
function Quantity({ sku: { skuId, quantity, check }, isOpen, onUpdateSku, onDeletePress }: RowProps) {
  const [typed, setTyped] = useState<number>()
  // `??` keeps a typed 0 on show, where `||` would put the owner's quantity in its place.
  const shown = typed ?? quantity
  // With a quantity of 3 and nothing typed, plus sends ADD with 4. With 5 typed over the 3, plus
  // sends QUALITY_CHANGE with 6, as ADD would mean one more than 3.
  const report = (type: SkuChangeType, wanted: number) => {
    setTyped(undefined)
    // Leaving the box without a change ends here. So does a step that lands on the owner's number,
    // such as typing 4 over 3 and pressing minus.
    if (wanted === quantity) return
    // A step from a number that is still being typed is no step from the owner's.
    const kind = shown === quantity ? type : QUALITY_CHANGE
    // A typed 0 goes out as 1, since removal has its own way through `onDeletePress`. The tick is
    // sent along as it was.
    onUpdateSku?.({ skuId, type: kind, quantity: Math.max(wanted, 1), status: check })
  }
  // Minus at 1 asks for deletion instead of reporting 0. `isAtLeast` is set only where there is no
  // such handler either.
  return (
    <QuantityBox
      value={shown}
      isAtLeast={shown <= 1 && !onDeletePress}
      disabled={isOpen}
      onReduce={() => (shown > 1 ? report(REDUCE, shown - 1) : onDeletePress?.())}
      onIncrease={() => report(ADD, shown + 1)}
      onType={setTyped}
      onBlur={() => report(QUALITY_CHANGE, shown)}
    />
  )
}

/**
 * A SKU that can't be bought keeps its card, with its status as tag and text, but loses the check
 * box and the quantity.
 */
function Content(props: RowProps) {
  const { sku, showCheckRadio, bySpace, isOpen, onItemPress, onUpdateSku } = props
  const { skuId, quantity, activityPrice } = sku
  const isValid = isBuyable(sku)
  // The card takes a press only if the SKU has `jump`, a handler was given and the row isn't
  // swiped open; otherwise it gets null. A tick is reported with the present quantity, so the
  // change is complete.
  return (
    <View style={[styles.row, bySpace && styles.narrow]}>
      {showCheckRadio && isValid && (
        <CheckBox
          checked={Boolean(sku.check)}
          accessibilityLabel={readable`选择${sku.skuName}`}
          containerStyle={styles.check}
          onSelect={(status) => onUpdateSku?.({ skuId, type: CHECK, quantity, status })}
        />
      )}
      <ProductItemCard
        image={sku.mainImg}
        name={sku.skuName}
        attrs={sku.skuSpecification}
        attrNumberOfLines={1}
        price={sku.retailUnitPrice ?? ''}
        activityPrice={activityPrice ? readable`单件活动¥${activityPrice}` : undefined}
        disabled={!isValid}
        disabledTag={sku.skuStatus}
        disabledDesc={sku.skuStatusDes}
        style={styles.card}
        nameStyle={styles.name}
        itemTitleBoxStyle={styles.title}
        itemImgStyle={bySpace && styles.smallPicture}
        soldOutStyle={bySpace && styles.smallTag}
        soldOutTextStyle={bySpace && styles.smallTagText}
        itemPriceStyle={Boolean(activityPrice) && styles.plainPrice}
        onItemPress={sku.jump && !isOpen && onItemPress ? () => onItemPress(skuId) : null}
      />
      {isValid && (
        <View style={[styles.quantity, bySpace && styles.narrowQuantity]}>
          {onUpdateSku ? <Quantity {...props} /> : <Text style={styles.times}>{readable`x${quantity}`}</Text>}
        </View>
      )}
    </View>
  )
}

/** One SKU: in a scheme, in the dialogs for adding, and in the list of what is chosen. */
export const SchemeSkuRow = memo(function SchemeSkuRow(props: SchemeSkuRowProps) {
  // Gaining or losing `onDeletePress` later swaps the root element, which mounts the content
  // afresh and drops a number being typed.
  if (!props.onDeletePress) return <Content {...props} />
  const remove = (
    <CenterTouchable style={styles.delete} onPress={props.onDeletePress}>
      <Text style={styles.deleteText}>删除</Text>
    </CenterTouchable>
  )
  // The content is a function so that it is drawn with the present open state, which turns off the
  // card's press and the quantity box. Of the 164 units for the action, 24 are the gap to the left
  // of the button.
  return (
    <SwipeRow action={remove} actionWidth={getPt(164)}>
      {(isOpen) => <Content {...props} isOpen={isOpen} />}
    </SwipeRow>
  )
}, sameByJson)

/**
 * The quantity lies over the lower right corner of the card. Its offsets repeat the padding of the
 * row, 32 and 20, or 20 and 20 when narrow, so a change to one needs the other.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingVertical: getPt(20),
    paddingHorizontal: getPt(32),
    backgroundColor: Colors.white
  },
  narrow: { paddingHorizontal: getPt(20) },
  check: { paddingRight: getPt(24) },
  card: { flex: 1, alignItems: 'flex-start', padding: 0, borderBottomWidth: 0 },
  title: { minHeight: getPt(84), marginRight: 0 },
  name: { fontSize: FontSizes.f26 },
  smallPicture: { width: getPt(120), height: getPt(120) },
  smallTag: { height: getPt(30) },
  smallTagText: { fontSize: FontSizes.f20 },
  plainPrice: { color: Colors.text.titleGray },
  quantity: { position: 'absolute', right: getPt(32), bottom: getPt(20) },
  narrowQuantity: { right: getPt(20) },
  times: { fontSize: FontSizes.f26, lineHeight: getPt(44), color: Colors.text.contentGrayLight },
  delete: { flex: 1, marginLeft: getPt(24), backgroundColor: Colors.priceRed },
  deleteText: { fontSize: FontSizes.f28, color: Colors.white }
})
