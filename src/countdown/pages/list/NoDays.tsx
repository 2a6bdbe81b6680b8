/*
 * Fills the page with a picture and two lines of text that invite the user to add a first day.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'

/** In place of an empty list. Its arrow points at the add button. */
export const NoDays = () => (
  <View style={styles.place}>
    <Image source={pictures.countdownEmpty} style={styles.picture} />
    <Text style={styles.title}>快来创建第一个倒数日吧</Text>
    <Text style={styles.hint}>可以一键同步到大屏冰箱上哦</Text>
    <Image source={pictures.countdownEmptyArrow} style={styles.arrow} />
  </View>
)

/**
 * The padding lifts picture and text clear of the bottom corner. The add button reaches 180 in
 * from the right, its margin of 20 and its width of 160, so an arrow at 190 ends just beside it.
 * Both add the same bottom inset and so stay level on every screen.
 */
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: getPt(360) + screen.bottomInset },
  picture: { width: getPt(560), height: getPt(560) },
  title: { fontSize: getPt(34), fontWeight: '600', color: Colors.text.titleGray },
  hint: { marginTop: getPt(16), fontSize: getPt(26), color: Colors.text.tipsGray },
  arrow: {
    position: 'absolute',
    right: getPt(190),
    bottom: getPt(92) + screen.bottomInset,
    width: getPt(200),
    height: getPt(200)
  }
})
