/*
 * Draws a banner with a fixed text about membership and a button that leads to the member centre.
 * It takes no props and reads nothing from the cart, so whoever renders it decides whether the
 * shopper gets to see it.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { openMemberCenter } from './cartNavigation'

/**
 * Needs nothing from a render, so it stands outside the component and the button gets the same
 * function each time. The click is reported before the page is opened.
 */
function goToPlusCenter() {
  reportClick(categoryConf.CART_ABOUT_PLUS)
  openMemberCenter()
}

/** Tells those who aren't ZODA members what they could save. */
export function CartMemberBar() {
  return (
    <View style={styles.bar}>
      <Image source={pictures.cartMemberGround} resizeMode="stretch" style={styles.ground} />
      <View>
        <BaseImage source={pictures.cartMemberIcon} size={getPt(40)} />
      </View>
      <Text numberOfLines={1} style={styles.text}>
        开通PLUS会员，全年可省￥1944
      </Text>
      <GradientButton
        desc="了解会员"
        colorArr={[Colors.color_FFDFCC, Colors.color_F1C8AF]}
        containerStyle={styles.button}
        textStyle={styles.buttonText}
        onPress={goToPlusCenter}
      />
    </View>
  )
}

/**
 * `ground` is placed absolutely, so it takes no room in the row, and the bar's `overflow` cuts it
 * to the rounded corners. `text` takes the width that icon and button leave.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(14),
    height: getPt(92),
    marginHorizontal: getPt(20),
    marginBottom: getPt(20),
    paddingHorizontal: getPt(24),
    borderRadius: getPt(10),
    // Readable before its picture is there.
    backgroundColor: Colors.color_3A3B3D,
    overflow: 'hidden'
  },
  ground: { position: 'absolute', left: 0, width: '100%', height: '100%' },
  text: { flex: 1, fontSize: FontSizes.f26, color: Colors.color_FFD8C1 },
  button: { minWidth: 0, height: getPt(52), borderRadius: getPt(26) },
  buttonText: { fontSize: FontSizes.f24, fontWeight: '500', color: Colors.color_563918 }
})
