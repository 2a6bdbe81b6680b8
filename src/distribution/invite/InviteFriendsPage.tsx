/*
 * Draws a scrolling page with a picture and a white card that holds the tips and the distributor's
 * code, above a fixed foot whose button opens the share sheet. Page and sheet work on one
 * InviteStore, which the page creates and passes down, so a code that arrives late reaches both.
 * The inviter is looked up first, since the key of the code is made from it; the gift pack and the
 * code are asked for afterwards.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { FadingTitleBar, followScroll } from '../../kit/bars/FadingTitleBar'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Animated, Image, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { InviteSheet } from './InviteSheet'
import { InviteStore } from './InviteStore'
import { InviteTipsCard } from './InviteTipsCard'

/** A distributor's own code, and the poster and card that bring friends to the shop in their name. */
@observer
class InviteFriendsPage extends BasePage {
  private readonly inviteStore = new InviteStore()
  private readonly sheet = createRef<InviteSheet>()
  /**
   * Shared by the scroll handler and the title bar. Made once for each page, not in render, so
   * that both keep the same value through re-renders.
   */
  private readonly offset = new Animated.Value(0)

  override onLoad() {
    super.onLoad()
    // Started outside the callback, so that the lookup needn't wait for afterInteractions.
    const found = this.inviteStore.findInviter()
    this.afterInteractions(async () => {
      // getMiniCode looks for the inviter itself when there is none yet. Without this wait a
      // distributor would be looked up twice.
      await found
      this.inviteStore.getInviteGiftPack()
      this.inviteStore.getMiniCode()
    })
  }

  private readonly invite = () => {
    reportClick(categoryConf.INVITE_APPLY)
    this.sheet.current?.show()
    // Gives a code that failed at load another chance. The sheet doesn't wait for it: the poster
    // opens at once and gets its code when codeUrl changes.
    this.inviteStore.getMiniCode()
  }

  override renderPageContent() {
    // Undefined until both the inviter and the picture are there. The box around the image keeps
    // its CODE_SIDE square either way, so the caption below doesn't jump.
    const { codeUrl } = this.inviteStore
    return (
      <View style={styles.page}>
        <ScrollView bounces={false} onScroll={followScroll(this.offset)}>
          <View style={styles.sky} />
          <Image source={pictures.inviteGround} resizeMode="cover" style={styles.picture} />
          <View style={styles.card}>
            <InviteTipsCard />
            <View style={styles.code}>
              {codeUrl ? <BaseImage source={codeUrl} accessibilityLabel="邀请码" size={CODE_SIDE} /> : null}
            </View>
            <Text style={styles.caption}>扫描二维码直接邀请</Text>
          </View>
        </ScrollView>
        <View style={styles.foot}>
          <GradientButton
            desc="邀请好友"
            containerStyle={styles.button}
            textStyle={styles.buttonText}
            onPress={this.invite}
          />
        </View>
        <FadingTitleBar offset={this.offset} />
        <InviteSheet ref={this.sheet} store={this.inviteStore} />
      </View>
    )
  }
}

export default defineScene(InviteFriendsPage)

const CODE_SIDE = getPt(180)

/**
 * The card's negative margin pulls it up over the picture: with 806 of picture and 284 of overlap,
 * its upper edge stands at 522. The sky takes no part in this, being positioned absolutely.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#DCF7FA' },
  // For the white arrow until the picture is there. It ends above the picture's foot, where it would leave a line.
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: getPt(400), backgroundColor: Colors.brand },
  picture: { position: 'relative', width: '100%', height: getPt(806) },
  card: {
    alignItems: 'center',
    margin: getPt(32),
    marginTop: -getPt(284),
    paddingVertical: getPt(44),
    paddingHorizontal: getPt(32),
    borderRadius: getPt(28),
    backgroundColor: Colors.white
  },
  code: { width: CODE_SIDE, height: CODE_SIDE, marginTop: getPt(44) },
  caption: { marginTop: getPt(16), fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  foot: {
    paddingTop: getPt(16),
    paddingHorizontal: getPt(32),
    paddingBottom: getPt(16) + screen.bottomInset,
    backgroundColor: Colors.white
  },
  button: { borderRadius: getPt(44) },
  buttonText: { fontSize: FontSizes.f30, fontWeight: '500' }
})
