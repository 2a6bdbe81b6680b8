/*
 * Draws the round add button in the bottom corner of the list and, while a tip is due, a hint
 * bubble above it and a spreading wave behind it. The owner says when the tip is due, and a timer
 * in here ends it. Bubble and wave hang on the same condition, so they come and go together.
 */
import { useEffect, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { HintBubble } from '../../../kit/controls/HintBubble'
import { pictures } from '../../../settings'
import { Image, StyleSheet, TouchableOpacity, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { VectorAnimation } from '../../../toolkit/VectorAnimation'
import { moving, paint, place, still } from '../../../toolkit/vectorData'

/**
 * In milliseconds, counted from the moment the tip falls due.
 */
const TIP_TIME = 8000

/**
 * At 30 frames a second the 36 frames make a wave of 1.2 seconds, which then repeats.
 */
const FRAMES = 36

/**
 * The circle grows from 66 to the full 100 of the drawing while its colour fades from 60 to 0, so
 * a repeat starts without a visible jump back.
 */
const wave = [
  { ty: 'el', p: still([50, 50]), s: moving([0, [66, 66]], [FRAMES, [100, 100]]) },
  { ty: 'fl', c: paint(Colors.brand), o: moving([0, 60], [FRAMES, 0]) }
]

/** A wave that spreads from behind the button, in the player's own format. */
const ripple = {
  v: '5.8.1',
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: 100,
  h: 100,
  assets: [],
  layers: [{ ty: 4, ind: 1, ip: 0, op: FRAMES, st: 0, ks: place(), shapes: wave }]
}

/** When its tip is due, the button calls attention to itself for a while. */
export function AddDayButton({ isTipDue, onPress }: { isTipDue: boolean; onPress: () => void }) {
  const [isTipOver, setTipOver] = useState(false)
  useEffect(() => {
    if (!isTipDue) return
    const timer = setTimeout(() => setTipOver(true), TIP_TIME)
    // Stops the timer when the button goes or the tip is withdrawn early.
    return () => clearTimeout(timer)
  }, [isTipDue])
  const showsTip = isTipDue && !isTipOver
  return (
    <View style={styles.corner}>
      {showsTip && <HintBubble text="马上添加新日子" pointer={{ side: 'bottom', fromRight: SIDE / 2 }} />}
      <TouchableOpacity accessibilityLabel="添加新日子" onPress={onPress}>
        {showsTip && <VectorAnimation source={ripple} autoPlay loop style={StyleSheet.absoluteFill} />}
        <Image source={pictures.countdownAdd} style={styles.button} />
      </TouchableOpacity>
    </View>
  )
}

const SIDE = getPt(160)

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    right: getPt(20),
    bottom: getPt(40) + screen.bottomInset,
    alignItems: 'flex-end',
    pointerEvents: 'box-none'
  },
  button: { position: 'relative', width: SIDE, height: SIDE }
})
