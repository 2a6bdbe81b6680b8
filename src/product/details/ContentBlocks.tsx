/*
 * Lines up the reading matter of a product page: article, comments, related products, an
 * advertisement, the description and extra pictures. Content comes partly from the prepared uiObj
 * and partly straight from the details store, and as an observer the component draws again when
 * store values it has read change. The comment box passes the favourable rate upwards through
 * setFavourRate.
 */
import { observer } from 'mobx-react'
import { isFridge } from '../../foundation/bridge/callHost'
import type { Id } from '../../foundation/util/ids'
import { ProductExtraImgsDesc } from '../../kit/images/ProductExtraImgsDesc'
import { ImgAdInfo } from '../components/Advertisements'
import { ProductCommentBox } from '../components/comments/ProductCommentBox'
import { ProductDescContent } from '../components/ProductDescContent'
import { ProductArticleBox } from '../sections/ProductArticleBox'
import { RelatedProductBox } from '../sections/RelatedProductBox'
import type { PartProps } from './partProps'

/** How an article or a video learns that a product's page has opened it. */
const FROM_PRODUCT = 4

type Props = PartProps & { contentId?: Id; setFavourRate: (rate: number) => void }

/** What there is to read about the product. */
export const ContentBlocks = observer(function ContentBlocks({ stores, uiObj, contentId, setFavourRate }: Props) {
  const store = stores.detailsStore
  const { articleUiObj, relationProductUiObj } = uiObj
  // Spread into three of the blocks, so that they speak of the same SKU and product. presentSku is
  // read at each render and follows the shopper's choice.
  const ids = { skuId: store.presentSku, spuId: store.spuId }
  // The article needs both its own isShow and a host that isn't the fridge; the other blocks are
  // placed without a condition here.
  return (
    <>
      {!isFridge && articleUiObj.isShow && (
        <ProductArticleBox
          {...ids}
          articleInfo={articleUiObj.articleInfo}
          source={FROM_PRODUCT}
          contentId={contentId}
        />
      )}
      <ProductCommentBox {...ids} number={1} setFavourRate={setFavourRate} />
      <RelatedProductBox {...ids} title={relationProductUiObj.title} list={relationProductUiObj.relationProductList} />
      <ImgAdInfo adInfo={store.adUiObj} />
      <ProductDescContent list={uiObj.productDescriptionArr} />
      <ProductExtraImgsDesc productExtraImgsArr={store.productExtraImgsArr} />
    </>
  )
})
