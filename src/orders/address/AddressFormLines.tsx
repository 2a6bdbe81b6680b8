/*
 * Draws the rows of an address form: a text field, a region that is chosen elsewhere, and a
 * switch. The first two put their content beside a label through Line, while SwitchLine lays out
 * its own row without the bottom border. None of them keeps state of its own: the owner passes the
 * value in and hears of presses and changes through its callbacks.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StringUtil } from '../../foundation/util/StringUtil'
import { ClearableTextField, type ClearableTextFieldProps } from '../../kit/controls/ClearableTextField'
import { ToggleSwitch } from '../../kit/controls/ToggleSwitch'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

function Line({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.line}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  )
}

/** A labelled text field, which loses its emoji when it is left. */
export function AddressInputItem({ title, maxLength = 100, ...field }: ClearableTextFieldProps & { title: string }) {
  // The fixed props follow the spread, so a caller's own accessibilityLabel, cleanOnLeave or style
  // has no effect here.
  return (
    <Line title={title}>
      <ClearableTextField
        {...field}
        accessibilityLabel={title}
        maxLength={maxLength}
        cleanOnLeave={StringUtil.removeEmoji}
        style={[styles.value, field.multiline && styles.tall]}
      />
    </Line>
  )
}

interface RegionLineProps {
  title: string
  placeholder: string
  value: string
  onPress: () => void
}

/**
 * An empty value brings both the placeholder text and its lighter colour. The two tests must
 * agree, or a hint would look like a real choice.
 */
export function RegionLine({ title, placeholder, value, onPress }: RegionLineProps) {
  return (
    <TouchableOpacity onPress={onPress}>
      <Line title={title}>
        <Text style={[styles.value, styles.region, !value && styles.placeholder]}>{value || placeholder}</Text>
        <Image source={arrow} style={styles.arrow} />
      </Line>
    </TouchableOpacity>
  )
}

interface SwitchLineProps {
  title: string
  value: boolean
  disabled: boolean
  onValueChange: (isOn: boolean) => void
}

export function SwitchLine({ title, ...control }: SwitchLineProps) {
  return (
    <View style={styles.switchLine}>
      <Text style={styles.title}>{title}</Text>
      <ToggleSwitch {...control} accessibilityLabel={title} />
    </View>
  )
}

const LINE_HEIGHT = getPt(40)
/**
 * With this inset above and below, a row of one text line is 34 + 40 + 34 = 108 high before
 * scaling.
 */
const INSET = getPt(34)

/**
 * A multiline field gets 3 × 40 + 34 = 154 before scaling. The top padding takes 34 of that, which
 * leaves room for three lines.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    marginLeft: getPt(32),
    paddingRight: getPt(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  title: {
    minWidth: getPt(168),
    paddingVertical: INSET,
    fontSize: FontSizes.f28,
    lineHeight: LINE_HEIGHT,
    color: Colors.text.titleGray
  },
  value: { fontSize: FontSizes.f28, lineHeight: LINE_HEIGHT, color: Colors.text.titleGray },
  tall: { height: 3 * LINE_HEIGHT + INSET, paddingTop: INSET },
  region: { flex: 1, paddingVertical: INSET },
  placeholder: { color: Colors.text.tipsGrayLight },
  arrow: { alignSelf: 'center', width: getPt(32), height: getPt(32) },
  switchLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: getPt(32)
  }
})
