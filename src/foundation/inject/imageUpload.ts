/*
 * Picks one picture through the toolkit's picker and uploads batches of pictures as one form. A
 * pick is judged by its address, file kind and size before the success callback gets it. An upload
 * checks the file kinds first, matches the reply to the pictures by field name and, for the
 * business types in NEED_FILE_ID, registers the stored files to get their ids. Results reach the
 * caller through callbacks, and some refusals are told by toast instead.
 */
import { type PickerAnswer, pickImage, readPickedFile } from '../../toolkit/imagePicker'
import { Bucket, CONSTANT, IMAGE_PREFIX, NEED_FILE_ID, SIZE_TYPE } from '../enums/ImageUploadUtilEnums'
import { ApiCatalog } from '../net/ApiCatalog'
import { AlarmUtil } from '../net/errorAlarm'
import { httpClient } from '../net/httpClient'
import { outcomeOf } from '../net/outcome'
import { PortableApiCatalog } from '../net/PortableApiCatalog'
import type { Flat } from '../net/results'
import { VerifyUtil } from '../util/VerifyUtil'
import { HintImpl } from './HintImpl'
import type { ImageChooseRequest, ImageUploadRequest, PickedImage } from './points'

interface UploadedItem {
  /** The form field that it was sent under. */
  name: string
  url: string
  objectKey: string
}

declare global {
  interface ApiResults {
    UPLOAD_FILE_TENCENT: UploadedItem[] | null
  }
  interface PortableApiResults {
    POST_FILE_TO_TOVRA_SERVICE: Flat<{ id: unknown }[] | null>
  }
}

/**
 * Tested against the end of the address, so a picked file must carry its name there, as in
 * 'blob:x#photo.JPG'. Mixed case such as '.Jpg' doesn't match.
 */
const ACCEPTED_FILE = /\.(jpg|jpeg|png|bmp|webp|JPG|JPEG|PNG|BMP|WEBP)$/
const MEGABYTE = 1024 * 1024
const DEFAULT_MAX_SIZE = 5

const pickerOptions = {
  title: '选择图片',
  cancelButtonTitle: '取消',
  takePhotoButtonTitle: '拍照',
  chooseFromLibraryButtonTitle: '从相册选择',
  cameraType: 'back',
  mediaType: 'photo',
  maxWidth: 750,
  maxHeight: 2668,
  quality: 0.8,
  noData: true
} as const

const permissionDenied = {
  title: '权限不足',
  text: '澜朵商城需要您授予拍照/图库权限以获取图片',
  reTryTitle: '去设置',
  okTitle: '我知道了'
}

/**
 * Without the separator lastIndexOf gives -1, so the slice starts at 0 and the whole text comes
 * back.
 */
const afterLast = (separator: string, text: string) => text.slice(text.lastIndexOf(separator) + 1)

const sayUnsupported = (extension: string) => HintImpl.toast(`暂不支持${extension}类型图片，请重新选择`)

function judge(answer: PickerAnswer, request: ImageChooseRequest) {
  const { succCallBack, failCallBack, overLimitCallBack, maxSize } = request
  const { uri, fileSize = 0, width, height, type } = answer
  if (!uri) {
    AlarmUtil.report({ data: { func: 'logicImplement/ImageUpload_rnImgChoose', errorMsg: answer } })
    return failCallBack?.()
  }
  // The nested cuts find the extension: 'blob:x#photo.gif' has no slash and stays whole, then
  // becomes 'photo.gif', then 'gif'.
  if (!ACCEPTED_FILE.test(uri))
    return failCallBack ? failCallBack() : sayUnsupported(afterLast('.', afterLast('#', afterLast('/', uri))))
  // A limit that isn't a positive number is ignored: with '7' as text the default of 5 applies,
  // and a file of 6 megabytes is too large.
  const limit = VerifyUtil.isPureNumber(maxSize) && maxSize > 0 ? maxSize : DEFAULT_MAX_SIZE
  // A file of exactly the limit passes, and so does one whose size the picker doesn't tell, as it
  // counts as 0.
  if (fileSize > limit * MEGABYTE)
    return overLimitCallBack ? overLimitCallBack() : HintImpl.toast('图片过大，请重新选择')
  succCallBack?.([{ width, height, type: type || 'Image/png', filePath: uri }])
}

/**
 * The index keeps the names apart when one file is in the list twice. The form and the size lookup
 * must build the name alike, or the sizes aren't found.
 */
const fieldName = ({ filePath }: PickedImage, index: number) => `${index}_${filePath}`

async function formOf(images: PickedImage[]) {
  const form = new FormData()
  for (const [index, image] of images.entries()) {
    const name = fieldName(image, index)
    form.append(name, await readPickedFile(image.filePath, image.type), name)
  }
  return form
}

/** The address tells each picture's size, so that it can be laid out before it loads. */
function withSizes(items: UploadedItem[], images: PickedImage[], isSource: boolean) {
  // Looked up by name, so the sizes fit even if the reply lists the items in another order.
  const sizes = new Map(images.map((image, index) => [fieldName(image, index), image]))
  return items.map((item) => {
    const { width, height } = sizes.get(item.name) ?? {}
    const address = isSource ? item.url.replace(IMAGE_PREFIX.CND_URL, IMAGE_PREFIX.ORIGINAL_URL) : item.url
    return { ...item, url: `${address}?width=${width}&height=${height}` }
  })
}

/** Answers with the ids that the file service gives, or nothing when it refuses. */
async function register(items: UploadedItem[]) {
  const files = items.map(({ objectKey, url }) => ({
    originalName: afterLast('/', objectKey),
    bucketName: Bucket.IMAGE_BUCKET,
    sizeType: SIZE_TYPE.APP_LIST_SMALL,
    objectName: objectKey,
    url,
    objId: CONSTANT.OBJ_ID
  }))
  const address = PortableApiCatalog.POST_FILE_TO_TOVRA_SERVICE
  const { result } = await outcomeOf(httpClient.post(address, null, { files }))
  // An empty list of ids counts as a failure too.
  return result?.length ? result.map(({ id }) => id) : undefined
}

/** Answers with what the success callback gets, or nothing when the upload failed. */
async function send(images: PickedImage[], busiType: string): Promise<unknown[] | undefined> {
  const form = await formOf(images)
  const call = httpClient.upload(ApiCatalog.UPLOAD_FILE_TENCENT, { busiType }, form, { modalLoading: true })
  const { kind, result, desc } = await outcomeOf(call)
  if (kind === 'refusal') HintImpl.toast(`上传图片失败, ${desc || '请联系客服'}`)
  // One item is needed for each picture. A null or short result fails the whole batch, so the
  // caller never gets a part of it.
  if (result?.length !== images.length) return undefined
  const needsIds = NEED_FILE_ID.includes(busiType)
  const items = withSizes(result, images, needsIds)
  return needsIds ? register(items) : items
}

export async function chooseImage(request: ImageChooseRequest) {
  // The caller's options win over the shop's defaults, but permissionDenied comes last and can't
  // be replaced.
  judge(await pickImage({ ...pickerOptions, ...request.others, permissionDenied }), request)
}

export async function uploadImages({ busiType, imgList, succCallBack, failCallBack }: ImageUploadRequest) {
  // Without a list or a business type the call ends without either callback.
  if (!Array.isArray(imgList) || !busiType) return
  // One unaccepted picture stops the batch before anything is sent. The user reads why, and
  // failCallBack is not called.
  const refused = imgList.find(({ filePath }) => !ACCEPTED_FILE.test(filePath))
  if (refused) {
    const extension = afterLast('.', refused.filePath)
    return extension ? sayUnsupported(extension) : HintImpl.toast('请检查上传的图片格式')
  }
  // A picked file may be unreadable by now.
  const uploaded = await send(imgList, busiType).catch(() => undefined)
  if (uploaded) succCallBack?.(uploaded)
  else failCallBack?.()
}
