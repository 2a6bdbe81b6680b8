import { createRef, type ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { ImageViewerModal } from '../../kit/images/ImageViewerModal'
import { ProductExtraImgsDesc } from '../../kit/images/ProductExtraImgsDesc'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { type AnimatedValue, type ScrollEvent, ScrollView, type ScrollViewRef, StyleSheet, View } from '../../toolkit'
import type { ProductMediaSwiper } from '../components/ProductMediaSwiper'
import { type HeadMedia, SecKillHeadImg } from './SecKillHeadImg'

/** How far the page is scrolled when the video has left the screen. */
const VIDEO_GONE = getPt(750)

interface CampaignFrameProps {
  /** The title bar, and whatever floats over the page. */
  header: ReactNode
  media: HeadMedia
  /** Follows how far the page is scrolled. */
  scrollY?: AnimatedValue
  /** The pictures that stand under every description. */
  extraImgs?: string[]
  footer?: ReactNode
  children?: ReactNode
}

/** A campaign's product page around its own sections: head pictures and their viewer, scrolling, and a video that knows when to rest. */
export class CampaignFrame extends PageLifeComponent<CampaignFrameProps, { imageZoomIndex: number }> {
  override state = { imageZoomIndex: 0 }

  private readonly body = createRef<ScrollViewRef>()
  private readonly swiper = createRef<ProductMediaSwiper>()
  private readonly viewer = createRef<ImageViewerModal>()

  override pageOnHide() {
    this.swiper.current?.pausedVideo()
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset
    this.props.scrollY?.setValue(y)
    if (y >= VIDEO_GONE) this.swiper.current?.pausedVideo()
  }

  private readonly onItemPress = ({ index }: { index: number }) =>
    this.setState({ imageZoomIndex: index }, () => this.viewer.current?.show())

  /** The full screen is a window over the whole page. Who leaves it finds the video in full view. */
  private readonly onFullScreen = ({ isFullScreen }: { isFullScreen: boolean }) => {
    if (isFullScreen) this.body.current?.scrollTo({ y: 0, animated: false })
  }

  override render() {
    const { header, media, extraImgs, footer, children } = this.props
    return (
      <View style={styles.page}>
        {header}
        <ScrollView ref={this.body} bounces={false} style={styles.fill} onScroll={this.onScroll}>
          <SecKillHeadImg
            ref={this.swiper}
            {...media}
            onItemPress={this.onItemPress}
            onFullScreen={this.onFullScreen}
          />
          {children}
          <ProductExtraImgsDesc productExtraImgsArr={extraImgs} />
        </ScrollView>
        {footer}
        <ImageViewerModal
          ref={this.viewer}
          images={media.items}
          index={this.state.imageZoomIndex}
          onPress={() => this.viewer.current?.hide()}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  fill: { flex: 1 }
})
