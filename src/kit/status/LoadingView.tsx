import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { Theme } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { LoadingIcon } from './LoadingIcon'

export interface LoadingViewProps {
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
    paddingVertical: Theme.getUIPt(24),
    paddingHorizontal: Theme.getUIPt(48),
    borderRadius: Theme.getUIPt(12),
    backgroundColor: 'rgba(0, 0, 0, 0.7)'
  },
  lowered: { top: Theme.getUIPt(210) },
  text: { marginLeft: Theme.getUIPt(11), fontSize: Theme.getUIPt(28), color: '#ffffff' }
})
