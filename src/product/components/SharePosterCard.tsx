/*
 * Builds a poster with the sharer's name and picture on top and, at its foot, one of two contents.
 * With `reversal` that is a fixed invitation beside the code; otherwise it is the product's title
 * and prices, with the code in a column of its own. The component only draws: what it shows comes
 * in through its props.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { CodeWithTitle, PosterCode, PosterFrame, UNNAMED_SHARER } from '../../kit/poster/PosterFrame'
import { StyleSheet, Text, View } from '../../toolkit'

interface SharePosterCardProps {
  headImg?: string
  /**
   * An empty name counts as missing too and is replaced by UNNAMED_SHARER.
   */
  nickname?: string
  dataImg?: string
  /** The product's title. */
  desc?: string
  /**
   * Like `desc` and `marketPrice` it has no effect when `reversal` is set.
   */
  price?: number
  marketPrice?: number
  /** The picture of the mini-program's code. */
  codeUrl?: string
  /** Invites to a seckill venue, in place of naming one product. */
  reversal?: boolean
}

/**
 * A price of 0 is drawn, only a missing one is left out. The struck price needs to be above 0 and
 * different: 80 with a market price of 100 shows both, 80 with 80 shows one.
 */
function Offer({ desc, price, marketPrice = 0 }: SharePosterCardProps) {
  return (
    <View style={styles.offer}>
      <Text numberOfLines={2} style={styles.title}>
        {desc}
      </Text>
      <View style={styles.prices}>
        {price != null && <Price value={price} size={44} signSize={26} />}
        {marketPrice > 0 && marketPrice !== price && <Price isStruck value={marketPrice} size={22} />}
      </View>
    </View>
  )
}

/** The picture that a shopper passes on. */
export function SharePosterCard(props: SharePosterCardProps) {
  const { headImg, nickname, dataImg, codeUrl, reversal } = props
  return (
    <PosterFrame
      headImg={headImg}
      nickname={nickname || UNNAMED_SHARER}
      tips="我发现了个好物，推荐给你"
      picture={dataImg}
    >
      {reversal ? (
        <CodeWithTitle codeUrl={codeUrl} title="澜朵好物秒杀，快来抢购吧！" titleSize={24} hint="长按识别查看" />
      ) : (
        <>
          <Offer {...props} />
          <View style={styles.codeColumn}>
            <PosterCode codeUrl={codeUrl} />
            <Text style={styles.codeHint}>长按识别查看商品</Text>
          </View>
        </>
      )}
    </PosterFrame>
  )
}

/**
 * `offer` takes the width that the code's column leaves, so a long title wraps and is cut after
 * two lines without pushing the code aside.
 */
const styles = StyleSheet.create({
  offer: { flex: 1, gap: getPt(14) },
  title: { fontSize: getPt(26), lineHeight: getPt(38), fontWeight: 'bold', color: Colors.text.titleGray },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: getPt(12) },
  codeColumn: { alignItems: 'center', gap: getPt(4) },
  codeHint: { fontSize: getPt(18), color: Colors.text.tipsGray }
})
