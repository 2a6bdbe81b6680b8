/*
 * Draws a cart line in one of two forms, chosen by `isInvalid`, inside a row that can be swiped to
 * reach the delete button. A valid line can be selected, opened, counted and moved to another
 * campaign; an invalid one can only be deleted. `SwipeRow` tells its content whether it is open,
 * and the valid form then switches off most of its controls. Every change goes out through the
 * callbacks, for the row holds no state.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ProductItemCard } from '../../kit/cards/ProductItemCard'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { CheckBox } from '../../kit/controls/CheckBox'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { SwipeRow } from '../../toolkit/SwipeRow'
import { QuantityStepper, type QuantityStepperProps } from './QuantityStepper'

interface RowProps {
  name: string
  pic: string
  /** The specification, or why it can't be bought. */
  desc: string
  /** It can be swiped. */
  scrollEnabled: boolean
  onDeletePress: () => void
}

interface ValidProps extends RowProps, QuantityStepperProps {
  /**
   * Tells the two kinds of props apart. A valid line may leave it out, while an invalid one must
   * set it to true.
   */
  isInvalid?: false
  checked: boolean
  /**
   * Null or undefined leaves the price blank, but 0 is passed on as a price.
   */
  price?: number | null
  /** Marks the price for newcomers. */
  priceTag?: string
  showPlusLabel?: boolean
  showPlusUpgradeMessage?: boolean
  canChangeCampaign?: boolean
  onItemSelectionPress: (checked: boolean) => void
  onChangeCampaignPress: () => void
  onItemPress: () => void
}

interface InvalidProps extends RowProps {
  isInvalid: true
  /** Lies over the picture. */
  picTips: string
}

/**
 * It has no check box, so its card takes a left margin of its own. Deleting still works, because
 * the swipe row lies around both forms.
 */
function InvalidContent({ name, pic, desc, picTips }: InvalidProps) {
  return (
    <ProductItemCard
      disabled
      name={name}
      image={pic}
      disabledTag={picTips}
      disabledDesc={desc}
      nameStyle={styles.name}
      style={[styles.card, styles.invalid]}
      onItemPress={null}
    />
  )
}

/**
 * While the row is open, the product, the campaign switch and the stepper take no press; the check
 * box still does. For the stepper, `disabled` stands after the spread and so wins over a value
 * from the props.
 */
function ValidContent({ isOpen, ...props }: ValidProps & { isOpen: boolean }) {
  const { name, pic, desc, price, checked, canChangeCampaign } = props
  // The card gets no press handler of its own, since the touchable around it opens the product.
  // The controls come last and lie over the card.
  return (
    <View style={styles.line}>
      <CheckBox
        accessibilityLabel={name}
        checked={checked}
        containerStyle={styles.check}
        onSelect={props.onItemSelectionPress}
      />
      <TouchableOpacity activeOpacity={0.9} disabled={isOpen} style={styles.content} onPress={props.onItemPress}>
        <ProductItemCard
          name={name}
          image={pic}
          attrs={desc}
          price={price ?? ''}
          priceTag={props.priceTag}
          showPlusLabel={props.showPlusLabel}
          showPlusUpgradeMessage={props.showPlusUpgradeMessage}
          nameStyle={styles.name}
          attrsStyle={styles.attrs}
          style={styles.card}
          onItemPress={null}
        />
      </TouchableOpacity>
      <View style={styles.controls}>
        {canChangeCampaign && (
          <CenterTouchable
            hitSlop={campaignReach}
            disabled={isOpen}
            style={styles.campaign}
            onPress={props.onChangeCampaignPress}
          >
            <Text style={styles.campaignText}>换促销</Text>
            <Image source={arrow} style={styles.arrow} />
          </CenterTouchable>
        )}
        <QuantityStepper {...props} disabled={isOpen} />
      </View>
    </View>
  )
}

/** One line of the cart. A swipe to the left uncovers the way to delete it. */
export function CartCommodityRow(props: ValidProps | InvalidProps) {
  const deleteButton = (
    <CenterTouchable style={styles.delete} onPress={props.onDeletePress}>
      <Text style={styles.deleteText}>删除</Text>
    </CenterTouchable>
  )
  // The row opens by 164: the button's 140 and another 24, as much as `SPACE`.
  return (
    <SwipeRow action={deleteButton} actionWidth={getPt(164)} disabled={!props.scrollEnabled}>
      {(isOpen) => (props.isInvalid ? <InvalidContent {...props} /> : <ValidContent {...props} isOpen={isOpen} />)}
    </SwipeRow>
  )
}

/** Downwards it ends where the stepper's begins. */
const campaignReach = { top: getPt(50), left: getPt(50), right: getPt(24), bottom: getPt(8) }

/**
 * One inset above and below for both forms and for the delete button, which keeps the button as
 * tall as the content beside it.
 */
const SPACE = getPt(24)

/**
 * `controls` floats over the product with `box-none`, so a press between its children reaches the
 * product beneath. Of its gap of 20, `campaignReach` takes 8 downwards, which leaves 12; change
 * the two together.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', paddingVertical: SPACE },
  check: { width: getPt(82), height: getPt(176) },
  content: { flex: 1 },
  card: { padding: 0, borderBottomWidth: 0 },
  invalid: { marginLeft: SPACE, marginVertical: SPACE },
  name: { fontSize: FontSizes.f26 },
  attrs: { maxWidth: getPt(275) },
  controls: {
    position: 'absolute',
    right: SPACE,
    bottom: SPACE,
    alignItems: 'flex-end',
    gap: getPt(20),
    pointerEvents: 'box-none'
  },
  campaign: {
    flexDirection: 'row',
    gap: getPt(4),
    width: getPt(114),
    height: getPt(32),
    borderRadius: getPt(6),
    backgroundColor: Colors.background
  },
  campaignText: { fontSize: FontSizes.f22, color: Colors.text.contentGrayLight },
  arrow: { width: getPt(20), height: getPt(20), transform: [{ rotate: '90deg' }] },
  delete: {
    flex: 1,
    width: getPt(140),
    marginVertical: SPACE,
    borderTopRightRadius: getPt(8),
    borderBottomRightRadius: getPt(8),
    backgroundColor: Colors.priceRed
  },
  deleteText: { fontSize: FontSizes.f28, color: Colors.white }
})
