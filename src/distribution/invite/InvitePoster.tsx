/*
 * Draws the invitation poster: a background picture, the inviter's portrait and name at the top,
 * and the code in a round frame at the bottom right. It keeps no state; the hint, the code and the
 * ref come from the parent, which changes the hint before it hands the view over for capture. On a
 * low screen the whole poster is drawn smaller, by a factor that is worked out once, when the
 * module loads.
 */
import type { Ref } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { CloseButton } from '../../kit/modal/CloseButton'
import { PosterPortrait, type PosterProps } from '../../kit/poster/PosterFrame'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'

interface InvitePosterProps extends PosterProps {
  /** A line under the code. */
  hint: string
  onClose: () => void
  /** What is captured: the poster without its close button. */
  ref: Ref<View>
}

/**
 * The ref is taken as a plain prop and set on the inner view, so the scaling wrapper stays outside
 * what the parent gets. Without a codeUrl the ring is drawn empty and keeps its size.
 */
export function InvitePoster({ headImg, nickname, codeUrl, hint, onClose, ref }: InvitePosterProps) {
  return (
    <View style={styles.fitted}>
      <View ref={ref} style={styles.poster}>
        <Image source={pictures.invitePosterGround} resizeMode="cover" style={StyleSheet.absoluteFill} />
        <View style={styles.inviter}>
          <PosterPortrait headImg={headImg} size={getPt(80)} />
          <View>
            <Text numberOfLines={1} style={styles.name}>
              {nickname}
            </Text>
            <Text style={styles.gift}>送你一个180元新人大礼包</Text>
          </View>
        </View>
        <View style={styles.corner}>
          <View style={styles.ring}>
            {codeUrl ? <BaseImage source={codeUrl} accessibilityLabel="小程序码" style={styles.code} /> : null}
          </View>
          <Text style={styles.hint}>{hint}</Text>
        </View>
      </View>
      <CloseButton style={styles.close} onPress={onClose} />
    </View>
  )
}

/**
 * Used for the poster's box and as the divisor of the scale, so the two can't drift apart.
 */
const HEIGHT = getPt(892)
/** What a low screen leaves for the poster above the ways to share it. */
const ROOM = screen.height - screen.statusBarHeight - screen.bottomInset - getPt(340)

/**
 * The scale is capped at 1, so a tall screen doesn't enlarge the poster; if ROOM is three quarters
 * of HEIGHT, the factor is 0.75. The ring's 164 is the code's 144 with 10 of padding on both
 * sides, and each radius is half its side, which makes both round.
 */
const styles = StyleSheet.create({
  fitted: { transform: [{ scale: Math.min(1, ROOM / HEIGHT) }] },
  poster: {
    width: getPt(622),
    height: HEIGHT,
    padding: getPt(24),
    borderRadius: getPt(24),
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  inviter: { flexDirection: 'row', alignItems: 'center', gap: getPt(16) },
  name: { maxWidth: getPt(360), fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  gift: { fontSize: FontSizes.f24, color: Colors.text.contentGrayLight },
  close: { top: getPt(24), right: getPt(24) },
  // As wide as the longer hint, so that the code stays in its place.
  corner: { position: 'absolute', right: getPt(43), bottom: getPt(24), alignItems: 'center', width: getPt(184) },
  ring: {
    width: getPt(164),
    height: getPt(164),
    padding: getPt(10),
    borderRadius: getPt(82),
    backgroundColor: Colors.color_AFE6EA
  },
  code: { width: getPt(144), height: getPt(144), borderRadius: getPt(72) },
  hint: { marginTop: getPt(8), fontSize: FontSizes.f20, color: Colors.text.contentGrayLight }
})
