/*
 * Stacks the layers of a product picture in one square: background, default picture after a failed
 * load, the product itself, member corner and sold-out cover. Their order in the markup is their
 * order from back to front. The only state is whether loading has failed, which the product image
 * reports through `onError`.
 */
import { useState } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import defaultPicture from '../../sources/states/image-default.svg'
import { Image, type ImageSource, type ImageStyle, type StyleProp, StyleSheet, Text, View } from '../../toolkit'

export interface ProductPictureProps {
  /** Side of the square in points. */
  size: number
  /**
   * Without one the default picture is drawn at once, with no failed load needed.
   */
  source?: ImageSource
  /** Lies behind the product, whose own picture may be cut out. */
  bgImg?: ImageSource
  /**
   * Applies to the product's picture and the default one, not to the background.
   */
  imageStyle?: StyleProp<ImageStyle>
  hasMemberCorner?: boolean
  isSoldOut: boolean
  /** Side of the sold-out mark in design units. */
  soldOutSize: number
}

/** The square picture of a product, with what lies behind and over it. */
export function ProductPicture(props: ProductPictureProps) {
  const { size, source, bgImg, imageStyle, hasMemberCorner, isSoldOut, soldOutSize } = props
  // A failure adds the default picture behind the product image; the failed image itself stays
  // mounted.
  const [hasFailed, setFailed] = useState(false)
  // A device short of memory is spared the background image and gets a plain ground colour behind
  // the product instead.
  const { isLowMemoryDevice } = appConf
  // `size` is in points already, so it must not go through `getPt` again, unlike `soldOutSize`.
  const square = { width: size, height: size }
  return (
    <View style={square}>
      {bgImg && !isLowMemoryDevice ? <BaseImage source={bgImg} style={[styles.behind, square]} /> : null}
      {hasFailed && <Image source={defaultPicture} style={[styles.behind, square, imageStyle]} />}
      <BaseImage
        source={source || defaultPicture}
        style={[isLowMemoryDevice && styles.ground, square, imageStyle]}
        onError={() => setFailed(true)}
      />
      {hasMemberCorner && <Image source={pictures.memberCorner} style={styles.corner} />}
      {isSoldOut && (
        <View style={styles.cover}>
          <Image
            source={pictures.soldOut}
            style={[styles.behind, { width: getPt(soldOutSize), height: getPt(soldOutSize) }]}
          />
          <Text style={styles.soldOut}>已售罄</Text>
        </View>
      )}
    </View>
  )
}

/**
 * The sold-out mark has no offsets of its own: the centring of `cover` places it, and being
 * absolute it shares the middle with the text instead of pushing it aside.
 */
const styles = StyleSheet.create({
  behind: { position: 'absolute' },
  ground: { backgroundColor: Colors.background },
  corner: { position: 'absolute', top: 0, left: 0, width: getPt(116), height: getPt(46) },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.color_FFFFFF_50
  },
  soldOut: { fontSize: FontSizes.f30, color: Colors.white }
})
