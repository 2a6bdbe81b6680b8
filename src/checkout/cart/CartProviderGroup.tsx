/*
 * Draws one group of the cart: a title row with an optional checkbox and hints, and below it the
 * sub-groups with their lines. The data comes in through `group`, while the marks for deletion are
 * read from the owner's store by the group's index. Edit mode switches the title's checkbox from
 * selecting to marking and takes the hints away. The owner's handlers are passed on unchanged to
 * each line.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CheckBox } from '../../kit/controls/CheckBox'
import notice from '../../sources/icons/warning.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { CartCampaignGroupView } from './CartCampaignGroupView'
import { CartLine, type CartLineOwner } from './CartLine'
import { CartLink } from './CartLink'
import { openCampaign, openCategories } from './cartNavigation'
import type { CartGroup } from './model/viewModel'

export interface CartGroupOwner extends CartLineOwner {
  onDeliveryFeeHint: () => void
  onClearInvalid: () => void
}

interface CartProviderGroupProps {
  group: CartGroup
  /**
   * Must be the group's place in the store, as marks are looked up and changes are sent by it.
   */
  index: number
  isEditMode: boolean
  owner: CartGroupOwner
}

/**
 * Pressing the hints asks the owner to explain the delivery fee; the link at the end has a press
 * of its own. That link clears the invalid lines in their group and opens the categories
 * elsewhere. When `rightText` is empty, `CartLink` renders nothing and only the tips remain.
 */
function Hints({ group: { tips, rightText, isInvalid }, owner }: CartProviderGroupProps) {
  return (
    <TouchableOpacity hitSlop={{ top: getPt(24) }} style={styles.hints} onPress={owner.onDeliveryFeeHint}>
      {tips ? (
        <>
          <Image source={notice} style={styles.notice} />
          <Text numberOfLines={1} style={styles.tips}>
            {tips}
          </Text>
        </>
      ) : null}
      {isInvalid ? (
        <CartLink text={rightText} color={Colors.priceRed} hasArrow={false} onPress={owner.onClearInvalid} />
      ) : (
        <CartLink text={rightText} color={Colors.text.contentGrayLight} onPress={openCategories} />
      )}
    </TouchableOpacity>
  )
}

/** The lines of one provider, or those that can no longer be bought. */
export const CartProviderGroup = observer(function CartProviderGroup(props: CartProviderGroupProps) {
  const { group, index, isEditMode, owner } = props
  const { store } = owner
  // There may be no marks under this index. They are read with `?.`, and a missing mark shows as
  // unchecked.
  const marks = store.cartListEditObj.group[index]
  // Empty sub-groups go first, so that the last one drawn is found by its place: of three with the
  // third empty, the second gets `noLine`.
  const subGroups = group.items.filter(({ items }) => items.length > 0)
  // The sub-group without a campaign has the key 'plain', so a group can hold only one of that
  // kind. For newcomers the campaign is withheld from the view, yet it still supplies the key and
  // the target of the press.
  return (
    <View style={styles.group}>
      <View style={styles.title}>
        {group.titleHasChecker && (
          <CheckBox
            accessibilityLabel={group.title}
            checked={Boolean(isEditMode ? marks?.all : group.checked)}
            containerStyle={styles.check}
            onSelect={(isOn) => (isEditMode ? store.editGroup(index, isOn) : store.setGroupSelection(index, isOn))}
          />
        )}
        <Text numberOfLines={1} style={[styles.name, !group.titleHasChecker && styles.alone]}>
          {group.title}
        </Text>
        {!isEditMode && <Hints {...props} />}
      </View>
      {subGroups.map(({ campaingn, isNew, items, ...texts }, place) => (
        <CartCampaignGroupView
          key={campaingn?.campaignId ?? 'plain'}
          {...texts}
          campaingn={isNew ? undefined : campaingn}
          products={items}
          isEditMode={isEditMode}
          noLine={place === subGroups.length - 1}
          onCoudanPress={campaingn && (() => openCampaign(campaingn.campaignId))}
          renderProduct={(line) => (
            <CartLine
              key={line.skuId}
              {...owner}
              line={line}
              groupIndex={index}
              isNew={isNew}
              isEditMode={isEditMode}
              isMarked={marks?.sku[line.skuId]}
            />
          )}
        />
      ))}
    </View>
  )
})

/**
 * `alone` gives a title without a checkbox the left margin that the 82 wide checkbox would
 * otherwise fill. `name` is capped so that the hints, which take the rest of the row, keep some
 * room.
 */
const styles = StyleSheet.create({
  group: {
    marginHorizontal: getPt(20),
    marginBottom: getPt(20),
    paddingBottom: getPt(8),
    borderRadius: getPt(10),
    backgroundColor: Colors.white
  },
  title: { flexDirection: 'row', alignItems: 'center', height: getPt(72), paddingTop: getPt(24) },
  check: { width: getPt(82) },
  name: { maxWidth: getPt(290), fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray },
  alone: { marginLeft: getPt(24) },
  hints: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: getPt(6),
    height: '100%',
    paddingLeft: getPt(12),
    paddingRight: getPt(24)
  },
  notice: { width: getPt(28), height: getPt(28), tintColor: Colors.text.tipsGray },
  tips: { flexShrink: 1, fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
