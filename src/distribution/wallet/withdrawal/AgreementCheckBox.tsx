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
      <TouchableOpacity role="link" hitSlop={getPt(60)} onPress={onBtnPress}>
        <Text style={styles.name}>{name}</Text>
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(12), marginTop: getPt(16), marginLeft: getPt(32) },
  // Above the name's wide touch margin, which would take the presses on the box.
  box: { zIndex: 1 },
  name: { fontSize: FontSizes.f24, color: Colors.brand }
})
