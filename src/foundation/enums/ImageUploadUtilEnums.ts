import { fileStorage } from '../../settings'

/** What an uploaded file is for. */
export const BusiType = {
  TOVRA: 'tovra',
  HEADER: 'header',
  COMMENT: 'comment',
  IDENTITY: 'identity',
  REFUND: 'refund',
  TOPIC: 'topic',
  SHOP: 'shop'
} as const

export const Bucket = { IMAGE_BUCKET: fileStorage.imageBucket, VIDEO_BUCKET: fileStorage.videoBucket }

export const IMAGE_PREFIX = { CND_URL: fileStorage.imageCopies, ORIGINAL_URL: fileStorage.imageSources }

export const SIZE_TYPE = { ORIGINAL: 1, APP_LIST_SMALL: 2, EXPORT_FILE: 3 } as const

export const CONSTANT = { REGION: 'ap-guangzhou', OBJ_ID: 100001 } as const

/** Files for these are also registered with the file service, which numbers them. */
export const NEED_FILE_ID: readonly string[] = [BusiType.REFUND]
