/*
 * Shows the delivery address twice over: as a full section in the form and as a compact bar for
 * when that section is scrolled away. Both work from the same settlement, and both vanish when the
 * order needs no address. While a balance is being paid, the address comes from the pre-sale order
 * and is fixed; otherwise it is the current address, and a change goes to `updateAddress`. The two
 * helpers read the store, so they are called during an observer's render, where MobX tracks those
 * reads.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { AddressRow } from '../../../orders/address/AddressRow'
import { OrderAddressBlock } from '../../../orders/address/OrderAddressBlock'
import { maskBlockPhone } from '../../../orders/address/phoneMasks'
import { pictures } from '../../../settings'
import warning from '../../../sources/icons/warning.svg'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { Arrow, MySectionBox, PAGE_INSET, SECTION_INSET, texts } from '../rows/parts'
import type { Settlement } from '../Settlement'
import { RESTRICTED_TEXT } from '../SettlementDialogs'

interface PreSaleAddressBlockProps {
  preSaleName?: string
  preSalePhone?: string
  preSaleAddress?: string
  tips?: string
}

/** The address that was fixed with the deposit. */
function PreSaleAddressBlock({ preSaleName, preSalePhone, preSaleAddress, tips }: PreSaleAddressBlockProps) {
  return (
    <View style={styles.fixed}>
      <AddressRow
        icon={pictures.orderAddress}
        iconSize={56}
        title={preSaleName}
        phone={maskBlockPhone(preSalePhone)}
        desc={preSaleAddress}
        tips={tips}
      />
    </View>
  )
}

/**
 * The result is also a switch: undefined means there is no balance to pay and the address can
 * still be chosen. The defaults cover undefined fields, and the division and the street are joined
 * by a space.
 */
function fixedAddressOf({ store }: Settlement) {
  if (!store.balance) return undefined
  const { linkmanName, linkmanPhone, fullDivisionName = '', address = '' } = store.balance.baseInfo
  return {
    preSaleName: linkmanName,
    preSalePhone: linkmanPhone,
    preSaleAddress: readable`${fullDivisionName} ${address}`
  }
}

/**
 * `updateAddress` is passed as a bare reference, so it has to work without being called on the
 * settlement.
 */
const blockOf = (settlement: Settlement) => ({
  initialAddress: settlement.currentDefalutAddress,
  canChangeAddress: true,
  onAddressChange: settlement.updateAddress
})

export const AddressSection = observer(({ settlement }: { settlement: Settlement }) => {
  // Of exceptionCode only its presence counts: any non-empty code brings up the same warning above
  // the box.
  const { showAddress, exceptionCode, addressDoc } = settlement.store.order
  const fixed = fixedAddressOf(settlement)
  if (!showAddress) return null
  return (
    <>
      {exceptionCode && (
        <View style={styles.restricted}>
          <Image source={warning} style={styles.alert} />
          <Text style={texts.warning}>{RESTRICTED_TEXT}</Text>
        </View>
      )}
      <MySectionBox>
        {fixed ? (
          <PreSaleAddressBlock {...fixed} tips={addressDoc} />
        ) : (
          <OrderAddressBlock {...blockOf(settlement)} tips={addressDoc} />
        )}
        {settlement.isPreSale && !fixed && (
          <Text style={[texts.warning, styles.final]}>(支付定金后地址信息不可修改，请注意确认)</Text>
        )}
      </MySectionBox>
    </>
  )
})

/** Keeps the address in sight while the form is scrolled. */
export const AddressBar = observer(({ settlement }: { settlement: Settlement }) => {
  // Unlike the section, the bar uses OrderAddressBlock at both stages and tells it about the
  // balance through hasOrderCode and preSaleAddress. The arrow, a hint that the address can be
  // changed, needs an address and no order code.
  const { hasOrderCode, currentDefalutAddress } = settlement
  if (!settlement.store.order.showAddress) return null
  return (
    <View style={styles.bar}>
      <OrderAddressBlock
        {...blockOf(settlement)}
        isMini
        hasOrderCode={hasOrderCode}
        preSaleAddress={fixedAddressOf(settlement)?.preSaleAddress}
        style={styles.mini}
      />
      {currentDefalutAddress && !hasOrderCode && (
        <View style={styles.more}>
          <Arrow />
        </View>
      )}
    </View>
  )
})

/**
 * The warning's side margin adds the page and section insets, 24 + 24 = 48 units, so it lines up
 * with the content of the box below. `more` lies over the block, and `pointerEvents: 'none'` lets
 * a press on the arrow reach the block beneath.
 */
const styles = StyleSheet.create({
  fixed: { paddingVertical: getPt(32), paddingHorizontal: SECTION_INSET },
  restricted: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(10),
    marginHorizontal: PAGE_INSET + SECTION_INSET,
    marginBottom: getPt(16)
  },
  alert: { width: getPt(28), height: getPt(28), tintColor: Colors.priceRed },
  final: { marginTop: getPt(-16), marginBottom: getPt(24), marginLeft: SECTION_INSET + getPt(80) },
  bar: {
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineBorder
  },
  mini: { paddingRight: getPt(40) },
  more: { position: 'absolute', right: PAGE_INSET + SECTION_INSET, pointerEvents: 'none' }
})
