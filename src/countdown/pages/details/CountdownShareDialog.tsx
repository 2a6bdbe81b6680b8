/*
 * Shows a day's card above a panel with three ways to pass it on, and hands a view of that card to
 * the native share manager. The first show mounts a second card beside the modal, and its ref is
 * what sharing and saving use. Sharing leaves the dialog as it is, while saving hides it first.
 * The owner is told which way was chosen.
 */
import { createRef } from 'react'
import { NativeShareTarget, nativeShareManager, type ShareTarget } from '../../../foundation/bridge/nativeShareManager'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { BottomPanel } from '../../../kit/modal/BottomPanel'
import { PanelHead } from '../../../kit/modal/PanelHead'
import { Picker } from '../../../kit/modal/Picker'
import type { ShareWay } from '../../../kit/poster/PosterSheet'
import { Toast } from '../../../shell/overlay/Toast'
import friendIcon from '../../../sources/icons/share-friend.svg'
import saveIcon from '../../../sources/icons/share-save.svg'
import momentsIcon from '../../../sources/icons/share-timeline.svg'
import { StyleSheet, TouchableWithoutFeedback, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import type { CountdownDetails } from '../../model/CountDownDetailsHandler'
import { cardLooks, DayCard } from './DayCard'

interface CountdownShareDialogProps {
  day: CountdownDetails
  /**
   * Called as soon as the request is handed over, so it tells of a choice and not of a success.
   */
  onWayChosen: (way: ShareWay) => void
}

/** Sends the card of a day to WeChat as a picture, or saves it to the album. */
export class CountdownShareDialog extends BaseModal<CountdownShareDialogProps, { hasOriginal?: boolean }> {
  /** The picture is taken of an unseen card: the one in the dialog may be scaled down, and goes before a save is done. */
  private readonly original = createRef<View>()

  override afterShow() {
    // Nothing in this class sets it back, so the second card stays mounted after the dialog is
    // hidden.
    this.setState({ hasOriginal: true })
  }

  private share(target: ShareTarget, way: ShareWay) {
    // The ref is read at the press, because it is null until the card from afterShow has been
    // rendered.
    const picture = { title: '', desc: '', hdImageUri: '', path: '', imageUri: this.original.current }
    nativeShareManager.sharePosterWithImage(target, picture)
    this.props.onWayChosen(way)
  }

  private readonly save = () => {
    // Hiding first is possible because render puts the second card outside the modal's own
    // content. Moved into renderModalContent, it could be gone before the picture is taken.
    this.hide()
    nativeShareManager.savePosterToAlbum(this.original.current, (isSaved, reason = '') =>
      Toast.show(isSaved ? '保存成功！' : reason)
    )
    this.props.onWayChosen('save')
  }

  /**
   * Has to stand below save: fields are set in the order they are written, and this.save would
   * still be undefined further up.
   */
  private readonly ways = [
    { desc: '微信好友', img: friendIcon, onPress: () => this.share(NativeShareTarget.WX_FRIEND, 'friend') },
    { desc: '微信朋友圈', img: momentsIcon, onPress: () => this.share(NativeShareTarget.WX_TIMELINE, 'moments') },
    { desc: '保存到手机', img: saveIcon, onPress: this.save }
  ]

  override renderModalContent() {
    // Wrapped so that hide doesn't receive the press event as an argument.
    const close = () => this.hide()
    return (
      <TouchableWithoutFeedback tabIndex={-1} style={styles.all} onPress={close}>
        <View style={styles.stage}>
          <View style={styles.fitted}>
            <DayCard day={this.props.day} look="shared" />
          </View>
        </View>
        <BottomPanel>
          <PanelHead title="分享到" onClose={close} />
          <Picker ways={this.ways} style={styles.ways} />
        </BottomPanel>
      </TouchableWithoutFeedback>
    )
  }

  override render() {
    return (
      <>
        {super.render()}
        {this.state.hasOriginal && (
          <View aria-hidden style={styles.unseen}>
            <DayCard ref={this.original} day={this.props.day} look="shared" />
          </View>
        )}
      </>
    )
  }
}

/** What a low screen leaves for the card above the ways. */
const ROOM = screen.height - screen.statusBarHeight - screen.bottomInset - getPt(390)

/**
 * The scale only ever shrinks: a ROOM of 600 for a card 800 high gives 0.75, and more room than
 * needed gives 1. The unseen box has no size and cuts off what sticks out, so its card takes no
 * space in the layout and isn't seen, yet keeps its full measures.
 */
const styles = StyleSheet.create({
  all: { flex: 1 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', marginTop: screen.statusBarHeight },
  fitted: { transform: [{ scale: Math.min(1, ROOM / getPt(cardLooks.shared.height)) }] },
  ways: { height: getPt(200), paddingBottom: getPt(36) },
  unseen: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' }
})
