import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import defaultGround from '../../sources/device-ground.svg'
import { Animated, type AnimatedValue, Image, StyleSheet, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { deviceWidgetStore } from '../../widgets/device/deviceWidgetStore'

/** Behind the widgets it continues what lies above them: the bar, the ad or the map. */
export const DeviceBackground = observer(function DeviceBackground({ adOpacity }: { adOpacity: AnimatedValue }) {
  const { hasDevice, deviceBG } = deviceWidgetStore
  if (hasDevice) return <Gradient colors={[Colors.brand, 'rgba(255, 255, 255, 0)']} style={styles.behindCards} />
  return (
    <View style={styles.belowMap}>
      <Image source={defaultGround} resizeMode="stretch" style={styles.fill} />
      {deviceBG ? (
        <Animated.Image source={deviceBG} resizeMode="stretch" style={[styles.fill, { opacity: adOpacity }]} />
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  behindCards: { height: getPt(640) + NavBarStyles.General.StatusBarHeight },
  belowMap: { height: getPt(520) }
})
