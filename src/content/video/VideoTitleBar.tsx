/*
 * Floats a bar at the top of the video page, with nothing in it but the way back. The one flag,
 * isOnWhite, sets the status bar's text, the bar's theme and whether a shade is drawn, so the
 * three can't disagree.
 */
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { StatusBar, StyleSheet, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'

/**
 * Both ends are the same black, at 30% and at zero opacity, so the shade fades out without a
 * visible edge.
 */
const shade = ['rgba(0, 0, 0, 0.3)', 'rgba(0, 0, 0, 0)']

/** Only the way back: white over a video, dark over the white of a status view. */
export const VideoTitleBar = ({ isOnWhite, onBack }: { isOnWhite: boolean; onBack: () => void }) => (
  <View style={styles.top}>
    <StatusBar barStyle={isOnWhite ? 'dark-content' : 'light-content'} />
    {!isOnWhite && <Gradient colors={shade} style={styles.shade} />}
    <NavigationBar noLine theme={isOnWhite ? 'light' : Colors.white} style={styles.bar} onLeftPress={onBack} />
  </View>
)

const styles = StyleSheet.create({
  // Above the status views, too.
  top: { position: 'absolute', zIndex: 1000, top: 0, width: '100%' },
  shade: { position: 'absolute', width: '100%', height: NavBarStyles.General.StatusBarHeight + getPt(128) },
  bar: { backgroundColor: 'transparent' }
})
