import { StorageUtilKeys } from '../../foundation/storage/storageKeys'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { DAY } from '../../foundation/util/time'

interface AdMark {
  /** The random code of the short link that opened the shop. */
  url: string
  time: number
  /** Where the link was published. */
  channel?: string
}

let held: AdMark | undefined

function parse(text: string) {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** A link brings its code alone, or a record of code and channel, as JSON text or as it is. */
function readSource(source: unknown): AdMark {
  const read = typeof source === 'string' ? parse(source) : source
  const time = Date.now()
  if (typeof read === 'string') return { url: read, time, channel: held?.channel }
  if (!read?.random) throw new Error('无效的入参')
  return { url: String(read.random), time, channel: read.channel }
}

const isAdMark = (stored?: Partial<AdMark>): stored is AdMark =>
  typeof stored?.url === 'string' && typeof stored.time === 'number'

const current = () => (held && held.time + DAY >= Date.now() ? held : undefined)

/** Remembers for a day which advertisement brought the shopper, also over a restart. */
export class AdMarkUtil {
  /** Without a source the mark of an earlier run counts on. */
  static async initAdRandom(source?: unknown) {
    try {
      if (source) {
        held = readSource(source)
        await storageUtil.save(StorageUtilKeys.SHORT_URL_OBJ, held)
        return
      }
      const before = held
      const stored = await storageUtil.load<AdMark>(StorageUtilKeys.SHORT_URL_OBJ, () => undefined)
      // A link may have been opened in the meantime.
      if (held === before && isAdMark(stored)) held = stored
    } catch (error) {
      console.warn(error)
    }
  }

  static getAdRandom() {
    return current()?.url || undefined
  }

  static getAdChannel() {
    return current()?.channel
  }
}
