import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { StyleSheet } from '../../../toolkit'

export const INSET = getPt(30)
export const LINE_HEIGHT = getPt(95)
export const ORANGE = '#FF9130'

/** What the screens of a group purchase have in common. */
export const looks = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  /** A white block under a grey gap. */
  block: { marginTop: getPt(16), backgroundColor: Colors.white },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: getPt(24),
    height: LINE_HEIGHT,
    paddingHorizontal: INSET
  },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.divider.dividerGray },
  label: { flexShrink: 0, fontSize: FontSizes.f28, color: Colors.text.titleGray },
  note: { flexShrink: 1, fontSize: FontSizes.f26, color: Colors.text.tipsGray },
  /** Digits that count don't tremble. */
  digits: { fontVariant: ['tabular-nums'] },
  arrow: { width: getPt(28), height: getPt(35) }
})
