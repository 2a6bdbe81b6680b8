import { getPt } from '../../foundation/theme/Theme'
import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { StyleSheet } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { ConfirmBox, type ConfirmBoxProps } from './ConfirmBox'

export const CenterAlertBox = (props: ConfirmBoxProps) => <ConfirmBox {...props} look={styles} />

const line = { borderColor: ThemeColors.lineBorder }

const styles = StyleSheet.create({
  box: {
    width: screen.width - getPt(120),
    borderRadius: getPt(10),
    overflow: 'hidden',
    backgroundColor: ThemeColors.white
  },
  titleBar: { height: getPt(100), paddingHorizontal: getPt(40), alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: getPt(30), color: ThemeColors.tovraText },
  detail: {
    flexGrow: 0,
    maxHeight: screen.height / 2,
    marginTop: getPt(20),
    marginBottom: getPt(50),
    paddingHorizontal: getPt(40)
  },
  detailAlone: { marginTop: getPt(50) },
  detailText: { fontSize: getPt(28), lineHeight: getPt(42), textAlign: 'center', color: ThemeColors.tovraText7 },
  buttons: { flexDirection: 'row', height: getPt(100), borderTopWidth: StyleSheet.hairlineWidth, ...line },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: getPt(28), color: ThemeColors.tovraText },
  cancel: { borderRightWidth: StyleSheet.hairlineWidth, ...line },
  chosen: { backgroundColor: ThemeColors.tovraRed },
  chosenLabel: { color: ThemeColors.white },
  divider: { display: 'none' }
})
