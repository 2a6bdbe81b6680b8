import { observer } from 'mobx-react'
import type { ReactNode } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { identityStore } from '../../shell/identity/identityStore'
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { WidgetVisibleHandler } from '../model/WidgetVisibleHandler'

export interface WidgetFrame {
  /** One colour is a plain ground, more are a gradient from top to bottom. */
  wrapBackgroundColorList?: string[]
  /** Address of a picture behind the widget, in place of colours. */
  bgImg?: string
  /** No distance to the edges of the page and to the widget above. */
  isCompact?: boolean
  wrapStyle?: StyleProp<ViewStyle>
}

interface WidgetWrapperProps extends WidgetFrame {
  /** Audience key of WidgetVisibleHandler. */
  visibleType?: string
  onLayout?: (event: LayoutChangeEvent) => void
  children?: ReactNode
}

/** The frame around every widget. Who doesn't belong to its audience sees none of it. */
export const WidgetWrapper = observer(function WidgetWrapper(props: WidgetWrapperProps) {
  const { wrapBackgroundColorList = [], bgImg, isCompact, wrapStyle, visibleType, onLayout, children } = props
  const { newbieType, plusMemberType } = identityStore
  if (!WidgetVisibleHandler.getWidgetVisible(visibleType, newbieType, plusMemberType)) return null
  if (!bgImg)
    return (
      <Gradient colors={wrapBackgroundColorList} style={[!isCompact && styles.inset, wrapStyle]} onLayout={onLayout}>
        {children}
      </Gradient>
    )
  return (
    <View style={[styles.pictured, !isCompact && styles.sides, wrapStyle]} onLayout={onLayout}>
      <BaseImage source={bgImg} resizeMode="contain" style={styles.picture} />
      {children}
    </View>
  )
})

const INSET = getPt(20)

const styles = StyleSheet.create({
  inset: { paddingTop: INSET, paddingHorizontal: INSET, overflow: 'hidden' },
  sides: { paddingHorizontal: INSET },
  pictured: { zIndex: 0 },
  picture: { position: 'absolute', top: 0, left: 0, zIndex: -1 }
})
