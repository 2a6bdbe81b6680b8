import { NativeInterface } from './NativeInterface'
import { parseHostRecord } from './parseHostRecord'

/** Height, in points, of what the host draws over the bottom of the shop, such as its tab bar. */
export async function readBottomPadding() {
  const paddings = await NativeInterface.getNativePadding().catch(() => null)
  return parseHostRecord(paddings)?.bottom || 0
}
