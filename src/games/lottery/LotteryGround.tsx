import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from '../../toolkit'
import { device } from '../../toolkit/device'

interface LotteryGroundProps {
  bgImg?: string
  /** In design units. */
  bgImgHeight: number
  children?: ReactNode
}

/** The picture on which a lottery stands, from edge to edge. */
export function LotteryGround({ bgImg, bgImgHeight, children }: LotteryGroundProps) {
  const size = { width: Theme.devices.width, height: getPt(bgImgHeight) }
  return (
    <View style={[styles.ground, size]}>
      <BaseImage source={bgImg} resizeMode="stretch" style={[styles.picture, size]} />
      {children}
    </View>
  )
}

/** The line that iOS asks of every lottery, at the foot of the ground. */
export function IOSTip({ style }: { style: StyleProp<TextStyle> }) {
  return device.os === 'ios' ? <Text style={[styles.tip, style]}>抽奖活动及奖品与Apple Inc.无关</Text> : null
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0 },
  tip: { position: 'absolute', fontSize: FontSizes.f20, color: Colors.white }
})
