/*
 * Shows the prize of one draw: a closed capsule falls in, bursts, and an open one grows out of it
 * with the prize, the texts and the buttons. Two animated values carry it all, one for the fall
 * and one for the opening, and each style is worked out from one of them. The view is mounted
 * unseen while the machine turns and starts moving when isOpening becomes true. Presses on its
 * buttons go back to the draw through the callbacks.
 */
import { useEffect, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import {
  Animated,
  type AnimatedValue,
  Easing,
  ModalWindow,
  StyleSheet,
  Text,
  TouchableOpacity,
  View
} from '../../toolkit'
import { endlessTurn } from '../../toolkit/animated'
import { rocking } from '../../toolkit/motion'
import { screen } from '../../toolkit/screen'
import { prizeTypeConfig } from '../lottery/LotteryEnums'
import type { EggPrizeInfo } from './eggLooks'

interface EggResultModalProps {
  lotteryInfo: EggPrizeInfo
  /** The machine has stopped. Until then the view is clear, and only keeps presses from the page. */
  isOpening: boolean
  onCopy: () => void
  onAction: () => void
  onClose: () => void
}

/**
 * The opening waits for the whole fall: it starts at 1000 ms, ends at 1300 ms, and only then do
 * the buttons work.
 */
const DROP_TIME = 1000
const OPEN_TIME = 300
const CAPSULE = getPt(320)

/** The capsule drops, then it opens; only after that can the view be closed. */
function useOpening(isOpening: boolean) {
  const [modalOpacity] = useState(() => new Animated.Value(0))
  const [giftOpening] = useState(() => new Animated.Value(0))
  // Never set back to true, so every draw needs a newly mounted view. EggMachine sees to that by
  // dropping the view when the draw returns to idle.
  const [closeDisable, setCloseDisable] = useState(true)
  useEffect(() => {
    if (!isOpening) return
    const run = (value: AnimatedValue, duration: number) =>
      Animated.timing(value, { toValue: 1, duration, easing: Easing.out(Easing.ease) }).start()
    run(modalOpacity, DROP_TIME)
    const timers = [
      setTimeout(() => run(giftOpening, OPEN_TIME), DROP_TIME),
      setTimeout(() => setCloseDisable(false), DROP_TIME + OPEN_TIME)
    ]
    // Keeps the timers from acting on a view that has gone, and puts both values back to their
    // start.
    return () => {
      for (const timer of timers) clearTimeout(timer)
      modalOpacity.setValue(0)
      giftOpening.setValue(0)
    }
  }, [isOpening, modalOpacity, giftOpening])
  return { modalOpacity, giftOpening, closeDisable }
}

/**
 * Maps a stretch of the animation to a range of style values and holds the end values outside it.
 * The backdrop, for instance, goes from 0 to 0.8 over the first 0.3, so it is 0.4 at 0.15 and
 * stays at 0.8 afterwards.
 */
const follow = (value: AnimatedValue, inputRange: number[], outputRange: number[]) =>
  value.interpolate({ inputRange, outputRange, extrapolate: 'clamp' })

interface FallingCapsuleProps {
  source: string
  drop: AnimatedValue
  opening: AnimatedValue
  /**
   * Starts the rocking. It is handed isOpening, so it remains true after the capsule has landed.
   */
  isFalling: boolean
}

/** It bursts while the open capsule grows out of it, so that the screen is never empty between the two. */
function FallingCapsule({ source, drop, opening, isFalling }: FallingCapsuleProps) {
  // The capsule hangs from the top edge, so this is the way it has to travel to be centred. With a
  // screen of 1000 and a capsule of 200 it is 400.
  const middle = (screen.height - CAPSULE) / 2
  // It lands half-way, and bounces once.
  const translateY = follow(
    drop,
    [0, 0.5, 0.6, 0.66, 0.76],
    [0, middle, middle - getPt(36), middle - getPt(36), middle]
  )
  // Grows from an eighth to full size by the time it lands at 0.5. Half-way there, at 0.25, the
  // scale is 0.5625.
  const fall = {
    opacity: follow(drop, [0, 0.1], [0, 1]),
    transform: [{ translateY }, { scale: follow(drop, [0, 0.5], [0.125, 1]) }]
  }
  // At an opening of 0.35 the closed capsule is half faded at scale 1.175, while the open one is
  // already opaque at scale 0.35.
  const burst = {
    opacity: follow(opening, [0.1, 0.6], [1, 0]),
    transform: [{ scale: follow(opening, [0, 0.6], [1, 1.3]) }]
  }
  // Fall and burst each set opacity and transform, so they need a view of their own: in a single
  // style one would replace the other.
  return (
    <Animated.View pointerEvents="none" style={[styles.capsule, fall]}>
      <Animated.View style={[isFalling && styles.rocking, burst]}>
        <BaseImage source={source} size={CAPSULE} />
      </Animated.View>
    </Animated.View>
  )
}

/**
 * The whole block can be pressed, not just the part that looks like a button. The code copied is
 * the one in the store, which is the same prize as the one shown here.
 */
function CodeBlock({ prize, disabled, onPress }: { prize: EggPrizeInfo; disabled: boolean; onPress: () => void }) {
  return (
    <TouchableOpacity role="button" disabled={disabled} style={styles.codeBlock} onPress={onPress}>
      <BaseImage source={prize.prizeImg} style={styles.prize} />
      <Text numberOfLines={1} style={styles.code}>
        {prize.redeemCode}
      </Text>
      <View style={styles.copy}>
        <Text style={styles.copyText}>复制兑奖码</Text>
      </View>
    </TouchableOpacity>
  )
}

/** Covers the screen for one draw. All is drawn from the start, so the pictures load while the machine turns. */
export function EggResultModal({ lotteryInfo: prize, isOpening, onCopy, onAction, onClose }: EggResultModalProps) {
  const { modalOpacity, giftOpening, closeDisable } = useOpening(isOpening)
  // Opaque after the first tenth, so the growth itself is seen and not a slow fade.
  const growth = { opacity: follow(giftOpening, [0, 0.1], [0, 1]), transform: [{ scale: giftOpening }] }
  // Everything is laid out while still transparent, and a transparent button would take presses.
  // So each one is disabled until the opening is over, and a request to close the window is
  // ignored until then too.
  return (
    <ModalWindow transparent onRequestClose={() => closeDisable || onClose()}>
      <Animated.View style={[styles.backdrop, { opacity: follow(modalOpacity, [0, 0.3], [0, 0.8]) }]} />
      <FallingCapsule source={prize.ballImg} drop={modalOpacity} opening={giftOpening} isFalling={isOpening} />
      <View aria-hidden={closeDisable} style={styles.column}>
        <Animated.View style={[styles.texts, { opacity: giftOpening }]}>
          <Text style={styles.title}>恭喜你</Text>
          <Text numberOfLines={2} style={styles.name}>{readable`抽中${prize.prizeName}!`}</Text>
          <Text numberOfLines={2} style={styles.description}>
            {prize.prizeDesc}
          </Text>
        </Animated.View>
        <Animated.View style={[styles.opened, growth]}>
          <View pointerEvents="none" style={styles.rays}>
            <BaseImage source={pictures.capsuleRays} size={RAYS} />
          </View>
          <BaseImage source={prize.prizeShowBgImg} style={styles.openCapsule} />
          {prize.prizeType === prizeTypeConfig.REDEEN_CODE && (
            <CodeBlock prize={prize} disabled={closeDisable} onPress={onCopy} />
          )}
        </Animated.View>
        <Animated.View style={[styles.buttons, { opacity: giftOpening }]}>
          <CenterTouchable role="button" disabled={closeDisable} style={styles.action} onPress={onAction}>
            <BaseImage source={pictures.eggResultButton} style={[styles.action, styles.behind]} />
            <Text style={styles.actionText}>{prize.prizeShowBtnText}</Text>
          </CenterTouchable>
          <TouchableOpacity
            role="button"
            accessibilityLabel="关闭"
            disabled={closeDisable}
            hitSlop={getPt(20)}
            onPress={onClose}
          >
            <BaseImage source={pictures.close} size={getPt(64)} />
          </TouchableOpacity>
        </Animated.View>
      </View>
    </ModalWindow>
  )
}

const OPENED = { width: getPt(750), height: getPt(522) }
/**
 * Larger than the open capsule's height of 522, so the rays reach 89 beyond it above and below.
 * The texts have a zIndex to stay in front of them.
 */
const RAYS = getPt(700)
const BROWN = '#8C4919'

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#000' },
  capsule: { position: 'absolute', top: 0, alignSelf: 'center' },
  rocking: rocking([-14, 13, -11, 9, -5], { delay: 380, duration: 560 }),
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  texts: { zIndex: 1, alignItems: 'center', gap: getPt(8), paddingHorizontal: getPt(60) },
  title: { fontSize: getPt(60), fontWeight: 'bold', color: '#FFE08A' },
  name: { fontSize: getPt(36), fontWeight: '500', textAlign: 'center', color: Colors.white },
  description: {
    minHeight: getPt(38),
    fontSize: FontSizes.f26,
    textAlign: 'center',
    color: Colors.white,
    opacity: 0.7
  },
  opened: { ...OPENED, alignItems: 'center', justifyContent: 'center' },
  rays: { position: 'absolute', ...endlessTurn(16_000) },
  openCapsule: { ...OPENED, position: 'absolute' },
  codeBlock: { position: 'absolute', top: getPt(131), alignItems: 'center', gap: getPt(10), width: getPt(280) },
  prize: { width: getPt(99), height: getPt(99), borderRadius: getPt(50) },
  code: { maxWidth: '100%', fontSize: FontSizes.f30, fontWeight: 'bold', color: BROWN },
  copy: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(160),
    height: getPt(56),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: BROWN,
    borderRadius: getPt(28)
  },
  copyText: { fontSize: FontSizes.f24, color: BROWN },
  buttons: { alignItems: 'center', gap: getPt(71) },
  action: { width: getPt(321), height: getPt(90) },
  behind: { position: 'absolute' },
  actionText: { marginBottom: getPt(6), fontSize: FontSizes.f32, fontWeight: '500', color: BROWN }
})
