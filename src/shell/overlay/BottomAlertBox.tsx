import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { StyleSheet } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { ConfirmBox, type ConfirmBoxProps } from './ConfirmBox'

export const BottomAlertBox = (props: ConfirmBoxProps) => <ConfirmBox {...props} look={styles} />

const styles = StyleSheet.create({
  box: {
    width: screen.width,
    borderTopLeftRadius: getPt(24),
    borderTopRightRadius: getPt(24),
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  titleBar: { height: getPt(156), paddingHorizontal: getPt(40), alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: getPt(32), color: Colors.red },
  detail: {
    flexGrow: 0,
    maxHeight: screen.height / 2,
    marginTop: getPt(20),
    marginBottom: getPt(56),
    paddingHorizontal: getPt(40)
  },
  detailAlone: { marginTop: getPt(56) },
  detailText: { fontSize: getPt(32), lineHeight: getPt(45), textAlign: 'center', color: Colors.text.titleGray },
  buttons: {
    flexDirection: 'row',
    height: getPt(120) + screen.bottomInset,
    paddingBottom: screen.bottomInset,
    backgroundColor: Colors.color_FAFAFA
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: getPt(32), color: ThemeColors.tovraText },
  cancel: {},
  chosen: {},
  chosenLabel: { color: Colors.brand },
  divider: {
    position: 'absolute',
    left: 0,
    width: StyleSheet.hairlineWidth,
    height: getPt(48),
    backgroundColor: Colors.divider.dividerGray
  }
})
