import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { Image, type ImageSource, StyleSheet, Text, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { BaseImage } from '../images/BaseImage'
import { NavigationBar, type NavigationBarProps } from './NavigationBar'

interface TopImagePageContainerProps {
  needTitleBar?: boolean
  /** Replaces the usual look of the title bar as a whole. */
  titleBarProp?: NavigationBarProps
  icon?: ImageSource
  desc?: string
  /** The picture behind the top. */
  needBgIcon?: ImageSource
  /** Points by which the coloured part is higher than usual. */
  extraHeight?: number
  children?: ReactNode
}

/** The coloured head of a page, which fades out below. */
export function TopImagePageContainer(props: TopImagePageContainerProps) {
  const { needTitleBar, titleBarProp = { noLine: true, theme: 'dark' }, icon, desc, needBgIcon, children } = props
  return (
    <View>
      <View style={[styles.top, { height: getPt(306) + (props.extraHeight ?? 0) }]}>
        {needBgIcon ? <Image source={needBgIcon} style={styles.ground} /> : null}
        {icon ? <BaseImage source={icon} size={getPt(144)} /> : null}
        {desc ? <Text style={styles.text}>{desc}</Text> : null}
        {children}
      </View>
      {needTitleBar && (
        <View style={styles.bar}>
          <NavigationBar style={styles.clear} {...titleBarProp} />
        </View>
      )}
      <Gradient colors={[COLOR, 'rgba(255, 255, 255, 0)']} style={styles.fading} />
    </View>
  )
}

const COLOR = '#3ED1DC'

const styles = StyleSheet.create({
  top: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: getPt(29),
    backgroundColor: COLOR
  },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  text: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.white },
  bar: { position: 'absolute', top: 0, left: 0 },
  clear: { backgroundColor: Colors.transparent100 },
  // Laid a point over the part above it: rounded heights would let the page shine through between the two.
  fading: { height: getPt(252) + 1, marginTop: -1 }
})
