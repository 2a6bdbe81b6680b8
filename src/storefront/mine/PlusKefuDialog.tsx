/*
 * Draws a centred box with a picture, a greeting by nickname, a text and one or two buttons. The
 * dialog keeps no state of its own: its owner passes in what to show and gets each press back
 * through a callback. showOnline decides both the wording and whether the second button is there.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal } from '../../kit/modal/BaseModal'
import { RingedClose } from '../../kit/modal/RingedClose'
import { pictures } from '../../settings'
import { StyleSheet, Text, TouchableOpacity, TouchableWithoutFeedback, View } from '../../toolkit'

interface PlusKefuDialogProps {
  /**
   * Without a nickname the greeting shows just its opening words.
   */
  userPlusDetail?: { nickName?: string } | null
  /** Also offers the shop's ordinary customer service. */
  showOnline?: boolean
  /**
   * Optional because it is used only with showOnline. An owner that sets showOnline should pass it
   * too, or the online button has nothing to call.
   */
  goToOnline?: () => void
  goToAddPlusKefu: () => void
  /**
   * Called by the close button and, where canBackgroundDismiss allows it, by a press on the
   * surroundings. The owner has to hide the dialog in answer.
   */
  closePlusKefuModal: () => void
}

/**
 * Shown beside the online button, where the text explains the choice between two kinds of service.
 * ALONE invites the member to add the contact, as that is then the one button left.
 */
const BESIDE_ONLINE = '我们给你安排了专属客服，你可以通过专属客服去解决你的问题'
const ALONE = '添加专属会员客服的企业微信进入会员专属社群，为你提供专属服务，还有更多福利等你来领~'

/** Offers a member their own contact in customer service. Only the back key hides it: a press is its owner's to answer. */
export class PlusKefuDialog extends BaseModal<PlusKefuDialogProps> {
  /**
   * An arrow field, so it keeps its this when handed over as onPress. Without canBackgroundDismiss
   * the press has no effect.
   */
  private readonly pressBeside = () => {
    if (this.props.canBackgroundDismiss) this.props.closePlusKefuModal()
  }

  override renderModalContent() {
    const { userPlusDetail, showOnline, goToOnline, goToAddPlusKefu, closePlusKefuModal } = this.props
    return (
      <TouchableWithoutFeedback style={styles.surroundings} tabIndex={-1} onPress={this.pressBeside}>
        <View style={styles.box}>
          <BaseImage source={pictures.memberContact} resizeMode="cover" style={styles.picture} />
          <Text numberOfLines={1} style={styles.title}>
            Hi，{userPlusDetail?.nickName}
          </Text>
          <Text style={styles.title}>欢迎加入澜朵PLUS会员</Text>
          <Text style={styles.words}>{showOnline ? BESIDE_ONLINE : ALONE}</Text>
          <View style={styles.buttons}>
            {showOnline && (
              <TouchableOpacity style={[styles.button, styles.online]} onPress={goToOnline}>
                <Text style={[styles.label, styles.onlineLabel]}>在线客服</Text>
              </TouchableOpacity>
            )}
            <TouchableOpacity style={styles.button} onPress={goToAddPlusKefu}>
              <Text style={styles.label}>专属客服</Text>
            </TouchableOpacity>
          </View>
          <RingedClose size={48} style={styles.close} onPress={closePlusKefuModal} />
        </View>
      </TouchableWithoutFeedback>
    )
  }
}

/**
 * The picture is as wide as the box, and overflow hidden cuts its upper corners to the box's
 * rounding. Both buttons have flex 1, so two share the row equally and one alone fills it.
 */
const styles = StyleSheet.create({
  surroundings: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: getPt(654), borderRadius: getPt(24), backgroundColor: Colors.white, overflow: 'hidden' },
  picture: { width: getPt(654), height: getPt(214), marginBottom: getPt(36) },
  close: { position: 'absolute', top: getPt(32), right: getPt(32) },
  title: {
    marginHorizontal: getPt(48),
    fontSize: FontSizes.f36,
    lineHeight: getPt(54),
    fontWeight: '600',
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  words: {
    marginTop: getPt(20),
    marginHorizontal: getPt(40),
    fontSize: FontSizes.f26,
    lineHeight: getPt(42),
    textAlign: 'center',
    color: Colors.text.contentGrayLight
  },
  buttons: { flexDirection: 'row', gap: getPt(22), marginVertical: getPt(40), marginHorizontal: getPt(26) },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: getPt(88),
    borderRadius: getPt(44),
    backgroundColor: Colors.color_3A3B3D
  },
  online: { backgroundColor: Colors.brand },
  label: { fontSize: FontSizes.f30, fontWeight: '500', color: Colors.color_FFD8C1 },
  onlineLabel: { color: Colors.white }
})
