/*
 * Draws one fan as a row: avatar, nickname and earnings, with the number of orders and a caption
 * beneath. It only displays the record it is given, and a comparison of the props decides whether
 * it has to be drawn again.
 */
import { memo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { sameByJson } from '../../foundation/util/values'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, View } from '../../toolkit'
import type { FanInfo } from './FansListStore'
import { PriceUtil } from './PriceUtil'

/**
 * `sameByJson` takes the place of React's shallow comparison of the props: when it answers true,
 * the row isn't drawn again.
 */
export const FanItem = memo(function FanItem({ itemData }: { itemData: FanInfo }) {
  // Missing earnings are priced as 0. A text such as '12.50' becomes the number 12.5 on its way to
  // `Price`, so the trailing zero is dropped there.
  const { headImg, nickname, orderNumber, earnings } = itemData
  return (
    <View style={styles.row}>
      <BaseImage source={headImg} size={AVATAR} needDefault style={styles.avatar} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {nickname}
          </Text>
          <Price
            value={PriceUtil.formatPrice(earnings ?? 0, PriceUtil.priceUnit.YUAN)}
            size={30}
            style={styles.earnings}
          />
        </View>
        <View style={styles.line}>
          <Text style={styles.tip}>{readable`已经购买${orderNumber ?? 0}单`}</Text>
          <Text style={styles.tip}>贡献收益</Text>
        </View>
      </View>
    </View>
  )
}, sameByJson)

/**
 * The component reads this only when it renders, after the module has run, so it may stand below
 * it. `styles` needs it at once for the round avatar, so it must stay above that.
 */
const AVATAR = getPt(88)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(24),
    paddingLeft: getPt(32),
    backgroundColor: Colors.white
  },
  avatar: { borderRadius: AVATAR / 2 },
  lines: {
    flex: 1,
    gap: getPt(10),
    paddingVertical: getPt(30),
    paddingRight: getPt(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: getPt(24) },
  name: { flex: 1, fontSize: FontSizes.f30, color: Colors.text.titleGray },
  earnings: { color: Colors.text.titleGray },
  tip: { fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
