import { NativeInterface } from './NativeInterface'
import { parseHostRecord } from './parseHostRecord'

/** Height, in points, of what the host draws over the bottom of the shop, such as its tab bar. */
export async function readBottomPadding() {
  const paddings = parseHostRecord(await NativeInterface.getNativePadding())
  return paddings?.bottom || 0
}
