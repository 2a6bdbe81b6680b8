import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { StyleSheet } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { ConfirmBox, type ConfirmBoxProps } from './ConfirmBox'

export const CenterAlertBox = (props: ConfirmBoxProps) => <ConfirmBox {...props} look={styles} />

const line = { borderColor: ThemeColors.lineBorder }

const styles = StyleSheet.create({
  box: { width: screen.width - 60, borderRadius: 5, overflow: 'hidden', backgroundColor: ThemeColors.white },
  titleBar: { height: 50, paddingHorizontal: 20, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 15, color: ThemeColors.tovraText },
  detail: { flexGrow: 0, maxHeight: screen.height / 2, marginTop: 10, marginBottom: 25, paddingHorizontal: 20 },
  detailAlone: { marginTop: 25 },
  detailText: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: ThemeColors.tovraText7 },
  buttons: { flexDirection: 'row', height: 50, borderTopWidth: StyleSheet.hairlineWidth, ...line },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 14, color: ThemeColors.tovraText },
  cancel: { borderRightWidth: StyleSheet.hairlineWidth, ...line },
  chosen: { backgroundColor: ThemeColors.tovraRed },
  chosenLabel: { color: ThemeColors.white },
  divider: { display: 'none' }
})
