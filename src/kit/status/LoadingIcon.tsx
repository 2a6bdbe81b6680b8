import { useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import black from '../../sources/icons/loading-black.svg'
import white from '../../sources/icons/loading-white.svg'
import type { StyleProp, ViewStyle } from '../../toolkit'
import { Image, type ImageProps, StyleSheet, View } from '../../toolkit'
import { endlessTurn } from '../../toolkit/animated'
import { WatchedOnScreen } from '../../toolkit/WatchedOnScreen'

const icons: Record<string, string | undefined> = { white, red: pictures.loadingRed }

interface LoadingIconProps extends Omit<ImageProps, 'source' | 'style'> {
  /** "white", "red" or, for any other value, black. */
  iconType?: string
  style?: StyleProp<ViewStyle>
}

/** Turns for as long as it is in view: at the foot of a long page it would keep the processor busy for nothing. */
export function LoadingIcon({ iconType = '', style, ...image }: LoadingIconProps) {
  const [isInView, setInView] = useState(false)
  return (
    <View style={[styles.icon, style]}>
      <WatchedOnScreen onChange={setInView}>
        <View style={isInView && styles.turning}>
          <Image fadeDuration={0} {...image} source={icons[iconType] ?? black} style={styles.picture} />
        </View>
      </WatchedOnScreen>
    </View>
  )
}

const styles = StyleSheet.create({
  icon: { width: getPt(36), height: getPt(36) },
  turning: endlessTurn(600),
  picture: { width: '100%', aspectRatio: 1 }
})
