import { useState } from 'react'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { CountDownDigits } from '../../kit/countdown/CountDownDigits'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, View } from '../../toolkit'

/** How long a campaign still runs. After its end there is another picture, or nothing. */
export function CountDownWidget(props: Partial<RendererProps<'COUNT_DOWN'>>) {
  const { countingImg, endImg, endTime, serviceTime, localTime, borderColor, textColor, onHeaderItemPress } = props
  const [reachedEnd, setReachedEnd] = useState<number>()
  const isCounting = Number(serviceTime) < Number(endTime) && reachedEnd !== endTime
  const picture = isCounting ? countingImg : endImg
  if (!isCounting && !picture) return null
  return (
    <PressArea style={!picture && { height: getPt(props.boxDefaultHeight ?? 0) }} onPress={onHeaderItemPress}>
      {picture ? <BaseImage source={picture} style={styles.picture} /> : null}
      {isCounting && (
        <View style={styles.middle}>
          <CountDownDigits
            {...{ endTime, serviceTime, localTime, borderColor, textColor }}
            onTimerEnd={() => setReachedEnd(endTime)}
          />
        </View>
      )}
    </PressArea>
  )
}

const styles = StyleSheet.create({
  picture: { width: Theme.devices.width },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' }
})
