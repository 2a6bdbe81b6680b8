/*
 * Shows one side of the card, either as a placeholder that starts the picking of a photo or as the
 * photo with a delete button in its corner. A picked image goes from `choose` to `upload`, and the
 * resulting address goes to the parent through `onChange`. The box keeps nothing itself: the
 * parent has to pass the address back as `cardImgUrl` before the photo appears.
 */
import { BusiType } from '../../foundation/enums/ImageUploadUtilEnums'
import { ImageUploadImpl } from '../../foundation/inject/ImageUploadImpl'
import type { PickedImage } from '../../foundation/inject/points'
import { getPt } from '../../foundation/theme/Theme'
import { Toast } from '../../shell/overlay/Toast'
import deleteIcon from '../../sources/icons/clear.svg'
import { Image, StyleSheet, TouchableOpacity, View } from '../../toolkit'

interface IdCardPhotoBoxProps {
  /** The side of the card, for a screen reader. */
  side: string
  /** Stands in until there is a photo. */
  bitMap: string
  /** Empty while there is no photo. */
  cardImgUrl: string
  /**
   * Called with an empty string when the photo is deleted, which brings the placeholder back.
   */
  onChange: (url: string) => void
}

/** One side of the identity card. A chosen photo is uploaded at once. */
export function IdCardPhotoBox({ side, bitMap, cardImgUrl, onChange }: IdCardPhotoBoxProps) {
  const upload = (imgList: PickedImage[]) =>
    ImageUploadImpl.upload({
      busiType: BusiType.IDENTITY,
      imgList,
      // One side takes one photo, so just the first uploaded item is used.
      succCallBack: ([photo]) => onChange((photo as { url: string }).url),
      // `onChange` is not called here, so the placeholder stays and can be pressed again.
      failCallBack: () => Toast.show('图片上传失败，请重试！')
    })
  // Passing `upload` as the success callback means that nothing is sent unless images were picked.
  const onPickImgPress = () => ImageUploadImpl.choose({ succCallBack: upload })

  // The placeholder opens the picker, whereas the photo itself does not react to a press: it has
  // to be deleted before another can be chosen.
  if (!cardImgUrl)
    return (
      <TouchableOpacity accessibilityLabel={`上传${side}`} activeOpacity={0.8} onPress={onPickImgPress}>
        <Image source={bitMap} style={styles.picture} />
      </TouchableOpacity>
    )
  return (
    <View>
      <Image source={cardImgUrl} resizeMode="cover" style={styles.picture} />
      <TouchableOpacity
        accessibilityLabel={`删除${side}`}
        hitSlop={getPt(10)}
        style={styles.corner}
        onPress={() => onChange('')}
      >
        <Image source={deleteIcon} style={styles.delete} />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { width: getPt(404), height: getPt(256), borderRadius: getPt(12) },
  corner: { position: 'absolute', top: -getPt(12), right: -getPt(12) },
  delete: { width: getPt(32), height: getPt(32) }
})
