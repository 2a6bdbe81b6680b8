/*
 * Shows the code of a successful join together with its product and the time of the draw. The
 * button either accepts the code or leads to the notification settings, depending on the ticket.
 * How the card was closed is kept in a field until it has been hidden, and only then told to the
 * caller.
 */
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal } from '../../kit/modal/BaseModal'
import { pictures } from '../../settings'
import { StyleSheet, Text, View } from '../../toolkit'
import { HuntPopup } from './HuntPopup'
import type { LancoinLotteryJoinResult } from './LancoinLotteryStore'

/** How the card was closed, in the statistics' numbers. */
const closedBy = { TAKING: 1, REMINDER: 2, DISMISSAL: 3 }

interface Ticket extends LancoinLotteryJoinResult {
  imgUrl?: string
  /** The host's notifications are off, so the card offers to switch them on. */
  showMessage: boolean
  onClose: (how: number) => void
}

/** Shows the code that joining has brought. */
export class LancoinLotteryResultModal extends BaseModal<object, { ticket?: Ticket }> {
  /**
   * A plain field and not state, since nothing that is drawn depends on it.
   */
  private how = closedBy.DISMISSAL

  override show(ticket: Ticket) {
    // The same modal serves one join after another. Without this reset, a code taken with the
    // button (1) would make the next one, closed without it, count as 1 instead of 3.
    this.how = closedBy.DISMISSAL
    this.setState({ ticket })
    super.show()
  }

  override afterHide() {
    // Reported here and not in the button's handler, so that a dismissal is counted too.
    this.state.ticket?.onClose(this.how)
  }

  private readonly popupConfirm = () => {
    const wantsReminder = this.state.ticket?.showMessage
    // Has to be set before `hide`, because `afterHide` reads it. With `showMessage` true it
    // becomes 2 and the settings open; otherwise it becomes 1.
    this.how = wantsReminder ? closedBy.REMINDER : closedBy.TAKING
    if (wantsReminder) NativeInterface.goToMessageCenterSetting()
    this.hide()
  }

  override renderModalContent() {
    const { code, lotteryTime, imgUrl, showMessage } = this.state.ticket ?? {}
    return (
      <HuntPopup
        isTapThrough
        ground={pictures.huntResultGround}
        button={showMessage ? '提醒我开奖' : '开心收下'}
        onPress={this.popupConfirm}
        onClose={() => this.hide()}
      >
        <View style={styles.ticket}>
          <BaseImage source={imgUrl} size={getPt(148)} needDefault style={styles.photo} />
          <View style={styles.facts}>
            <Text style={styles.tag}>兑奖码</Text>
            <Text style={styles.code}>{code}</Text>
            <Text style={styles.time}>{readable`${lotteryTime ?? ''}开奖`}</Text>
          </View>
        </View>
        <Text style={styles.note}>
          {showMessage ? '开启开奖提醒，惊喜不错过' : '通知已开启，开奖后会第一时间通知你'}
        </Text>
      </HuntPopup>
    )
  }
}

/**
 * Of the ticket's 508, padding takes 40, the photo 148 and the gap 20, so 300 remain for the
 * facts.
 */
const styles = StyleSheet.create({
  ticket: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(20),
    width: getPt(508),
    minHeight: getPt(196),
    marginTop: getPt(250),
    padding: getPt(20),
    borderRadius: getPt(20),
    backgroundColor: Colors.color_FFFCF4
  },
  photo: { borderRadius: getPt(12) },
  facts: { flex: 1, alignItems: 'flex-start', gap: getPt(6) },
  tag: {
    paddingHorizontal: getPt(12),
    borderRadius: getPt(6),
    fontSize: FontSizes.f22,
    lineHeight: getPt(36),
    color: Colors.white,
    backgroundColor: Colors.color_FA4457
  },
  code: { maxWidth: '100%', fontSize: getPt(40), fontWeight: 'bold', color: Colors.color_FA4457 },
  time: { fontSize: FontSizes.f24, color: Colors.color_8C4919 },
  note: { marginTop: getPt(34), fontSize: FontSizes.f26, color: Colors.white }
})
