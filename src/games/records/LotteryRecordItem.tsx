/*
 * Draws one win as a card with its picture, name and time, a copyable code where the prize type
 * calls for one, and a fold-out that tells how the prize is issued. The card holds no state of its
 * own: the list's store knows which win is open, and as an observer the card redraws when that
 * changes. Opening one card therefore closes another. Copying and folding are both reported with
 * the same campaign and prize ids.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { timeText } from '../../foundation/util/timeText'
import { readable } from '../../foundation/util/unreadable'
import { CopyButton } from '../../kit/controls/CopyButton'
import { FoldArrow } from '../../kit/controls/FoldArrow'
import { BaseImage } from '../../kit/images/BaseImage'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { copyCode } from '../lottery/copyCode'
import { prizeTypeConfig } from '../lottery/LotteryEnums'
import { SimpleReport } from '../lottery/SimpleReport'
import type { LotteryRecordListStore, Win } from './LotteryRecordListStore'

interface LotteryRecordItemProps {
  win: Win
  store: LotteryRecordListStore
  /**
   * Used for the reports alone; the card draws the same without it.
   */
  campaignId?: Id
}

/** One win, and under it how its prize is issued. */
export const LotteryRecordItem = observer(function LotteryRecordItem({
  win,
  store,
  campaignId
}: LotteryRecordItemProps) {
  const { winningRecordId, winTime, prizeInfo } = win
  const { prizeId, prizeName, prizeImg, prizeType, redeemCode, provideInfo } = prizeInfo
  // The value comes from the service, so anything that is not an array is treated as no lines, and
  // then neither the arrow nor the fold-out is drawn.
  const lines = Array.isArray(provideInfo) ? provideInfo : []
  // The store gives null when nothing is open. Without the first test a win whose own id is null
  // would match that and appear open.
  const isOpen = winningRecordId != null && winningRecordId === store.showAdditionId
  const value = { act_id: campaignId, prize_id: prizeId }

  // The code copied is the `redeemCode` field, the same one that the card shows, and not something
  // taken from the prize's name.
  const copy = () => {
    copyCode(redeemCode)
    SimpleReport(categoryConf.CLICK_RODIZEDEZ_GASHAPON_PAGE_RECORDS_BUTTON_COPY, value)
  }
  // A win without an id cannot be told apart in the store, so the press is dropped before both the
  // change and the report. The report is sent on closing as well as on opening.
  const toggle = () => {
    if (winningRecordId == null) return
    store.handleAddition(winningRecordId)
    SimpleReport(categoryConf.CLICK_RODIZEDEZ_GASHAPON_PAGE_RECORDS_DESCRIPTION, value)
  }
  // The arrow depends on `lines` alone, while the fold-out needs `isOpen` too. A win that the
  // store opens by itself but that has no lines thus shows no empty box. The lines have no ids and
  // are not reordered here, so their index serves as key.
  return (
    <View style={styles.card}>
      <View style={styles.win}>
        <BaseImage source={prizeImg} needDefault size={getPt(128)} />
        <View style={styles.facts}>
          <Text numberOfLines={1} style={styles.name}>
            {prizeName}
          </Text>
          {prizeType === prizeTypeConfig.REDEEN_CODE && (
            <View style={styles.line}>
              <Text numberOfLines={1} style={styles.code}>{readable`兑奖码：${redeemCode ?? ''}`}</Text>
              <CopyButton onPress={copy} />
            </View>
          )}
          <View style={[styles.line, styles.spread]}>
            <Text style={styles.time}>{timeText(winTime, 'YYYY-MM-DD hh:mm:ss')}</Text>
            {lines.length > 0 && (
              <TouchableOpacity
                role="button"
                accessibilityLabel="发放说明"
                aria-expanded={isOpen}
                hitSlop={getPt(30)}
                onPress={toggle}
              >
                <FoldArrow isOpen={isOpen} size={getPt(32)} />
              </TouchableOpacity>
            )}
          </View>
        </View>
      </View>
      {isOpen && lines.length > 0 && (
        <View style={styles.foldOut}>
          {lines.map((line, index) => (
            <Text key={index} style={styles.howIssued}>
              {String(line)}
            </Text>
          ))}
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    marginTop: getPt(20),
    marginHorizontal: getPt(20),
    padding: getPt(28),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  win: { flexDirection: 'row', alignItems: 'center', gap: getPt(24) },
  facts: { flex: 1, gap: getPt(12) },
  name: { fontSize: FontSizes.f30, fontWeight: '500', color: Colors.text.titleGray },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(16) },
  spread: { justifyContent: 'space-between' },
  code: { flexShrink: 1, fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  time: { fontSize: FontSizes.f24, color: Colors.text.tipsGrayLight },
  foldOut: { marginTop: getPt(24), padding: getPt(20), borderRadius: getPt(12), backgroundColor: Colors.background },
  howIssued: { fontSize: FontSizes.f24, lineHeight: getPt(40), color: Colors.text.contentGrayLight }
})
