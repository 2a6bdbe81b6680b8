/*
 * Draws a bottom panel with a picture, an explanation and a button, while BaseModal brings the
 * showing and hiding. The close button hides the panel by itself. The membership button just calls
 * `onPress`, so the owner has to open the membership and hide the panel.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { BottomPanel } from '../../../kit/modal/BottomPanel'
import { CloseButton } from '../../../kit/modal/CloseButton'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text } from '../../../toolkit'

/** Tells who is no member that a prize is for members, and offers the membership. */
export class PlusOnlyHintModal extends BaseModal<{ onPress: () => void }> {
  /**
   * The arrow function around `hide` keeps `this` bound to the modal and passes no press event on
   * as an argument.
   */
  override renderModalContent() {
    return (
      <BottomPanel>
        <Image source={pictures.membersOnlyPrize} resizeMode="cover" style={styles.picture} />
        <CloseButton onPress={() => this.hide()} />
        <Text style={styles.text}>该奖品仅限PLUS会员专享，需要开通会员才能兑换</Text>
        <GradientButton
          desc="开通PLUS会员"
          colorArr={['#FFE3CD', '#F0BC98']}
          containerStyle={styles.button}
          textStyle={styles.label}
          onPress={this.props.onPress}
        />
      </BottomPanel>
    )
  }
}

/**
 * The picture takes the panel's full width at a fixed height, so `cover` crops whatever doesn't
 * fit that shape.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', height: getPt(298) },
  text: {
    paddingHorizontal: getPt(32),
    paddingVertical: getPt(48),
    fontSize: FontSizes.f28,
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  button: { marginHorizontal: getPt(24), marginBottom: getPt(24) },
  label: { fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.color_8C4919 }
})
