import { type ReactNode, useEffect, useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { Animated, Easing, ModalWindow, StyleSheet, TouchableWithoutFeedback } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { closeAllWindows, closeWindow, hasWindow, seenWindow, showWindow } from '../../toolkit/windowLayer'
import { whenNextUser } from '../login/whenNextUser'
import { BottomAlertBox } from './BottomAlertBox'
import { CenterAlertBox } from './CenterAlertBox'
import type { ConfirmBoxProps } from './ConfirmBox'

const SLIDE_DISTANCE = getPt(200)

/** The one place for content over a screen. A second content takes the place of the first. */
function GlobalModal({ content, options }: { content: ReactNode; options?: ModalOptions }) {
  const [opacity] = useState(() => new Animated.Value(0))
  // What a press beside it closes, the back key closes too, and not the page below. Any other box leaves the key to the
  // page, unless a sheet would hear it in between.
  const [hearsBackKey] = useState(() => options?.backgroundHide !== false || hasWindow())
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 200, easing: Easing.out(Easing.ease) }).start()
  }, [opacity])
  const shift = opacity.interpolate({ inputRange: [0, 1], outputRange: [SLIDE_DISTANCE, 0] })
  const place = options && (options.position === 'center' ? styles.center : styles.bottom)
  return (
    <ModalWindow transparent onRequestClose={options?.onRequestClose ?? (hearsBackKey ? hideModal : undefined)}>
      <Animated.View style={[styles.layer, { opacity }]}>
        <TouchableWithoutFeedback
          style={styles.backdrop}
          disabled={options?.backgroundHide === false}
          onPress={hideModal}
        />
        <Animated.View pointerEvents="box-none" style={[styles.content, place, { transform: [{ translateY: shift }] }]}>
          {content}
        </Animated.View>
      </Animated.View>
    </ModalWindow>
  )
}

// They may show the address, the orders or the money of the last one, whose pages begin anew below.
whenNextUser(closeAllWindows)

globalThis.showModal = (content, options) => {
  if (options?.position === 'top') throw '暂时没做top的情况'
  const modal = showWindow(<GlobalModal content={content} options={options} />)
  return () => closeWindow(modal)
}

globalThis.hideModal = () => {
  const modal = seenWindow(GlobalModal)
  if (modal) closeWindow(modal)
}

const alertWith =
  (Box: (props: ConfirmBoxProps) => ReactNode, position: 'center' | 'bottom', prepare?: () => void): AlertBox =>
  (detail, title, btnDesc, callback, btnCancelDesc, cancelCallback, options = { position, backgroundHide: false }) => {
    prepare?.()
    showModal(<Box {...{ detail, title, btnDesc, callback, btnCancelDesc, cancelCallback }} />, options)
  }

globalThis.myAlert = alertWith(CenterAlertBox, 'center')
globalThis.alert2 = alertWith(BottomAlertBox, 'bottom', keyboard.dismiss)

const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: ThemeColors.transparentModal },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  content: { flex: 1, justifyContent: 'flex-end' },
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { alignItems: 'center' }
})
