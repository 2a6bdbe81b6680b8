/*
 * Chooses between the picture, a plain view of the same style and a default picture beneath the
 * real one. The visibility that `imageWrapper` injects and the page state `show`, which changes
 * only on low-memory devices, must both allow drawing. A finished load runs through `handleLoad`,
 * which can take the default picture away and report the pixel size upward.
 */
import { appConf } from '../../foundation/bridge/appConf'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import defaultPicture from '../../sources/states/image-default.svg'
import { Image, type ImageProps, StyleSheet, View } from '../../toolkit'
import { addressOf } from '../../toolkit/Image'
import { imageWrapper, type PictureVisibility } from './PerformanceFlatList'
import type { Size } from './pictureSize'

interface LazyImageProps extends ImageProps {
  /** The size is settled; else it follows the loaded picture. */
  sizeChecked: boolean
  needDefault?: boolean
  /** The loaded picture's size in pixels, while the size isn't settled. */
  onMeasured: (pixels: Size) => void
}

/** Draws a network picture while it may be seen. On devices with little memory a hidden page lets go of its pictures. */
class VisibleImage extends PageLifeComponent<LazyImageProps & PictureVisibility, { show: boolean; loaded?: string }> {
  override state = { show: true, loaded: undefined }

  override pageOnHide() {
    super.pageOnHide()
    if (appConf.isLowMemoryDevice) this.setState({ show: false })
  }

  override pageOnShow() {
    super.pageOnShow()
    if (appConf.isLowMemoryDevice) this.setState({ show: true })
  }

  private readonly handleLoad = (pixels: Size) => {
    const { source, sizeChecked, needDefault, onMeasured } = this.props
    // Keeps the address rather than a flag: once `source` changes, the two differ again and the
    // default picture returns until the new one has loaded.
    if (needDefault) this.setState({ loaded: addressOf(source) })
    // A zero side is not reported, because a width-to-height ratio taken from it would be zero,
    // infinite or NaN.
    if (!sizeChecked && pixels.width > 0 && pixels.height > 0) onMeasured(pixels)
  }

  override render() {
    // `onMeasured` is unpacked only to keep it out of `image`, which is spread onto `Image`.
    const { sizeChecked, needDefault, onMeasured, imageVisible, style, resizeMode, ...image } = this.props
    const draws = imageVisible && this.state.show
    const drawPicture = (look: ImageProps['style']) => (
      <Image
        {...image}
        style={look}
        resizeMode={resizeMode ?? (sizeChecked ? 'cover' : 'contain')}
        onLoad={this.handleLoad}
      />
    )
    // The empty view takes the same style, so a size set there keeps its place in the layout.
    if (!needDefault) return draws ? drawPicture(style) : <View style={style} />
    return (
      <View style={[style, styles.frame]}>
        {this.state.loaded !== addressOf(image.source) && (
          <Image source={defaultPicture} resizeMode={resizeMode} style={styles.filling} />
        )}
        {draws && drawPicture(styles.filling)}
      </View>
    )
  }
}

export const LazyImage = imageWrapper<LazyImageProps>(VisibleImage)

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  filling: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' }
})
