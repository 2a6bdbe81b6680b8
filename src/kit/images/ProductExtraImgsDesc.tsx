/*
 * Turns picture addresses into a column of images as wide as the device, with a gap under each.
 */
import { getPt, Theme } from '../../foundation/theme/Theme'
import { StyleSheet } from '../../toolkit'
import { BaseImage } from './BaseImage'

/** The long pictures that describe a product, one below the other. */
export function ProductExtraImgsDesc({ productExtraImgsArr }: { productExtraImgsArr?: string[] }) {
  // Anything but an array draws nothing.
  if (!Array.isArray(productExtraImgsArr)) return null
  // The index keeps keys distinct when an address occurs twice.
  return productExtraImgsArr.map((address, index) => (
    <BaseImage key={`${index} ${address}`} source={address} style={styles.picture} />
  ))
}

const styles = StyleSheet.create({ picture: { width: Theme.devices.width, marginBottom: getPt(62) } })
