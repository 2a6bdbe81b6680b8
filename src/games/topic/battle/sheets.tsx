/*
 * Holds two bottom sheets of the battle page, one for reading the rules and one that follows a
 * taken side. Both build on BaseModal, supplying the content through renderModalContent and
 * closing themselves with hide. What happens next is left to the callbacks in the props.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { BottomPanel } from '../../../kit/modal/BottomPanel'
import { CloseButton } from '../../../kit/modal/CloseButton'
import { PanelHead } from '../../../kit/modal/PanelHead'
import { pictures } from '../../../settings'
import { Image, ScrollView, StyleSheet, Text } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'

/**
 * Given as hitSlop, it widens the touch area of the close buttons and leaves their drawn size
 * alone.
 */
const CLOSE_REACH = getPt(100)

/**
 * The sheet has a fixed height, so long rules scroll inside it while the head and the close button
 * stay in place.
 */
export class TopicBattleRuleModal extends BaseModal<{ rule: string[] }> {
  override renderModalContent() {
    return (
      <BottomPanel style={styles.ruleSheet}>
        <PanelHead title="活动规则" />
        <ScrollView contentContainerStyle={styles.rules}>
          {this.props.rule.map((paragraph, index) => (
            <Text key={index} style={styles.rule}>
              {paragraph}
            </Text>
          ))}
        </ScrollView>
        <CloseButton hitSlop={CLOSE_REACH} style={styles.besideHead} onPress={() => this.hide()} />
      </BottomPanel>
    )
  }
}

/** Follows the taking of a side, and invites to argue for it. */
export class TopicBattleStandInModal extends BaseModal<{ onWritePress: () => void; onClosePress: () => void }> {
  /**
   * The callback runs first, with the sheet still up, and hide follows; if the callback throws,
   * the sheet stays. It is called as a bare function, so a method that relies on `this` must be
   * bound before it is passed.
   */
  private leave(tell: () => void) {
    tell()
    this.hide()
  }

  override renderModalContent() {
    return (
      <BottomPanel style={styles.sideSheet}>
        <Image source={pictures.topicSideTaken} style={styles.face} />
        <Text style={styles.success}>站队成功</Text>
        <Text style={styles.hint}>发表论点的辩友才可获抽奖机会哟！</Text>
        <GradientButton
          desc="去发表论点"
          containerStyle={styles.write}
          onPress={() => this.leave(this.props.onWritePress)}
        />
        <CloseButton hitSlop={CLOSE_REACH} onPress={() => this.leave(this.props.onClosePress)} />
      </BottomPanel>
    )
  }
}

/**
 * Both heights add the bottom inset, so the area above it stays the same on screens with and
 * without one. The automatic top margin of the write button takes up the free height and pushes it
 * to the bottom.
 */
const styles = StyleSheet.create({
  ruleSheet: { height: getPt(890) + screen.bottomInset },
  besideHead: { top: getPt(42) },
  rules: { gap: getPt(20), paddingHorizontal: getPt(40), paddingBottom: getPt(40) },
  rule: { fontSize: FontSizes.f28, lineHeight: getPt(44), color: Colors.text.contentGray },
  sideSheet: { alignItems: 'center', height: getPt(600) + screen.bottomInset },
  face: { width: getPt(300), height: getPt(300), marginTop: getPt(24) },
  success: { fontSize: FontSizes.f36, fontWeight: 'bold', color: Colors.text.titleGray },
  hint: { marginTop: getPt(12), fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  write: { width: getPt(686), marginTop: 'auto', marginBottom: getPt(28) }
})
