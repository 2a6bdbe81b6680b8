/*
 * Supplies the parts of a campaign page's foot: a bar with the service entry, a button to put into
 * it as a child, and a notice to put above it. None of them keeps state, so texts, greyness and
 * handlers come from the page at each render.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseImage } from '../../kit/images/BaseImage'
import serviceIcon from '../../sources/icons/customer-service.svg'
import { StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { Shine } from './Shine'

/** The foot of a campaign's product page: the way to the customer service, and the main button beside it. */
export function ServiceBar({ onlineService, children }: { onlineService: () => void; children: ReactNode }) {
  // The handler is called without the press event. The entry has a fixed width, and the children
  // get the rest through `flex`.
  return (
    <View style={styles.bar}>
      <CenterTouchable style={styles.entry} onPress={() => onlineService()}>
        <BaseImage source={serviceIcon} size={getPt(48)} />
        <Text style={styles.entryText}>客服</Text>
      </CenterTouchable>
      <View style={styles.main}>{children}</View>
    </View>
  )
}

interface ShiningButtonProps {
  text?: string
  /** Grey and without a shine. It still reports presses: its owner may have something to say. */
  isGrey?: boolean
  onPress?: () => void
  /** A second line. */
  children?: ReactNode
}

export function ShiningButton({ text, isGrey, onPress, children }: ShiningButtonProps) {
  // The shine comes before the label, so the text is painted over it. The button's `overflow:
  // 'hidden'` is needed too, since the gleam's band is far taller than the button.
  return (
    <CenterTouchable activeOpacity={0.9} style={[styles.button, isGrey && styles.grey]} onPress={() => onPress?.()}>
      {!isGrey && <Shine />}
      <Text numberOfLines={1} style={[styles.label, isGrey && styles.greyLabel]}>
        {text}
      </Text>
      {children}
    </CenterTouchable>
  )
}

/**
 * The keys are also the values that `tone` accepts, so a new entry here widens the prop.
 */
const tones = {
  light: { backgroundColor: '#FFF3E0', color: Colors.color_8C4919 },
  dark: { backgroundColor: Colors.color_4C4C4C, color: Colors.white }
}

/** A strip above the bar. */
export function BarNotice({ text, tone = 'light' }: { text?: string | null; tone?: keyof typeof tones }) {
  // Null, undefined and an empty text all draw nothing, so the strip takes no height then.
  return text ? <Text style={[styles.notice, tones[tone]]}>{text}</Text> : null
}

/**
 * The bottom inset is added to the height and taken away again as padding, which leaves the
 * content its full 132 design units on a screen with any inset.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(132) + screen.bottomInset,
    paddingRight: getPt(24),
    paddingBottom: screen.bottomInset,
    backgroundColor: Colors.white,
    boxShadow: '0 -1px 0 rgba(0, 0, 0, 0.04)'
  },
  entry: { width: getPt(112), height: getPt(88) },
  entryText: { fontSize: FontSizes.f20, color: Colors.text.titleGray },
  main: { flex: 1 },
  button: { height: getPt(88), borderRadius: getPt(6), overflow: 'hidden', backgroundColor: Colors.brand },
  grey: { backgroundColor: Colors.color_EEEEEE },
  label: { fontSize: FontSizes.f30, fontWeight: '500', color: Colors.white },
  greyLabel: { color: Colors.text.tipsGray },
  notice: { paddingHorizontal: getPt(24), fontSize: FontSizes.f24, lineHeight: getPt(62), textAlign: 'center' }
})
