import { Component } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { withQuery } from '../../foundation/net/query'
import { Theme } from '../../foundation/theme/Theme'
import { sameByJson } from '../../foundation/util/values'
import defaultPicture from '../../sources/states/image-default.svg'
import { Image, type ImageProps, StyleSheet, View } from '../../toolkit'
import type { Subscription } from '../../toolkit/events'
import { addressOf } from '../../toolkit/Image'
import { network } from '../../toolkit/network'
import { LazyImage } from './LazyImage'
import { fitToPicture, isFixedSize, type Size, sizeFromAddress, sizeFromPixels } from './pictureSize'

export interface BaseImageProps extends Omit<ImageProps, 'ref'> {
  /** Side of a square in points. */
  size?: number
  /** Shows the shop's default picture for an empty source, and until a picture has loaded. */
  needDefault?: boolean
  /** Asks the picture server for a thumbnail of the drawn size. */
  needCompose?: boolean
  /** Replaces the finding whether the picture's size is settled. */
  sizeChecked?: boolean
}

interface BaseImageState {
  address?: string
  /** The picture's own size in points, once it is known. */
  picture?: Size
  show: boolean
}

/** Packaged pictures have relative addresses, or are their own address and then may hold "http" in their drawing. */
const networkAddress = (source: BaseImageProps['source']) => {
  const address = addressOf(source)
  return address && /^\s*https?:/i.test(address) ? address : undefined
}

const isOffline = (type: string) => type === 'none' || type === 'unknown'

const LIGHT_DECODING = { sizeMultiplier: 0.7, encodeQuality: 1 }

function thumbnailAddress(address: string, width: unknown, height: unknown) {
  const pixels = (side: unknown) => (typeof side === 'number' ? Math.ceil(Theme.getUIPx(side)) : undefined)
  return withQuery(address, { h: pixels(height), thumb: 1, w: pixels(width) })
}

/** Nearly every picture of the shop: it finds its size where the caller leaves it open, and comes back with the network. */
export class BaseImage extends Component<BaseImageProps, BaseImageState> {
  override state: BaseImageState = { show: true }

  private subscription?: Subscription

  static getDerivedStateFromProps({ source }: BaseImageProps, state: BaseImageState) {
    const address = networkAddress(source)
    return address === state.address ? null : { address, picture: sizeFromAddress(address) }
  }

  /** Lists hand over new but equal styles and callbacks all the time. */
  override shouldComponentUpdate(props: BaseImageProps, state: BaseImageState) {
    return !sameByJson([props, state], [this.props, this.state])
  }

  override componentWillUnmount() {
    this.subscription?.remove()
  }

  private readonly handleError = () => {
    this.props.onError?.()
    if (this.subscription || !isOffline(appConf.network.networkType)) return
    this.subscription = network.subscribe(({ type }) => {
      if (isOffline(type)) return
      this.subscription?.remove()
      this.subscription = undefined
      this.setState({ show: false }, () => this.setState({ show: true }))
    })
  }

  private readonly handleLoadEnd = () => this.props.onLoadEnd?.()

  private readonly takeSize = (pixels: Size) => this.setState({ picture: sizeFromPixels(pixels) })

  override render() {
    const { source, size, style, needDefault, needCompose, sizeChecked, ...rest } = this.props
    const { address, show } = this.state
    if (!show) return <View />
    const square = size !== undefined && { width: size, height: size }
    if (address) return this.renderNetworkPicture(address)

    const shown = needDefault && !addressOf(source) ? defaultPicture : source
    if (!shown) return <View />
    return (
      <Image
        {...rest}
        source={shown}
        resizeMode={rest.resizeMode ?? 'contain'}
        style={[square, style]}
        onError={this.handleError}
      />
    )
  }

  private renderNetworkPicture(address: string) {
    const { source, size, style, needCompose, sizeChecked, ...rest } = this.props
    const { picture } = this.state
    const given = StyleSheet.flatten(style)
    const [width, height] = [given?.width ?? size, given?.height ?? size] as (number | string | undefined)[]
    const isFixed = isFixedSize(width, height)
    const box = isFixed ? { width, height } : fitToPicture(width, height, picture)
    const isSettled = isFixed || Boolean(picture)
    // A thumbnail of a size that nobody knows yet would be measured in the picture's place.
    const uri = needCompose && isSettled ? thumbnailAddress(address, box.width, box.height) : address
    return (
      <LazyImage
        {...rest}
        source={appConf.isLowMemoryDevice ? { uri, ...LIGHT_DECODING } : { uri }}
        style={[style, box as object]}
        sizeChecked={sizeChecked ?? isSettled}
        onMeasured={this.takeSize}
        onError={this.handleError}
        onLoadEnd={this.handleLoadEnd}
      />
    )
  }
}
