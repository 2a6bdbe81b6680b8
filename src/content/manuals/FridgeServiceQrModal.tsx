/*
 * Shows a dialog with a mini-program code to be scanned with a phone. Opening it asks the shared
 * code store for the code and shows the dialog without waiting; rendering then looks the picture
 * up in that store. Request and lookup must use the same codeKey, which is why it is worked out
 * once per modal.
 */
import { appConf } from '../../foundation/bridge/appConf'
import { codeStore } from '../../foundation/stores/codeStore'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal } from '../../kit/modal/BaseModal'
import { CloseButton } from '../../kit/modal/CloseButton'
import { shareCodeOf } from '../../kit/poster/shareCode'
import { StyleSheet, Text, View } from '../../toolkit'
import { manualActions } from './manualActions'

/** A refrigerator can't start the mini-program: a service is booked with the phone that scans this code. */
export class FridgeServiceQrModal extends BaseModal {
  private readonly code = shareCodeOf({ sourceChannel: appConf.sourceChannel, actionID: manualActions.BOOK_SERVICE })

  showModal() {
    codeStore.getMiniCode(this.code.codeKey)
    this.show()
  }

  override renderModalContent() {
    // There may be no address yet while the dialog is already open. The box around the picture has
    // a fixed size, so the text below doesn't move when the code appears.
    const codeUrl = codeStore.miniCodeObj[this.code.codeKey]
    return (
      <View style={styles.card}>
        <View style={styles.code}>
          {codeUrl ? <BaseImage source={codeUrl} accessibilityLabel="小程序码" size={CODE_SIDE} /> : null}
        </View>
        <Text style={styles.text}>请使用微信扫一扫进行服务预约哟~</Text>
        <CloseButton style={styles.close} onPress={() => this.hide()} />
      </View>
    )
  }
}

const CODE_SIDE = getPt(318)

/**
 * Across, the code leaves (500 - 318) / 2 = 91 units on either side. Down, 72 + 318 + 32 = 422 of
 * the 500 are taken before the text starts, so a larger code needs a higher card.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: getPt(500),
    height: getPt(500),
    paddingTop: getPt(72),
    borderRadius: getPt(24),
    backgroundColor: Colors.white
  },
  code: { width: CODE_SIDE, height: CODE_SIDE },
  text: { marginTop: getPt(32), fontSize: FontSizes.f26, color: Colors.text.contentGray },
  close: { top: getPt(20), right: getPt(20) }
})
