/*
 * Lays out the detail page below the price: product texts, shop and newcomer card, delivery,
 * comments, picture advertisement and description tabs. It is an observer over the seckill store
 * and the shared address and identity stores, so a change in what it reads from them redraws it.
 * Choices go back through callbacks: a picked address to the store, a wish for a new one to
 * `toAddAddress`, and a pressed tab to the statistics.
 */
import { observer } from 'mobx-react'
import type { Id } from '../../../../foundation/util/ids'
import { addressStore } from '../../../../orders/address/addressStore'
import type { AddressRecord } from '../../../../orders/address/addressTypes'
import { ProductInfo } from '../../../../product/campaign/ProductInfo'
import { ImgAdInfo } from '../../../../product/components/Advertisements'
import { ProductCommentBox } from '../../../../product/components/comments/ProductCommentBox'
import { SpecDeliverySection } from '../../../../product/components/delivery/SpecDeliverySection'
import { ProductDescContent } from '../../../../product/components/ProductDescContent'
import { SectionCard } from '../../../../product/components/SectionCard'
import { DetailsBusinessDialog } from '../../../../product/components/service/DetailsBusinessDialog'
import { adPlatform, DetailsAdHandler } from '../../../../product/handlers/DetailsAdHandler'
import { identityStore } from '../../../../shell/identity/identityStore'
import { categoryConf } from '../../../../shell/statistics/categoryConf'
import { reportClick } from '../../../../shell/statistics/statisticsReporter'
import { secKillTabType } from '../../tables'
import type { SecKillTab } from '../SecKillDetailHandler'
import type { SecKillStore } from '../SecKillStore'
import { AddressTip } from './AddressTip'
import { GiftBag, TextAdLine } from './advertisements'

/**
 * One instance serves each render and each page that shows these sections.
 */
const adHandler = new DetailsAdHandler()

function ProductDescBox({ tabs, campaignId }: { tabs: SecKillTab[]; campaignId?: Id }) {
  // Each tab other than the detail one is reported as the rules.
  const report = (tab: number) =>
    reportClick(tab === secKillTabType.SECKILL_DETAIL ? categoryConf.SECKILL_DETAIL : categoryConf.SECKILL_RULE, {
      act_id: campaignId
    })
  return <ProductDescContent list={tabs} tabPress={report} />
}

interface Props {
  store: SecKillStore
  campaignId?: Id
  toAddAddress: () => void
}

/** All that stands under the price. */
export const SecKillDetailSections = observer(function SecKillDetailSections(props: Props) {
  const { store, campaignId, toAddAddress } = props
  // Nothing is drawn until a campaign has loaded, so the lines below may rely on a product.
  if (!store.uiObj) return null
  const { product, secKillListTab } = store.uiObj
  const { skuId, spuId, goodsTitle, deliveryFee } = product
  // The service's time as of the last reply. It does not tick on between replies.
  const serviceTime = store.logicObj?.campaignObj.currentTime
  const adInfo = adHandler.handleAdInfo(store.adInfo, adPlatform.APP)
  // The business card is left out when there is neither a `goodsTitle` nor a newcomer, so that no
  // empty card remains. The address hint waits until the address store is initialised, though the
  // delivery row above it is drawn at once.
  return (
    <>
      <ProductInfo
        name={product.skuName}
        desc={product.desc}
        ad={adInfo?.textAdText ? <TextAdLine adInfo={adInfo} /> : null}
      />
      {goodsTitle || identityStore.isNewbie ? (
        <SectionCard>
          <DetailsBusinessDialog {...{ goodsTitle, deliveryFee, spuId, serviceTime }} presentSku={skuId} />
          {identityStore.isNewbie && <GiftBag />}
        </SectionCard>
      ) : null}
      <SectionCard>
        <SpecDeliverySection<AddressRecord>
          isFullAddress
          isHideDescribe
          showStock={false}
          holderDesc="请设置收货地址"
          defaultAddress={store.currentAddress}
          addressList={addressStore.addressList}
          serviceTime={serviceTime}
          presentSkuId={skuId}
          presentSpuId={spuId}
          onAddressChange={store.updateAddress}
          openAddrPicker={toAddAddress}
        />
        {addressStore.isInited && <AddressTip />}
      </SectionCard>
      <ProductCommentBox skuId={skuId} spuId={spuId} number={1} />
      <ImgAdInfo adInfo={adInfo} />
      <ProductDescBox tabs={secKillListTab} campaignId={campaignId} />
    </>
  )
})
