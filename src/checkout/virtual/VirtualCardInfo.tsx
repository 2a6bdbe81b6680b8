/*
 * Shows where virtual goods are delivered, as one labelled line or, for a card in an order's
 * detail, as buttons that reveal its secrets. VirtualCardInfo picks the form from the product
 * type, whose numbers mean different things inside and outside an order's detail. The card's
 * number and password share one component, SecretLine, which is driven by a table of addresses and
 * texts.
 */
import { useRef } from 'react'
import { thirdOrderStatus as partnerStatus } from '../../foundation/enums/OrderEnums'
import { thirdOrderInfo, virtualTypeConfig } from '../../foundation/enums/ProductEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { copyText } from '../../kit/controls/copyText'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

/**
 * Gives the two catalog addresses their result types; null means there is nothing to show.
 */
declare global {
  interface ApiResults {
    DIFFERENT_RIGHT_QUERTACCOUNT: string | null
    DIFFERENT_RIGHT_QUERTCODE: string | null
  }
}

export interface VirtualCardInfoProps {
  isOrderDetail?: boolean
  /** In an order's detail one of `thirdOrderInfo`, elsewhere one of `virtualTypeConfig`. */
  productType?: number | null
  rechargeAccount?: string | number | null
  orderCode?: string
  thirdOrderStatus?: string | null
  /** Set where the partner has issued a card number. */
  thirdCardAccount?: string | null
}

const PHONE = '充值号码：'
const ACCOUNT = '绑定账号：'

/**
 * The undefined in the value type makes callers handle a product type that has no label.
 */
type Labels = Record<number, string | undefined>

const settlementLabels: Labels = {
  [virtualTypeConfig.CALLS_CARD]: PHONE,
  [virtualTypeConfig.VIDEO_MEMBER_CARD]: ACCOUNT,
  [virtualTypeConfig.LIFE_CARD]: ACCOUNT
}
const orderLabels: Labels = { [thirdOrderInfo.MOBILE_RECHARGE]: PHONE, [thirdOrderInfo.ACCOUNT_RECHARGE]: ACCOUNT }

/**
 * Both kinds have the same keys, so SecretLine can serve either; a new kind needs an entry here
 * and a place where it is drawn.
 */
const secrets = {
  number: {
    address: ApiCatalog.DIFFERENT_RIGHT_QUERTACCOUNT,
    label: '卡号：',
    look: '查看卡号',
    copy: '复制卡号',
    copied: '卡号复制成功'
  },
  password: {
    address: ApiCatalog.DIFFERENT_RIGHT_QUERTCODE,
    label: '密码：',
    look: '查看密码',
    copy: '复制密码',
    copied: '密码复制成功'
  }
} as const

/** A card's number or password is fetched at each press, and lives in the dialog only. */
function SecretLine({ kind, orderCode }: { kind: keyof typeof secrets; orderCode?: string }) {
  const { address, label, look, copy, copied } = secrets[kind]
  const dialog = useRef<MyMessageDialog>(null)

  const showTip = async () => {
    const { result } = await outcomeOf(httpClient.get(address, { orderCode }, { encrypt: true }))
    // Copying waits for the reader's consent in the dialog. An empty result opens no dialog, and
    // if the dialog is gone by the time the reply comes, nothing is copied.
    if (result && (await dialog.current?.ask(result, { yes: copy, no: null }))) copyText(result, copied)
  }
  return (
    <View style={styles.line}>
      <Text style={styles.text}>{label}</Text>
      <TouchableOpacity activeOpacity={0.6} hitSlop={getPt(20)} style={styles.button} onPress={showTip}>
        <Text style={styles.buttonText}>{look}</Text>
      </TouchableOpacity>
      <MyMessageDialog ref={dialog} />
    </View>
  )
}

/** Tells where the virtual goods of a partner go: to a number, to an account, or onto a card. */
export function VirtualCardInfo(props: VirtualCardInfoProps) {
  const { isOrderDetail, productType, rechargeAccount, orderCode, thirdOrderStatus, thirdCardAccount } = props
  // Cards come first because neither label table covers this case: a card in an order's detail has
  // no recharge account to show.
  if (isOrderDetail && productType === thirdOrderInfo.CARD_RECHARGE) {
    // Until the partner reports success there is no button at all, so no request for a secret can
    // start.
    if (thirdOrderStatus !== partnerStatus.SUCCESS) return null
    return (
      <>
        {thirdCardAccount ? <SecretLine kind="number" orderCode={orderCode} /> : null}
        <SecretLine kind="password" orderCode={orderCode} />
      </>
    )
  }
  // The table must match the place: type 1 gives the phone label in an order's detail and none
  // elsewhere, where type 5 gives it. An undefined type becomes NaN, finds no label and draws
  // nothing.
  const label = (isOrderDetail ? orderLabels : settlementLabels)[Number(productType)]
  if (!label) return null
  return (
    <View style={styles.line}>
      <Text numberOfLines={1} style={styles.text}>
        {label}
        {rechargeAccount}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', height: getPt(100), paddingHorizontal: getPt(24) },
  text: { fontSize: getPt(28), color: Colors.text.titleGray },
  button: {
    justifyContent: 'center',
    height: getPt(48),
    marginLeft: getPt(8),
    paddingHorizontal: getPt(20),
    borderWidth: 1,
    borderRadius: getPt(24),
    borderColor: Colors.brand
  },
  buttonText: { fontSize: getPt(24), color: Colors.brand }
})
