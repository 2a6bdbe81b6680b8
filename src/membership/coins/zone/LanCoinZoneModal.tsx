/*
 * Shows a centred dialog with two buttons and a round close icon when someone is about to leave
 * the coin zone. Each of the three ways out hides the dialog first and then tells the owner
 * through its own callback, so the owner decides what leaving or staying means. The dialog itself
 * does not navigate.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { RingedClose } from '../../../kit/modal/RingedClose'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'

interface LanCoinZoneModalProps {
  /** The shopper chose to leave. */
  goBack?: () => void
  /** The shopper chose to stay. */
  onRetainLeave?: () => void
  /**
   * Called for the round close icon, apart from `onRetainLeave`, so the owner can tell the two
   * ways of closing from each other.
   */
  iconClose?: () => void
}

/** Asks a shopper who leaves the coin zone to stay. */
export class LanCoinZoneModal extends BaseModal<LanCoinZoneModalProps> {
  /**
   * The static field replaces the inherited one, so the base defaults are spread in first and the
   * two settings after them win. With background dismissal off, a tap beside the dialog does not
   * count as an answer.
   */
  static override defaultProps = {
    ...BaseModal.defaultProps,
    contentPosition: BaseModal.contentPosition.CENTER,
    canBackgroundDismiss: false
  }

  /**
   * Builds a press handler and does nothing until that is called. Hiding comes before telling, so
   * the dialog is already told to close when the callback moves to another page. A missing
   * callback just leaves the dialog hidden.
   */
  private readonly hideThen = (tell?: () => void) => () => {
    this.hide()
    tell?.()
  }

  override renderModalContent() {
    const { goBack, onRetainLeave, iconClose } = this.props
    return (
      <View style={styles.frame}>
        <Image source={pictures.retainGround} style={styles.ground} />
        <Text style={styles.title}>攒澜币当钱花</Text>
        <Image source={pictures.retainCoins} style={styles.coins} />
        <Text style={styles.tip}>记得每天领澜币哟</Text>
        <View style={styles.buttons}>
          <GradientButton
            desc="明天再来"
            colorArr={[Colors.color_F3F4F5]}
            containerStyle={styles.button}
            textStyle={styles.leave}
            onPress={this.hideThen(goBack)}
          />
          <GradientButton
            desc="继续玩玩"
            colorArr={[Colors.color_FF4E57, '#FF8F3F']}
            containerStyle={styles.button}
            onPress={this.hideThen(onRetainLeave)}
          />
        </View>
        <RingedClose size={52} style={styles.close} onPress={this.hideThen(iconClose)} />
      </View>
    )
  }
}

/**
 * Shared by the frame and its background picture, which have to cover the same area.
 */
const size = { width: getPt(730), height: getPt(622) }

/**
 * The close icon sits 60 units above the frame's top edge. The buttons are at least 216 wide with
 * a gap of 26, so they need 458 of the 730 units.
 */
const styles = StyleSheet.create({
  frame: { ...size, alignSelf: 'center', alignItems: 'center' },
  ground: { ...StyleSheet.absoluteFill, ...size },
  title: {
    marginTop: getPt(142),
    fontSize: FontSizes.f44,
    lineHeight: getPt(60),
    fontWeight: 'bold',
    color: Colors.white
  },
  coins: { position: 'relative', width: getPt(234), height: getPt(156), marginTop: getPt(48) },
  tip: { marginTop: getPt(12), fontSize: FontSizes.f26, color: Colors.text.tipsGray },
  buttons: { position: 'absolute', bottom: getPt(36), flexDirection: 'row', gap: getPt(26) },
  button: { minWidth: getPt(216), height: getPt(92), borderRadius: getPt(46) },
  leave: { color: Colors.text.contentGrayLight },
  close: { position: 'absolute', top: getPt(-60), right: getPt(110) }
})
