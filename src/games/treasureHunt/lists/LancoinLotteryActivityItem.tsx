/*
 * Draws one hunt record as a card with its draw time, status, picture, name, codes, button and
 * stamp. The list store has already put the status text, stamp and button into the row, so the
 * card only tells the two kinds of button apart. One kind launches the mini-program for customer
 * service, the other opens the winners of this hunt, and both report the click.
 */
import { memo } from 'react'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { activityListButton } from '../../../foundation/enums/LancoinLotteryEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BaseImage } from '../../../kit/images/BaseImage'
import { entryPath } from '../../../shell/action/miniProgramPaths'
import { RouterMapper } from '../../../shell/action/RouterMapper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { winnersOf } from '../huntRows'
import type { ActivityRow } from './LancoinLotteryActivityListStore'

/** The mini-program's page on which winners reach the customer service. */
const redemptionPath = entryPath(102008, { layoutId: 13574 })

/**
 * The memo compares `row` by reference, so a card is drawn again only when its row is replaced by
 * a new object. Changing a row in place would not show.
 */
export const LancoinLotteryActivityItem = memo(function LancoinLotteryActivityItem({ row }: { row: ActivityRow }) {
  const { id, prizeCode, codeNum, button, statusUrl } = row
  // False for a row without a button too, since the optional chain then gives undefined.
  const isRedemption = button?.type === activityListButton.KE_FU.type
  const press = () => {
    // Without an id there are no winners to open and nothing to report, so the press does nothing.
    if (!id) return
    // The path is the same for all hunts: the id goes into the report, not to the mini-program.
    if (isRedemption) NativeInterface.launchMiniProgram(redemptionPath)
    else RouterMapper.jump(winnersOf(id))
    reportClick(categoryConf.CLICK_TREASURE_HUNT_WINNER_BTN, { type_id: isRedemption ? 2 : 1, act_id: id })
  }
  // A missing codeNum becomes NaN, which isn't greater than 0, so the line with the number of
  // codes is left out just as it is for 0. The stamp comes last in order to lie over the rest of
  // the card.
  return (
    <View testID="hunt-record" style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.detail}>{readable`开奖时间：${row.lotteryTime ?? ''}`}</Text>
        <Text style={styles.status}>{row.statusText}</Text>
      </View>
      <View style={styles.body}>
        <BaseImage source={row.imgUrl} size={getPt(176)} needDefault style={styles.photo} />
        <View style={styles.facts}>
          <Text numberOfLines={2} style={styles.name}>
            {row.name}
          </Text>
          <View style={styles.foot}>
            <View style={styles.codes}>
              {prizeCode ? <Text style={[styles.detail, styles.code]}>{readable`兑奖码：${prizeCode}`}</Text> : null}
              {Number(codeNum) > 0 && <Text style={styles.detail}>{readable`兑奖码数量：${codeNum}`}</Text>}
            </View>
            {button && (
              <TouchableOpacity style={[styles.button, isRedemption && styles.filled]} onPress={press}>
                <Text style={[styles.buttonText, isRedemption && styles.filledText]}>{button.text}</Text>
              </TouchableOpacity>
            )}
          </View>
        </View>
      </View>
      {statusUrl && <BaseImage source={statusUrl} size={getPt(104)} style={styles.stamp} />}
    </View>
  )
})

/**
 * The stamp is positioned absolutely and takes no room. It reaches 4 + 104 = 108 down from the
 * card's top, past the head row, and the name's right padding keeps most of the text out from
 * under it. `codes` fills the free width, which holds the button at the right even when there is
 * no code to show. `filled` follows `button` in the style array, so it only adds the background.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: getPt(20),
    marginHorizontal: getPt(20),
    padding: getPt(24),
    borderRadius: getPt(16),
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  detail: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  status: { fontSize: FontSizes.f26, color: Colors.color_F28100 },
  body: { flexDirection: 'row', gap: getPt(20), marginTop: getPt(28) },
  photo: { borderRadius: getPt(12) },
  facts: { flex: 1, justifyContent: 'space-between', gap: getPt(12) },
  name: { paddingRight: getPt(56), fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.titleGray },
  foot: { flexDirection: 'row', alignItems: 'flex-end', gap: getPt(12) },
  codes: { flex: 1, gap: getPt(4) },
  code: { color: Colors.priceRed },
  button: {
    justifyContent: 'center',
    height: getPt(56),
    paddingHorizontal: getPt(22),
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: getPt(8),
    borderColor: Colors.brand
  },
  buttonText: { fontSize: FontSizes.f24, color: Colors.brand },
  filled: { backgroundColor: Colors.brand },
  filledText: { color: Colors.white },
  stamp: { position: 'absolute', top: getPt(4), right: getPt(4) }
})
