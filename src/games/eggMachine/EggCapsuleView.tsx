/*
 * Shows a still picture with an animation on top that plays while the machine turns. `isTurning`
 * drives both the player, through an effect, and the visibility of its pane. At rest the animation
 * is only made transparent, so it stays mounted and its ref stays usable.
 */
import { useEffect, useRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { StyleSheet, View } from '../../toolkit'
import { VectorAnimation, type VectorAnimationRef } from '../../toolkit/VectorAnimation'
import { turningAnimation } from './turningAnimation'

/** The machine's window. The picture stays behind the animation, whose player may not have arrived. */
export function EggCapsuleView({ isTurning }: { isTurning: boolean }) {
  const animation = useRef<VectorAnimationRef>(null)
  useEffect(() => {
    // The ref is null while no player is attached, and then the call is skipped.
    if (isTurning) animation.current?.play()
    else animation.current?.reset()
  }, [isTurning])
  return (
    <View testID="capsules" style={styles.window}>
      <BaseImage source={pictures.eggWindow} style={styles.pane} />
      <VectorAnimation ref={animation} source={turningAnimation} style={[styles.pane, !isTurning && styles.hidden]} />
    </View>
  )
}

const SIZE = { width: getPt(500), height: getPt(268) }

/**
 * Both panes lie at the same place, the later one on top, and the window clips them to its round
 * corners.
 */
const styles = StyleSheet.create({
  window: { ...SIZE, marginTop: getPt(350), borderRadius: getPt(32), overflow: 'hidden' },
  pane: { ...SIZE, position: 'absolute' },
  hidden: { opacity: 0 }
})
