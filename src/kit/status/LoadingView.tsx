/*
 * Shows a dark box with a white turning icon and a text, centred in a cover that is see-through.
 * The two switches are independent: one decides whether the cover takes presses, the other how far
 * it reaches.
 */
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { LoadingIcon } from './LoadingIcon'

interface LoadingViewProps {
  /**
   * An empty string leaves the icon alone in the box.
   */
  loadingText?: string
  /** Presses beside the box reach the screen beneath. */
  canBackgroundTouch?: boolean
  /** Covers its parent, for instance a dialog, instead of the screen below the navigation bar. */
  fillParent?: boolean
}

export function LoadingView({
  loadingText = '正在加载...',
  canBackgroundTouch = true,
  fillParent = false
}: LoadingViewProps) {
  // With "box-none" the cover lets presses through but the box still takes them; with "auto" the
  // cover catches them all.
  return (
    <View
      pointerEvents={canBackgroundTouch ? 'box-none' : 'auto'}
      style={[styles.cover, fillParent ? StyleSheet.absoluteFill : styles.belowBar]}
    >
      <View role="status" style={[styles.box, !fillParent && styles.lowered]}>
        <LoadingIcon iconType="white" />
        {loadingText ? <Text style={styles.text}>{loadingText}</Text> : null}
      </View>
    </View>
  )
}

/**
 * The size of `belowBar` is worked out once, when the module loads.
 */
const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center' },
  belowBar: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: screen.width,
    height: screen.height - NavBarStyles.General.TotalNavHeight
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: getPt(24),
    paddingHorizontal: getPt(48),
    borderRadius: getPt(12),
    backgroundColor: 'rgba(0, 0, 0, 0.7)'
  },
  lowered: { top: getPt(210) },
  text: { marginLeft: getPt(11), fontSize: getPt(28), color: '#ffffff' }
})
