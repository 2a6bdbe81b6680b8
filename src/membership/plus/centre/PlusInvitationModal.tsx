/*
 * Draws a bottom panel with a picture, a letter and two ways on. The ring calls hideModal, which
 * is not imported and so has to exist as a global by the time it is pressed. The upgrade button
 * only calls onPress, so closing the letter after that is up to whoever supplies it.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { BottomPanel } from '../../../kit/modal/BottomPanel'
import { RingedClose } from '../../../kit/modal/RingedClose'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text } from '../../../toolkit'
import { PlusButton } from './PlusButton'

/** The letter to a user who may become a member for free. */
export const PlusInvitationModal = ({ onPress }: { onPress: () => void }) => (
  <BottomPanel>
    <Image source={pictures.plusInvitation} style={styles.picture} />
    <RingedClose size={48} style={styles.close} onPress={() => hideModal()} />
    <Text style={styles.title}>PLUS会员邀请函</Text>
    <Text style={styles.words}>
      感谢你对澜朵商城的支持，根据你过往的消费记录，符合免费升级澜朵商城PLUS会员，升级会员身份后，你可以享受到PLUS会员的所有权益。祝你购物愉快，马上开启智能生活吧。
    </Text>
    <PlusButton text="立即免费升级" style={styles.button} onPress={onPress} />
  </BottomPanel>
)

/**
 * The ring is positioned absolutely and takes no room in the column. It ends 80 from the top, well
 * within the picture's 260.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', height: getPt(260) },
  close: { position: 'absolute', top: getPt(32), right: getPt(32) },
  title: {
    margin: getPt(32),
    fontSize: FontSizes.f36,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  words: {
    marginHorizontal: getPt(48),
    fontSize: FontSizes.f28,
    lineHeight: getPt(48),
    color: Colors.text.contentGrayLight
  },
  button: { margin: getPt(32), marginTop: getPt(48) }
})
