import { Component } from 'react'
import { choosePicture } from '../../foundation/inject/pictures'
import type { PickedImage } from '../../foundation/inject/points'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import camera from '../../sources/icons/camera.svg'
import deleteMark from '../../sources/icons/clear.svg'
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'

export interface PictureGridProps {
  /** Stands above the tiles. */
  label?: string
  /** The most pictures that it takes. */
  imgLength?: number
  /** Between two tiles, in design units. */
  imgPaddingRight?: number
  /** The size of the largest picture that it takes, in megabytes. */
  fileSize?: number
  /** Hears the whole list after every addition and removal. */
  uploadImgChange?: (pictures: PickedImage[]) => void
  onPicturePress?: (index: number) => void
  /** The grid has no spacing and no ground of its own. */
  style?: StyleProp<ViewStyle>
}

/** The pictures of a form. They stay on the device until the form hands `getCurrentImgs()` to `uploadPictures`. */
export class PictureGrid extends Component<PictureGridProps, { uploadImg: PickedImage[] }> {
  override state = { uploadImg: [] as PickedImage[] }

  getCurrentImgs() {
    return this.state.uploadImg
  }

  private get limit() {
    return this.props.imgLength ?? 6
  }

  private change(edit: (pictures: PickedImage[]) => PickedImage[]) {
    this.setState(
      ({ uploadImg }) => ({ uploadImg: edit(uploadImg) }),
      () => this.props.uploadImgChange?.(this.state.uploadImg)
    )
  }

  private readonly add = () => {
    keyboard.dismiss()
    // The tile can be pressed again while a large picture is still being read.
    choosePicture((picture) => this.change((held) => [...held, picture].slice(0, this.limit)), this.props.fileSize)
  }

  override render() {
    const { label, imgPaddingRight = 10, onPicturePress, style } = this.props
    const { uploadImg } = this.state
    return (
      <View style={style}>
        {label ? <Text style={styles.label}>{label}</Text> : null}
        <View style={[styles.tiles, { columnGap: getPt(imgPaddingRight) }]}>
          {uploadImg.map((picture, index) => (
            <PictureTile
              key={picture.filePath}
              uri={picture.filePath}
              name={`第${index + 1}张图片`}
              onPress={onPicturePress && (() => onPicturePress(index))}
              onDelete={() => this.change((held) => held.filter((other) => other !== picture))}
            />
          ))}
          {uploadImg.length < this.limit && (
            <TouchableOpacity accessibilityLabel="添加图片" style={[styles.tile, styles.add]} onPress={this.add}>
              <Image source={camera} style={styles.camera} />
              <Text style={styles.hint}>{`最多${this.limit}张`}</Text>
            </TouchableOpacity>
          )}
        </View>
      </View>
    )
  }
}

interface PictureTileProps {
  uri: string
  /** For screen readers. */
  name: string
  onPress?: () => void
  onDelete: () => void
}

/** A chosen picture with its delete mark. */
function PictureTile({ uri, name, onPress, onDelete }: PictureTileProps) {
  const picture = <Image source={{ uri }} accessibilityLabel={name} style={styles.whole} />
  return (
    <View>
      {onPress ? (
        <TouchableOpacity style={styles.tile} onPress={onPress}>
          {picture}
        </TouchableOpacity>
      ) : (
        <View style={styles.tile}>{picture}</View>
      )}
      <TouchableOpacity accessibilityLabel={`删除${name}`} hitSlop={getPt(10)} style={styles.corner} onPress={onDelete}>
        <Image source={deleteMark} style={styles.mark} />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  label: { marginBottom: getPt(24), fontSize: FontSizes.f28, color: Colors.text.titleGray },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: getPt(16) },
  tile: {
    width: getPt(156),
    height: getPt(156),
    borderRadius: getPt(6),
    // Screenshots are mostly white.
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.divider.dividerGray,
    overflow: 'hidden'
  },
  whole: { width: '100%', height: '100%' },
  corner: { position: 'absolute', top: getPt(4), right: getPt(4) },
  mark: { width: getPt(32), height: getPt(32) },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(8),
    borderStyle: 'dashed',
    borderColor: Colors.text.tipsGrayLight
  },
  camera: { width: getPt(52), height: getPt(52) },
  hint: { fontSize: FontSizes.f22, color: Colors.text.tipsGray }
})
