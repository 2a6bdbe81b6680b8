/*
 * Draws the dimmed layer over a video that has ended, with the seconds left and the offers to
 * replay, like or share. It runs no clock and changes no video: the countdown and the like come in
 * as props, presses go out through callbacks, and the owner's new props redraw it. Its one piece
 * of state is whether a like is offered, settled at the first render.
 */
import { type ReactNode, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import wechat from '../../sources/icons/share-friend.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { VectorAnimation } from '../../toolkit/VectorAnimation'
import { shareAnimation } from './animations'
import { LikeHeart } from './LikeHeart'

interface ShareAndLikeOverlayProps {
  doLike: boolean
  /** Seconds until the feed goes on. */
  countdown: number
  replay: () => void
  /**
   * Takes the state that is wanted, not the present one. While `doLike` is false a press passes
   * true; once the prop has followed, the next press passes false.
   */
  refreshCollect: (doLike: boolean) => void
  shareHandletoFriend: () => void
  /** A press beside the buttons. */
  hide: () => void
}

/**
 * The picture is centred in a square of fixed size, which keeps the labels on one line although
 * the pictures differ: in design units the replay image is 96 wide, the one for sharing 70, and
 * the resting heart 132 × 0.58, about 77.
 */
const Offer = ({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) => (
  <TouchableOpacity role="button" activeOpacity={0.7} style={styles.offer} onPress={onPress}>
    <View style={styles.icon}>{children}</View>
    <Text style={styles.words}>{label}</Text>
  </TouchableOpacity>
)

/** Lies over a video that has ended. */
export function ShareAndLikeOverlay(props: ShareAndLikeOverlayProps) {
  const { doLike, countdown } = props
  // The button stays after a like, which a second press takes back.
  const [isShowCollect] = useState(!doLike)
  return (
    <TouchableOpacity tabIndex={-1} style={styles.layer} onPress={props.hide}>
      <View style={styles.badge}>
        <Text style={styles.words}>{`${countdown}s`}</Text>
      </View>
      <Offer label="重播" onPress={props.replay}>
        <Image source={pictures.videoReplay} style={styles.replay} />
      </Offer>
      {isShowCollect && (
        <Offer label="赞一下" onPress={() => props.refreshCollect(!doLike)}>
          <LikeHeart doLike={doLike} burstSize={getPt(132)} />
        </Offer>
      )}
      <Offer label="分享给好友" onPress={props.shareHandletoFriend}>
        <VectorAnimation autoPlay loop source={shareAnimation} style={StyleSheet.absoluteFill} />
        <Image source={wechat} style={styles.wechat} />
      </Offer>
    </TouchableOpacity>
  )
}

const { StatusBarHeight, TotalNavHeight } = NavBarStyles.General
/**
 * Taken off before the halving, so that the badge's middle, not its top, lies at half of the two
 * heights' sum. With 40, 140 and 52 the top is at 64 and the middle at 90.
 */
const BADGE_HEIGHT = getPt(52)

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)'
  },
  badge: {
    position: 'absolute',
    top: (StatusBarHeight + TotalNavHeight - BADGE_HEIGHT) / 2,
    right: getPt(32),
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(88),
    height: BADGE_HEIGHT,
    borderRadius: BADGE_HEIGHT / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.2)'
  },
  offer: { alignItems: 'center', width: getPt(200) },
  icon: { alignItems: 'center', justifyContent: 'center', width: getPt(116), height: getPt(116) },
  replay: { width: getPt(96), height: getPt(96) },
  wechat: { position: 'relative', width: getPt(70), height: getPt(70) },
  words: { fontSize: FontSizes.f26, color: Colors.white }
})
