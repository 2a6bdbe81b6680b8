import { IMAGE_PREFIX } from '../../../foundation/enums/ImageUploadUtilEnums'

const DEFAULT_WIDTH = 350

export class TopicImageUtil {
  /** Asks the shop's picture servers for a thumbnail. An address elsewhere stays as it is. */
  static tinyImg(url?: string | null, width = DEFAULT_WIDTH) {
    if (!url?.includes('http') || !Object.values(IMAGE_PREFIX).some((server) => url.includes(server))) return url ?? ''
    const pixels = width >= 1 ? Math.trunc(width) : DEFAULT_WIDTH
    return `${url}${url.includes('?') ? '&' : '?'}imageMogr2/thumbnail/${pixels}x>/interlace/1/ignore-error/1`
  }
}
