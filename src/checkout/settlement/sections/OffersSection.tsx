/*
 * Shows the extras that can join the order: a choice of gift coupons and the offer of the member
 * card. The two blocks appear independently, the first when there are gift coupons to list and the
 * second when the offer says it is shown. Choices go to the settlement's methods, and as an
 * observer the section renders again when the store values it has read change.
 */
import { observer } from 'mobx-react'
import { GiftCouponSection } from '../coupons/GiftCouponSection'
import { MemberGiftBox } from '../member/MemberGiftBox'
import { showMemberAgreementDialog } from '../member/MemberServiceAgreementDialog'
import { OpenCardBox } from '../member/OpenCardBox'
import { MySectionBox } from '../rows/parts'
import type { Settlement } from '../Settlement'

/** What can be added to the goods: a gift, and the member card. */
export const OffersSection = observer(({ settlement }: { settlement: Settlement }) => {
  const { coupons, offer } = settlement.store
  // One status feeds both the gift box and the card band, so the two can't disagree about whether
  // the card is chosen.
  const { showMemberOpenCardStatus, info } = offer
  // The band's two savings have different sources: reduceAmount is part of the offer's info, while
  // memberDiscount sits on the offer itself.
  return (
    <>
      {coupons.giftCouponList.length > 0 && (
        <MySectionBox>
          <GiftCouponSection
            giftCouponList={coupons.giftCouponList}
            selctGiftCouponList={coupons.selctGiftCouponList}
            selectGiftCouponList={settlement.selectGiftCouponList}
            nowSelectCouponType={settlement.nowSelectCouponType}
            giftCouponSelect={settlement.giftCouponSelect}
          />
        </MySectionBox>
      )}
      {offer.isShown && (
        <>
          <MySectionBox>
            <MemberGiftBox {...{ showMemberOpenCardStatus }} giftList={info.giftList} rightsList={info.rightsList} />
          </MySectionBox>
          <OpenCardBox
            showMemberOpenCardStatus={showMemberOpenCardStatus}
            memberCardPrice={info.memberCardPrice}
            reduceAmount={info.reduceAmount}
            memberDiscount={offer.memberDiscount}
            onChangeSelect={settlement.checkOrCancelOpenCard}
            onServicePress={showMemberAgreementDialog}
          />
        </>
      )}
    </>
  )
})
