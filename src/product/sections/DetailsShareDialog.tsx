/*
 * Holds the poster sheet of a product and supplies what it shows and shares. The owner opens it
 * through onShowShareDialog on a ref; the sheet then calls back into renderPoster for the card and
 * into getContent once a way of sharing is chosen. Both callbacks read the same shareObj, but each
 * picks its own picture from it. Opening and sharing are reported under separate keys with the
 * same product ids.
 */
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { PosterSheet, type PosterSheetProps } from '../../kit/poster/PosterSheet'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../toolkit'
import { type ProductIds, reportedIds } from '../components/productIds'
import { SharePosterCard } from '../components/SharePosterCard'
import type { ShareObj } from '../viewModels'

interface DetailsShareDialogProps extends ProductIds {
  shareObj?: ShareObj
  sharePath?: string | null
  /** The picture of the code that leads to `sharePath`, once it has arrived. */
  miniCode?: string
  /** The most that a distributor earns on the SKU. */
  profit?: number
  /** The reduced price, where there is one, and the regular price. */
  price?: number
  oriPrice?: number
}

/**
 * Expects a profit above zero, since render leaves the hint out for 0 or undefined. The same
 * figure appears twice: as the large price and as the upper end of the estimate in the pill.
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

/** The poster of a product, and the ways to pass it on. */
export class DetailsShareDialog extends Component<DetailsShareDialogProps> {
  private readonly sheet = createRef<PosterSheet>()

  /**
   * Called from outside through a ref, as the sheet has no visibility prop here. Before mounting,
   * the optional call skips the opening, while the click is still reported.
   */
  onShowShareDialog() {
    this.sheet.current?.show()
    reportClick(categoryConf.DETAIL_SHARE_POSTER, reportedIds(this.props))
  }

  /**
   * An arrow property keeps this bound and gives the sheet the same function at every render. The
   * props are read at the time of the call, so a sharePath that arrives after the sheet was opened
   * is still used.
   */
  private readonly getContent: PosterSheetProps['getContent'] = (way) => {
    const { shareObj, sharePath } = this.props
    reportClick(categoryConf.DETAIL_SHARETO_WECHAT, reportedIds(this.props))
    // Moments gets the poster picture, any other way gets the card picture.
    const hdImageUri = way === 'moments' ? shareObj?.posterImg : shareObj?.shareImg
    return { title: shareObj?.title, desc: '', hdImageUri, path: sharePath ?? '' }
  }

  /**
   * The card's price falls back to the regular one when the reduced price is missing or 0: with
   * price 0 and oriPrice 199, both price and marketPrice are 199.
   */
  override render() {
    const { shareObj, miniCode, profit, price, oriPrice } = this.props
    // A pre-sale has a picture for the card only.
    const picture = shareObj?.posterImg || shareObj?.shareImg
    return (
      <PosterSheet
        ref={this.sheet}
        hint={profit ? <ProfitHint profit={profit} /> : undefined}
        codeUrl={miniCode}
        getContent={this.getContent}
        renderPoster={(poster) => (
          <SharePosterCard
            {...poster}
            desc={shareObj?.title}
            dataImg={picture}
            price={price || oriPrice}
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
