/*
 * Shows a picture with a running countdown on it until the end time, then the end picture or
 * nothing. The server's clock is read anew in each drawing, and the digits ask for a new drawing
 * when their timer ends.
 */
import { useReducer } from 'react'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { serverNow } from '../../foundation/util/serverNow'
import { PressArea } from '../../kit/controls/PressArea'
import { CountDownDigits } from '../../kit/countdown/CountDownDigits'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, View } from '../../toolkit'

/** How long a campaign still runs. After its end there is another picture, or nothing. */
export function CountDownWidget(props: Partial<RendererProps<'COUNT_DOWN'>>) {
  const { countingImg, endImg, endTime, borderColor, textColor, onHeaderItemPress } = props
  // The count is not used. Raising it just makes React draw again, so that the clock is read once
  // more.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  // A missing endTime becomes NaN, which compares as false, so it counts as over.
  const isCounting = serverNow() < Number(endTime)
  const picture = isCounting ? countingImg : endImg
  if (!isCounting && !picture) return null
  // The digits lie in an absolute layer and give no height. Without a counting picture the box
  // therefore needs a height of its own.
  return (
    <PressArea style={!picture && { height: getPt(props.boxDefaultHeight ?? 0) }} onPress={onHeaderItemPress}>
      {picture ? <BaseImage source={picture} style={styles.picture} /> : null}
      {isCounting && (
        <View style={styles.middle}>
          <CountDownDigits {...{ endTime, borderColor, textColor }} onTimerEnd={drawAgain} />
        </View>
      )}
    </PressArea>
  )
}

const styles = StyleSheet.create({
  picture: { width: Theme.devices.width },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' }
})
