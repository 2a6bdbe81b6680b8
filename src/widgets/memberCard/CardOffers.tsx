/*
 * Draws the offers of the member card: a wide box of coupons, and a column with two smaller boxes
 * beside it. Every press goes through the one onPress, which gets the id of what was pressed and
 * the category for the statistics. Missing data leaves a box empty but in its place, so the layout
 * doesn't shift.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { LinkedBox, PlusUserCardView } from '../../layout/model/viewModels'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { StyleSheet, Text, View } from '../../toolkit'

interface CardOffersProps extends Partial<Pick<PlusUserCardView, 'couponInfoImgArr' | 'coinInfo' | 'activityInfo'>> {
  /** Gets the key of the link and the statistic of the press. */
  onPress: (key: string, category: string) => void
}

/** The coupons of the day, beside a box for coins and one for a campaign. */
export function CardOffers({ couponInfoImgArr: coupons = [], coinInfo, activityInfo, onPress }: CardOffersProps) {
  // Without a box there is no press handler, just the white area. A box without a picture can
  // still be pressed, and its label still names it.
  const renderBox = (box: LinkedBox | undefined, label: string, category: string) => (
    <PressArea accessibilityLabel={label} style={styles.box} onPress={box && (() => onPress(box.id, category))}>
      {box?.img ? <BaseImage source={box.img} resizeMode="cover" style={styles.filling} /> : null}
    </PressArea>
  )
  // A coupon has two names: key tells it apart within the list, and id is what a press hands on.
  // Without coupons the title stands alone.
  return (
    <View style={styles.offers}>
      <View style={[styles.box, styles.couponBox]}>
        <Text style={styles.title}>每日领神券</Text>
        <View style={styles.coupons}>
          {coupons.map(({ key, id, src }) => (
            <PressArea
              key={key}
              accessibilityLabel="领券"
              style={styles.coupon}
              onPress={() => onPress(id, categoryConf.MEMBER_CARD_COUPON)}
            >
              <BaseImage source={src} resizeMode="contain" style={styles.filling} />
            </PressArea>
          ))}
        </View>
      </View>
      <View style={styles.column}>
        {renderBox(coinInfo, '赚澜币', categoryConf.MEMBER_CARD_LANBI)}
        {renderBox(activityInfo, '会员活动', categoryConf.MEMBER_CARD_ACTIVE)}
      </View>
    </View>
  )
}

/**
 * The same gap is used between the boxes, across and down, and between the coupons.
 */
const GAP = getPt(12)

/**
 * The column keeps its 320 and the coupon box takes the rest of the width. Of the height of 233
 * the gap takes 12, so the two small boxes get about 110 each. The pictures are laid out
 * absolutely, so their own size can't stretch a box, and the hidden overflow cuts them to the
 * round corners.
 */
const styles = StyleSheet.create({
  offers: { flexDirection: 'row', columnGap: GAP, height: getPt(233) },
  column: { width: getPt(320), rowGap: GAP },
  box: { flex: 1, overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.white },
  couponBox: { rowGap: getPt(8), paddingVertical: getPt(16), paddingHorizontal: getPt(20) },
  title: { fontSize: FontSizes.f28, lineHeight: getPt(40), fontWeight: 'bold', color: Colors.text.titleGray },
  coupons: { flex: 1, flexDirection: 'row', columnGap: GAP },
  coupon: { flex: 1, overflow: 'hidden', borderRadius: getPt(8) },
  filling: { position: 'absolute', width: '100%', height: '100%' }
})
