/*
 * Shows how many friends it takes to earn a code and passes the shopper's press on to the caller.
 * `show` stores the invitation in the state, from which both the text and the button's handler
 * read it. Closing the popup by its other way only hides it.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal } from '../../kit/modal/BaseModal'
import { pictures } from '../../settings'
import { StyleSheet, Text } from '../../toolkit'
import { HuntPopup } from './HuntPopup'

interface Invitation {
  /** How many friends earn one code. */
  helpThreshold: number
  onInvite: () => void
}

/** Tells what friends can earn for the shopper, and invites them. */
export class LancoinLotteryInviteModal extends BaseModal<object, { invitation?: Invitation }> {
  override show(invitation: Invitation) {
    // Set before the base class shows the modal, so that the content is drawn for this invitation
    // and not for the one before.
    this.setState({ invitation })
    super.show()
  }

  private readonly invite = () => {
    // The caller's action starts first and isn't waited for; the popup hides right after it.
    this.state.invitation?.onInvite()
    this.hide()
  }

  override renderModalContent() {
    return (
      <HuntPopup
        ground={pictures.huntInviteGround}
        button="邀请微信好友助力"
        onPress={this.invite}
        onClose={() => this.hide()}
      >
        <Text style={styles.title}>邀请好友助力提升中奖率</Text>
        <Text style={styles.terms}>{readable`每邀请${this.state.invitation?.helpThreshold}位好友助力即可获`}</Text>
        <BaseImage source={pictures.huntCode} style={styles.code} />
        <Text style={styles.rule}>同一好友每个活动仅可助力一次，每天至多助力两个活动</Text>
      </HuntPopup>
    )
  }
}

const styles = StyleSheet.create({
  title: { marginTop: getPt(72), fontSize: getPt(40), fontWeight: 'bold', color: Colors.white },
  terms: { marginTop: getPt(24), fontSize: FontSizes.f30, color: Colors.color_FFEABA },
  code: { width: getPt(400), height: getPt(180), marginTop: getPt(40) },
  rule: {
    width: getPt(340),
    marginTop: getPt(32),
    fontSize: FontSizes.f22,
    lineHeight: getPt(32),
    textAlign: 'center',
    color: Colors.white
  }
})
