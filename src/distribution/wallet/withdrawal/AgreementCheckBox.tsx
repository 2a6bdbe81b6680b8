import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CheckBox } from '../../../kit/controls/CheckBox'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'

interface AgreementCheckBoxProps {
  name: string
  checked: boolean
  onSelect: (checked: boolean) => void
  /** The name has been pressed. */
  onBtnPress: () => void
}

export function AgreementCheckBox({ name, checked, onSelect, onBtnPress }: AgreementCheckBoxProps) {
  return (
    <View style={styles.line}>
      <CheckBox checked={checked} accessibilityLabel={`同意${name}`} containerStyle={styles.box} onSelect={onSelect} />
      <TouchableOpacity role="link" hitSlop={REACH} onPress={onBtnPress}>
        <Text style={styles.name}>{name}</Text>
      </TouchableOpacity>
    </View>
  )
}

/** With the keyboard open the form's fields end right above the line. */
const GAP = getPt(16)
const REACH = { top: GAP, bottom: getPt(60), left: getPt(60), right: getPt(60) }

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(12), marginTop: GAP, marginLeft: getPt(32) },
  // Above the name's wide touch margin, which would take the presses on the box.
  box: { zIndex: 1 },
  name: { fontSize: FontSizes.f24, color: Colors.brand }
})
