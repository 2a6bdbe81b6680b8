/*
 * Shows a closable hint about setting the address early. Whether it has been closed is kept in
 * device storage, read once on mounting and written on closing.
 */
import { useEffect, useState } from 'react'
import { StorageUtilKeys } from '../../../../foundation/storage/storageKeys'
import { storageUtil } from '../../../../foundation/storage/storageUtil'
import { getPt } from '../../../../foundation/theme/Theme'
import { HintBubble } from '../../../../kit/controls/HintBubble'
import { StyleSheet } from '../../../../toolkit'

const KEY = StorageUtilKeys.PERMANENT.SEC_KILL_ADDRESS_TIP_IS_SHOW

/**
 * Nothing stored and a failed read both count as "show": only a stored false hides the hint.
 */
const getAddressTip = () =>
  storageUtil.load<{ showTip?: boolean } | null>(KEY).then(
    (stored) => stored?.showTip ?? true,
    () => true
  )

/** Points at the delivery row above it, until it has been closed once on this device. */
export function AddressTip() {
  // Starts hidden, so that a hint closed earlier does not flash up while storage is being read.
  const [showTip, setShowTip] = useState(false)
  useEffect(() => void getAddressTip().then(setShowTip), [])
  if (!showTip) return null
  const closeTip = () => {
    setShowTip(false)
    storageUtil.save(KEY, { showTip: false }, null)
  }
  return (
    <HintBubble
      text="提前设置有利于快速秒杀哦"
      pointer={{ side: 'top', fromLeft: getPt(44) }}
      style={styles.tip}
      onClose={closeTip}
    />
  )
}

const styles = StyleSheet.create({
  tip: { alignSelf: 'flex-start', marginTop: -getPt(8), marginBottom: getPt(24), marginLeft: getPt(112) }
})
