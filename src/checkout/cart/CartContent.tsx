/*
 * Chooses what the cart page shows: a skeleton while a signed-in shopper's cart isn't ready, then
 * either the groups of goods or a notice that says why there are none. `CartContent` reads the
 * stores and decides, `Groups` lays out the goods, and `NoCart` words the notice. As observers,
 * the first two draw anew when the store values that they read change.
 */
import { observer } from 'mobx-react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { ServiceGuaranteeStrip } from '../../kit/cards/ServiceGuaranteeStrip'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { newPlusMemberStore } from '../../membership/plus/newPlusMemberStore'
import { loginStore } from '../../shell/login/loginStore'
import skeleton from '../../sources/states/cart-skeleton.svg'
import emptyCart from '../../sources/states/empty-cart.svg'
import { Image, StyleSheet, View } from '../../toolkit'
import { CartMemberBar } from './CartMemberBar'
import { CartPreSaleStrip } from './CartPreSaleStrip'
import { type CartGroupOwner, CartProviderGroup } from './CartProviderGroup'
import { openProduct } from './cartNavigation'

interface CartContentProps {
  /**
   * Its store is read here, and each provider group gets the owner itself.
   */
  owner: CartGroupOwner
  isEditMode: boolean
  onRetry: () => void
}

/**
 * Being signed out comes before a failure: that shopper is asked to log in, whatever `hasFailed`
 * says. This is no observer, but it follows a login because `CartContent` reads `isLogin` as well
 * and draws it again.
 */
function NoCart({ onRetry, hasFailed }: Pick<CartContentProps, 'onRetry'> & { hasFailed: boolean }) {
  const emptiness = hasFailed ? statusType.HTTP_ERROR : statusType.SEARCH_NO_DATA
  return (
    <InvalidLayout
      status={loginStore.isLogin ? emptiness : statusType.EMPTY}
      contentConf={{
        httpError: () => ({ onBtnPress: onRetry }),
        empty: () => ({
          img: emptyCart,
          desc: '需要登录才能使用购物车哦',
          btnDesc: '去登录',
          onBtnPress: () => NativeInterface.goToLoginPage()
        }),
        searchNoData: () => ({
          img: emptyCart,
          desc: '购物车空空如也，赶紧去逛逛吧',
          btnDesc: '去逛逛',
          onBtnPress: () => NativeInterface.backToShopHome()
        })
      }}
      contentContainerStyle={styles.status}
    />
  )
}

const Groups = observer(function Groups({ owner, isEditMode }: CartContentProps) {
  const { groups, cartListObj } = owner.store
  // The title serves as key, so it must be unique among the groups. The index counts through valid
  // and invalid groups alike.
  const boxes = groups.map((group, index) => (
    <CartProviderGroup key={group.title} group={group} index={index} isEditMode={isEditMode} owner={owner} />
  ))
  // The strip of presales goes between valid and invalid groups. This holds only while the valid
  // ones come first in the list: with three groups of which the last is invalid, the count is 2,
  // so boxes 0 and 1 stand above the strip and box 2 below.
  const providers = groups.filter(({ isInvalid }) => !isInvalid).length
  return (
    <>
      {boxes.slice(0, providers)}
      <CartPreSaleStrip preSaleList={cartListObj?.preSaleList} activityTap={({ skuId }) => openProduct(skuId)} />
      {boxes.slice(providers)}
    </>
  )
})

/** What scrolls between the title and the total. */
export const CartContent = observer(function CartContent(props: CartContentProps) {
  const { isInit, groups, cartListObj } = props.owner.store
  const { isLogin } = loginStore
  // Someone signed out skips the skeleton and gets the notice at once.
  if (isLogin && !isInit) return <Image testID="cart-skeleton" source={skeleton} style={styles.skeleton} />
  // The member bar needs a definite false, so it stays away while membership is unset. Without
  // groups, a missing `cartListObj` is taken for a failure and offers a retry; if the object is
  // there, the cart is simply empty.
  return (
    <>
      {newPlusMemberStore.isMember === false && <CartMemberBar />}
      {isLogin && groups.length > 0 ? (
        <Groups {...props} />
      ) : (
        <NoCart onRetry={props.onRetry} hasFailed={!cartListObj} />
      )}
      {isInit && (
        <View style={styles.guarantees}>
          <ServiceGuaranteeStrip list={[1, 2, 3]} />
        </View>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  skeleton: { width: '100%', height: getPt(784) },
  status: { paddingTop: getPt(140) },
  guarantees: {
    alignItems: 'center',
    marginHorizontal: getPt(20),
    marginBottom: getPt(20),
    paddingVertical: getPt(24),
    borderRadius: getPt(10),
    backgroundColor: Colors.white
  }
})
