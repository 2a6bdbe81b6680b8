/*
 * Offers the SKU on show for sharing, as a poster with a code and as a card for WeChat. The parent
 * calls open() through a ref; that asks for the profits, reports the press and opens the
 * PosterShare, which in turn calls back for the scene of the code, the content of the card and the
 * drawing of the poster. Data comes from the details store and from uiObj, and the component keeps
 * nothing but the ref to the sheet.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { PosterShare } from '../../kit/poster/PosterShare'
import type { PosterSheetProps } from '../../kit/poster/PosterSheet'
import type { Sharer, ShareScene } from '../../kit/poster/shareCode'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { StyleSheet, Text, View } from '../../toolkit'
import { SharePosterCard } from '../components/SharePosterCard'
import type { PartProps } from './partProps'
import { reportPress } from './statistics'

/**
 * Goes into each scene as actionID, beside the skuId; the tests expect the exact number.
 */
const PRODUCT_BY_SKU = 102016

/**
 * Drawn for a profit other than zero. With 12.5 the pill names a range from 0 to ¥12.5, as the
 * real earning depends on what the buyer pays.
 */
function ProfitHint({ profit }: { profit: number }) {
  return (
    <View style={styles.hint}>
      <Text style={styles.heading}>
        最高可赚
        <Price value={profit} size={44} signSize={28} />
      </Text>
      <Text style={styles.pill}>{readable`预估收益0～¥${profit}，以购买者实付价格为准`}</Text>
    </View>
  )
}

/** The poster of the SKU on show, what a distributor earns on it, and the ways to pass it on. */
@observer
export class ProductShare extends Component<PartProps> {
  private readonly share = createRef<PosterShare>()

  private get store() {
    return this.props.stores.detailsStore
  }

  /**
   * The profits are not awaited: the sheet opens at once, and the hint appears when the store has
   * a figure. One press is reported under two keys, for sharing and for the poster that opens with
   * it.
   */
  open() {
    this.store.getProfits()
    reportPress(this.store, categoryConf.DETAIL_SHARE)
    reportPress(this.store, categoryConf.DETAIL_SHARE_POSTER)
    this.share.current?.open()
  }

  /**
   * An arrow field, as PosterShare calls it without this component in front. A guest has neither
   * name nor id, and the defaults turn both into empty strings, so the scene keeps its fields.
   */
  private readonly getScene = ({ sharedBy = '', sharedUserId = '' }: Sharer): ShareScene => {
    const { sourceChannel } = appConf
    return { sharedBy, sharedUserId, sourceChannel, actionID: PRODUCT_BY_SKU, skuId: this.store.presentSku }
  }

  /**
   * Called with the way of sharing: 'moments' takes the poster picture, any other way the picture
   * of the card. The press is reported here, so calling it merely to look at the content would
   * count as a share.
   */
  private readonly getContent: PosterSheetProps['getContent'] = (way) => {
    const { title, posterImg, shareImg } = this.props.uiObj.shareObj
    reportPress(this.store, categoryConf.DETAIL_SHARETO_WECHAT)
    return { title, desc: '', hdImageUri: way === 'moments' ? posterImg : shareImg }
  }

  override render() {
    // Read during render, so the observer redraws when the SKU changes or the profit arrives.
    const { presentSku, profit } = this.store
    const { shareObj, priceUiObj } = this.props.uiObj
    // Without a preferential price the poster shows oriPrice in both places.
    const { preferentialPrice, oriPrice } = priceUiObj
    return (
      <PosterShare
        ref={this.share}
        subject={presentSku}
        getScene={this.getScene}
        hint={profit ? <ProfitHint profit={profit} /> : undefined}
        getContent={this.getContent}
        renderPoster={(poster) => (
          <SharePosterCard
            {...poster}
            desc={shareObj.title}
            // A pre-sale has a picture for the card only.
            dataImg={shareObj.posterImg || shareObj.shareImg}
            price={preferentialPrice || oriPrice}
            marketPrice={oriPrice}
          />
        )}
      />
    )
  }
}

const styles = StyleSheet.create({
  hint: { alignItems: 'center', gap: getPt(8), paddingTop: getPt(34) },
  heading: { fontSize: getPt(30), fontWeight: '500', textAlign: 'center', color: Colors.text.titleGray },
  pill: {
    paddingHorizontal: getPt(24),
    borderRadius: getPt(22),
    fontSize: getPt(22),
    lineHeight: getPt(44),
    color: Colors.priceRed,
    backgroundColor: Colors.color_FEF5F3
  }
})
