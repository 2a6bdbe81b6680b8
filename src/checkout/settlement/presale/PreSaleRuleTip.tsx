/*
 * Puts up a bottom panel with two ways out: one button just closes it, the other closes it and
 * calls `confirms`. The panel doesn't record the acceptance itself, so `confirms` has to both mark
 * the agreement as accepted and carry on with the order.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { BottomPanel } from '../../../kit/modal/BottomPanel'
import { StyleSheet, Text, View } from '../../../toolkit'
import { texts } from '../rows/parts'

/** Stops a deposit whose agreement hasn't been accepted, and offers to accept it and go on. */
export class PreSaleRuleTip extends BaseModal<{ confirms: () => void }> {
  /**
   * An arrow property keeps `this` when the method is handed over as `onPress`. `hide()` is called
   * first, so the panel has already been told to close when `confirms` starts, and an error thrown
   * there can't keep it from being asked to.
   */
  private readonly accept = () => {
    this.hide()
    this.props.confirms()
  }

  override renderModalContent() {
    return (
      <BottomPanel>
        <View style={styles.message}>
          <Text style={[texts.plain, styles.centred]}>你需要先同意《预售服务协议告知书》再进行下一步操作</Text>
        </View>
        <View style={styles.bar}>
          <CenterTouchable style={styles.button} onPress={() => this.hide()}>
            <Text style={texts.grey}>我知道了</Text>
          </CenterTouchable>
          <CenterTouchable style={[styles.button, styles.second]} onPress={this.accept}>
            <Text style={[texts.bold, styles.brand]}>同意并继续下单</Text>
          </CenterTouchable>
        </View>
      </BottomPanel>
    )
  }
}

/**
 * Both buttons have `flex: 1` and so share the width equally; the left border of `second` is the
 * divider between them.
 */
const styles = StyleSheet.create({
  message: { justifyContent: 'center', height: getPt(196), paddingHorizontal: getPt(16) },
  centred: { textAlign: 'center' },
  bar: {
    flexDirection: 'row',
    height: getPt(120),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineBorder
  },
  button: { flex: 1 },
  second: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: Colors.lineBorder },
  brand: { color: Colors.brand }
})
