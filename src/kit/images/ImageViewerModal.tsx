/*
 * Fills a modal with a pager of zoomable pictures and a footer with name and page number. Viewer
 * holds what the pages share: the current page, reported by the pager and read by the footer, and
 * whether a picture is zoomed, which locks the pager. Each Picture keeps its own loading state, so
 * one failure doesn't affect its neighbours. Taps go from ZoomView straight to the owner's
 * onPress; nothing here closes the modal.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { Pager } from '../../toolkit/Pager'
import { screen } from '../../toolkit/screen'
import { ZoomView } from '../../toolkit/ZoomView'
import { BaseModal, type BaseModalProps } from '../modal/BaseModal'
import { LoadingIcon } from '../status/LoadingIcon'
import { PageIndicator } from '../swipers/PageIndicator'
import { BaseImage } from './BaseImage'

export interface ViewedImage {
  url: string
  /**
   * Shown above the page number; when it is empty or absent, the number stands alone.
   */
  name?: string
}

export interface ImageViewerModalProps {
  images?: ViewedImage[]
  /** The picture shown first. */
  index?: number
  /** A tap on a picture; its owner closes the viewer. */
  onPress?: () => void
  /** Takes the place of a picture that doesn't load. */
  failImageSource?: { url: string; width: number; height: number }
}

/** Shows pictures one at a time on the whole screen. */
export class ImageViewerModal extends BaseModal<ImageViewerModalProps> {
  /**
   * A static field replaces the inherited one as a whole, so the base's defaults are spread in
   * before the animation is turned off.
   */
  static override defaultProps: BaseModalProps = { ...BaseModal.defaultProps, hasAnimated: false }

  /**
   * The content is a component of its own because it needs hooks, which a class can't use.
   */
  override renderModalContent() {
    const { images = [], index, onPress, failImageSource } = this.props
    return <Viewer images={images} index={index} failImageSource={failImageSource} onPress={onPress} />
  }
}

function Viewer({ images = [], index = 0, onPress, failImageSource }: ImageViewerModalProps) {
  // The index counts only at mounting; after that the pager alone moves the page.
  const [current, setCurrent] = useState(index)
  // While this is set the pager doesn't scroll, so a drag across an enlarged picture can't turn
  // the page.
  const [isZoomed, setIsZoomed] = useState(false)
  return (
    <View style={styles.viewer}>
      <Pager
        initialPage={index}
        window={1}
        scrollEnabled={!isZoomed}
        style={styles.pictures}
        onPageSelected={setCurrent}
      >
        {images.map(({ url }, page) => (
          <ZoomView key={page} onPress={onPress} onZoomChange={setIsZoomed}>
            <Picture url={url} failImageSource={failImageSource} />
          </ZoomView>
        ))}
      </Pager>
      <Footer name={images[current]?.name} current={current} total={images.length} />
    </View>
  )
}

function Picture({ url, failImageSource }: Pick<ImageViewerModalProps, 'failImageSource'> & { url: string }) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  if (state === 'failed' && failImageSource) {
    const { width, height } = failImageSource
    return (
      <View style={styles.page}>
        <BaseImage source={failImageSource.url} resizeMode="contain" style={{ width, height }} />
      </View>
    )
  }
  // The picture is mounted from the start, under the icon's state too: without it no load or error
  // would ever come to end the loading.
  return (
    <View style={styles.page}>
      {state === 'loading' && <LoadingIcon style={styles.loading} />}
      <BaseImage
        source={url}
        resizeMode="contain"
        style={styles.picture}
        onLoadEnd={() => setState((now) => (now === 'failed' ? now : 'shown'))}
        onError={() => setState('failed')}
      />
    </View>
  )
}

function Footer({ name, current, total }: { name?: string; current: number; total: number }) {
  // Covers the empty list, where 0 >= 0, and any page beyond the last picture.
  if (current >= total) return null
  return (
    <View style={styles.footer}>
      {name ? <Text style={styles.name}>{name}</Text> : null}
      <PageIndicator current={current} total={total} indicatorContainerStyle={styles.counter} />
    </View>
  )
}

/**
 * The bottom inset is read once, when the module loads. The footer lies over the pictures and
 * takes no touches, so taps and swipes there still reach them. It hangs from the bottom, so the
 * counter's top margin pushes the name up, not the counter down.
 */
const styles = StyleSheet.create({
  viewer: { flex: 1, paddingBottom: screen.bottomInset, backgroundColor: Colors.white },
  pictures: { flex: 1 },
  page: { alignItems: 'center', justifyContent: 'center', width: '100%', height: '100%' },
  picture: { width: '100%', height: '100%' },
  loading: { position: 'absolute' },
  footer: {
    position: 'absolute',
    right: 0,
    bottom: screen.bottomInset + getPt(46),
    left: 0,
    alignItems: 'center',
    pointerEvents: 'none'
  },
  // The ground shows only where a tall picture comes under the name.
  name: {
    maxWidth: '100%',
    paddingHorizontal: getPt(16),
    borderRadius: getPt(6),
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
    fontSize: FontSizes.f30,
    textAlign: 'center',
    color: Colors.color_2C2C2C
  },
  counter: { position: 'relative', right: 0, bottom: 0, marginTop: getPt(184) }
})
