import { useEffect, useState } from 'react'
import { StorageUtilKeys } from '../../../../foundation/storage/storageKeys'
import { storageUtil } from '../../../../foundation/storage/storageUtil'
import { Colors } from '../../../../foundation/theme/Colors'
import { FontSizes } from '../../../../foundation/theme/FontSizes'
import { getPt } from '../../../../foundation/theme/Theme'
import closeIcon from '../../../../sources/icons/close.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../../toolkit'

const KEY = StorageUtilKeys.PERMANENT.SEC_KILL_ADDRESS_TIP_IS_SHOW

const getAddressTip = () =>
  storageUtil.load<{ showTip?: boolean } | null>(KEY).then(
    (stored) => stored?.showTip ?? true,
    () => true
  )

/** Points at the delivery row above it, until it has been closed once on this device. */
export function AddressTip() {
  const [showTip, setShowTip] = useState(false)
  useEffect(() => void getAddressTip().then(setShowTip), [])
  if (!showTip) return null
  const closeTip = () => {
    setShowTip(false)
    storageUtil.save(KEY, { showTip: false }, null)
  }
  return (
    <View style={styles.bubble}>
      <View style={styles.point} />
      <Text style={styles.text}>提前设置有利于快速秒杀哦</Text>
      <TouchableOpacity accessibilityLabel="关闭提示" hitSlop={getPt(16)} onPress={closeTip}>
        <Image source={closeIcon} style={styles.close} />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: getPt(12),
    height: getPt(52),
    marginTop: -getPt(8),
    marginBottom: getPt(24),
    marginLeft: getPt(112),
    paddingHorizontal: getPt(18),
    borderRadius: getPt(8),
    backgroundColor: Colors.color_4C4C4C
  },
  point: {
    position: 'absolute',
    top: -getPt(6),
    left: getPt(36),
    width: getPt(14),
    height: getPt(14),
    backgroundColor: Colors.color_4C4C4C,
    transform: [{ rotate: '45deg' }]
  },
  text: { fontSize: FontSizes.f22, color: Colors.white },
  close: { width: getPt(28), height: getPt(28), tintColor: Colors.white }
})
