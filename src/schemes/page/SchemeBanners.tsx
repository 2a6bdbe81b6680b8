/*
 * Draws the banner pictures of a set at a given height and, if there is an image for it, the
 * discount button on top of them. The parent says through `covered` which strips of the pictures
 * are hidden, and the dots and the button move inwards by that much. Presses go to `actions`; a
 * change of picture goes to `onBannerChange`.
 */
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, TouchableOpacity, View } from '../../toolkit'
import { BannerWidget } from '../../widgets/banner/BannerWidget'
import type { SchemeBanner } from '../store/setDetails'
import type { SchemeActions } from './SchemeActions'

interface SchemeBannersProps {
  swiperList: SchemeBanner[]
  discountBtnImg: string
  height: number
  /** How much of the pictures lies under something else, at the top and at the bottom. */
  covered?: { top: number; bottom: number }
  actions: Pick<SchemeActions, 'onBannerPress' | 'callDescriptionPopup'>
  onBannerChange?: (banner: SchemeBanner) => void
}

/** The pictures of a set, and on them the button that explains its discount. */
export function SchemeBanners(props: SchemeBannersProps) {
  // Without `covered` the pictures count as fully visible, and the dots and the button keep just
  // their own margins.
  const { swiperList, discountBtnImg, height, covered = { top: 0, bottom: 0 }, actions, onBannerChange } = props
  // A single picture can't be swiped, as there is nothing to swipe to.
  const isSeveral = swiperList.length > 1
  // With 30 covered at the bottom the dots sit at 30 + `getPt(20)`, just above the hidden strip.
  const indicatorContainerStyle = { bottom: covered.bottom + getPt(20) }
  // The outer view takes the fixed height if there is a picture or a button. The button is
  // positioned absolutely and adds no height itself, so a set with only a button still needs it.
  return (
    <View style={(swiperList.length > 0 || Boolean(discountBtnImg)) && { height }}>
      <BannerWidget
        itemList={swiperList}
        scrollEnabled={isSeveral}
        indicatorProps={{ type: 'dot', indicatorContainerStyle }}
        style={[styles.banners, { height }]}
        itemStyle={styles.page}
        imgStyle={styles.picture}
        onItemPress={({ item }) => actions.onBannerPress(item)}
        onBannerChange={onBannerChange}
      />
      {discountBtnImg ? (
        <TouchableOpacity
          accessibilityLabel="优惠说明"
          hitSlop={getPt(16)}
          style={[styles.button, { top: covered.top + getPt(32) }]}
          onPress={() => actions.callDescriptionPopup()}
        >
          <BaseImage source={discountBtnImg} style={styles.buttonPicture} />
        </TouchableOpacity>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  banners: { paddingTop: 0 },
  page: { paddingHorizontal: 0 },
  picture: { borderRadius: 0 },
  button: { position: 'absolute', right: getPt(32) },
  buttonPicture: { height: getPt(48) }
})
