/*
 * Draws a centred dialog with a title, a box of gifts, a box of rights and one button. Its
 * contents do not come as props: the owner calls setGiftList through a ref, and rendering reads
 * them from the state. Showing and filling are separate steps, so the dialog must also draw before
 * it has contents, with only its fixed words. The button just calls closeSuccessPlusModal, and
 * hiding is left to the owner.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseModal, type BaseModalProps } from '../../../kit/modal/BaseModal'
import { pictures } from '../../../settings'
import { Image, ScrollView, StyleSheet, Text, View } from '../../../toolkit'
import type { OpenSuccessTextGroup } from '../NewPlusMemberHandler'
import { PlusButton } from './PlusButton'

/**
 * Each part is optional because the state starts without them, until the first setGiftList.
 */
interface Contents {
  giftList?: { resourceMainName: string }[]
  modalTitle?: string
  rightsList?: OpenSuccessTextGroup['list']
}

/**
 * Both boxes use this row. The gifts share one picture, while each right is spread into it and so
 * must bring its own icon and text. Long texts are cut to one line, since the row has a fixed
 * height.
 */
const Line = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.line}>
    <Image source={icon} style={styles.icon} />
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </View>
)

/** Tells a new member of the gifts on their way, and of the membership's rights. */
export class OpenSuccessPlusModal extends BaseModal<{ closeSuccessPlusModal: () => void }, Contents> {
  /**
   * A static defaultProps hides the inherited one instead of merging with it, so the base defaults
   * are spread in before the position is changed.
   */
  static override defaultProps: BaseModalProps = { ...BaseModal.defaultProps, contentPosition: 'center' }

  setGiftList(giftList: Contents['giftList'], modalTitle: string, rightsList: Contents['rightsList']) {
    // Replaces all three at once, so a second celebration shows none of the first one's gifts. The
    // rows can therefore use their place in the list as key.
    this.setState({ giftList, modalTitle, rightsList })
  }

  override renderModalContent() {
    const { giftList, modalTitle, rightsList } = this.state
    return (
      <View style={styles.dialog}>
        <Image source={pictures.plusDialogGround} style={styles.ground} />
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.title}>
            {modalTitle}
          </Text>
          <Text style={styles.subtitle}>以下权益正在发放中，请稍候～</Text>
        </View>
        <View style={[styles.box, styles.gifts]}>
          <Text style={styles.tag}>PLUS会员 尊享大礼包</Text>
          {giftList?.map(({ resourceMainName }, place) => (
            <Line key={place} icon={pictures.plusRightGifts} text={resourceMainName} />
          ))}
        </View>
        <View style={[styles.box, styles.rights]}>
          <Text style={styles.tag}>PLUS会员 尊享8大权益</Text>
          <ScrollView bounces={false}>
            {rightsList?.map((right, place) => (
              <Line key={place} {...right} />
            ))}
          </ScrollView>
        </View>
        <PlusButton text=" 确定 " style={styles.button} onPress={this.props.closeSuccessPlusModal} />
      </View>
    )
  }
}

/**
 * At the full height of 1100, the head takes 160, the gap between the boxes 20 and the button with
 * its margins 152, leaving 768 for the boxes. Gifts may take 300 to 560 of it; the rights get the
 * remaining 468 to 208 and scroll.
 */
const styles = StyleSheet.create({
  dialog: {
    alignSelf: 'center',
    width: getPt(654),
    height: getPt(1100),
    maxHeight: '94%',
    paddingHorizontal: getPt(24),
    borderRadius: getPt(16),
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  ground: { position: 'absolute', top: 0, left: 0, width: getPt(654), height: getPt(240) },
  head: { alignItems: 'center', justifyContent: 'center', gap: getPt(8), height: getPt(160) },
  title: { fontSize: FontSizes.f34, fontWeight: 'bold', color: Colors.color_732D10 },
  subtitle: { fontSize: FontSizes.f24, color: Colors.color_A15849 },
  box: {
    borderWidth: 1,
    borderRadius: getPt(16),
    borderColor: Colors.color_F8E3D7,
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  gifts: { minHeight: getPt(300), maxHeight: getPt(560) },
  rights: { flex: 1, marginTop: getPt(20) },
  tag: {
    alignSelf: 'flex-start',
    marginBottom: getPt(14),
    paddingHorizontal: getPt(20),
    borderBottomRightRadius: getPt(16),
    fontSize: FontSizes.f22,
    lineHeight: getPt(42),
    color: Colors.color_FFD8C1,
    backgroundColor: Colors.color_3A3B3D
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(50), paddingHorizontal: getPt(28) },
  icon: { width: getPt(36), height: getPt(36) },
  text: { flex: 1, fontSize: FontSizes.f26, color: Colors.text.titleGray },
  button: { marginVertical: getPt(32) }
})
