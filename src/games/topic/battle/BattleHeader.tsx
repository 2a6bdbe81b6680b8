/*
 * Builds the upper part of a battle page: a picture with a dark veil, a button for the rules and
 * the cards that slide over the picture's lower half. The picture lies outside the flow, so the
 * height comes from an empty space of CARD_TOP, the cards and a closing fade. BattleHeader places
 * whatever it gets as reminder at the bottom of that space, and DrawReminder is a strip made to
 * stand there. Neither keeps state; presses go to the callbacks.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../../foundation/theme/NavBarStyles'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'

/** How much of the picture shows above the first card. */
export const CARD_TOP = getPt(428)

interface BattleHeaderProps {
  mainImg?: string
  /** Lies on the picture, right above the cards. */
  reminder?: ReactNode
  onRulesPress: () => void
  /** The cards. */
  children: ReactNode
}

/** All that stands above the arguments. */
export function BattleHeader({ mainImg, reminder, onRulesPress, children }: BattleHeaderProps) {
  // Later elements lie over earlier ones, so the order is part of the layout: ground colour,
  // picture, veil, then the reminder, the button and the cards. The ground shows while there is no
  // mainImg, and wherever the picture has not been drawn. The fade at the end leads from the grey
  // of the header to the white below it.
  return (
    <View style={styles.header}>
      <View style={[styles.picture, styles.ground]} />
      {mainImg ? <BaseImage source={mainImg} resizeMode="cover" style={styles.picture} /> : null}
      {/* The white title has to be readable on any picture, and the picture's lower edge must not show. */}
      <Gradient colors={veil} locations={veilPlaces} style={styles.picture} />
      <View style={styles.top}>{reminder}</View>
      <TouchableOpacity hitSlop={{ top: getPt(16), bottom: getPt(16) }} style={styles.rules} onPress={onRulesPress}>
        <Text style={styles.rulesText}>规则</Text>
      </TouchableOpacity>
      <View style={styles.cards}>{children}</View>
      <Gradient colors={[Colors.background, Colors.white]} style={styles.fade} />
    </View>
  )
}

/**
 * Each colour belongs to the place with the same index below, so both lists must keep the same
 * length. On a height of 640 the black is strongest at 0, a little weaker at 160 and gone at 320;
 * from 448 to 640 the background colour takes over and covers the lower edge.
 */
const veil = ['rgba(0, 0, 0, 0.6)', 'rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0)', Colors.color_F6F7F8_0, Colors.background]
const veilPlaces = [0, 0.25, 0.5, 0.7, 1]

/** With `onRemindPress` it offers to switch on the message of the draw. */
export function DrawReminder({ onRemindPress }: { onRemindPress?: () => void }) {
  // One prop decides both text and button. With a callback the text is short and the button
  // appears; without one the text promises a message, so the callback should be left out once
  // messages are on.
  return (
    <View style={styles.reminder}>
      <Image source={pictures.topicAlarm} style={styles.alarm} />
      <Text style={styles.waiting}>等待开奖</Text>
      <Text numberOfLines={1} style={styles.promise}>
        {onRemindPress ? '敬请期待' : '开奖后会第一时间通知你前来开奖'}
      </Text>
      {onRemindPress && (
        <TouchableOpacity hitSlop={getPt(12)} style={styles.remind} onPress={onRemindPress}>
          <Text style={styles.remindText}>开奖提醒我</Text>
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * The picture is 640 high and the cards begin at 428, so its last 212 run on behind them. The
 * reminder is pushed to the end of the top space and keeps 16 from the first card. The rules
 * button touches the right edge, so only its left corners are round, with 24 as half of its height
 * of 48; the hitSlop of 16 above and below makes 80 to press.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: Colors.background },
  picture: { position: 'absolute', top: 0, left: 0, width: getPt(750), height: getPt(640) },
  ground: { backgroundColor: Colors.brand },
  top: { justifyContent: 'flex-end', height: CARD_TOP },
  rules: {
    position: 'absolute',
    top: NavBarStyles.General.TotalNavHeight + getPt(36),
    right: 0,
    justifyContent: 'center',
    height: getPt(48),
    paddingLeft: getPt(24),
    paddingRight: getPt(16),
    borderTopLeftRadius: getPt(24),
    borderBottomLeftRadius: getPt(24),
    backgroundColor: Colors.transparent40
  },
  rulesText: { fontSize: FontSizes.f24, color: Colors.white },
  cards: { gap: getPt(24), paddingHorizontal: getPt(32) },
  fade: { height: getPt(64) },
  reminder: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(12),
    height: getPt(72),
    marginHorizontal: getPt(32),
    marginBottom: getPt(16),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(16),
    backgroundColor: Colors.color_FFF7E5
  },
  alarm: { width: getPt(40), height: getPt(40) },
  waiting: { fontSize: FontSizes.f26, fontWeight: 'bold', color: Colors.color_8C4919 },
  promise: { flex: 1, fontSize: FontSizes.f24, color: Colors.color_8C4919 },
  remind: {
    justifyContent: 'center',
    height: getPt(48),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(24),
    backgroundColor: Colors.color_F28100
  },
  remindText: { fontSize: FontSizes.f24, color: Colors.white }
})
