/*
 * Fills the image slot with a thin front, which fetches the picture code by a dynamic import and
 * passes the request on.
 */
import { HintImpl } from './HintImpl'
import { AbstractImageUpload, type ImageChooseRequest, ImageUploadInjector, type ImageUploadRequest } from './points'

/** Few visits need pictures: what handles them loads with the first one. */
async function load({ failCallBack }: ImageChooseRequest | ImageUploadRequest) {
  try {
    // A failed import is told by toast and failCallBack, then resolves to undefined. The
    // `pictures?.` of both callers then skips the work, so nothing is thrown at them.
    return await import('./imageUpload')
  } catch {
    HintImpl.toast('网络异常，请重试或联系客服')
    failCallBack?.()
  }
}

export class ImageUploadImpl extends AbstractImageUpload {
  static override choose(request: ImageChooseRequest) {
    return ImageUploadImpl.rnImgChoose(request)
  }

  static async rnImgChoose(request: ImageChooseRequest) {
    const pictures = await load(request)
    await pictures?.chooseImage(request)
  }

  static override async upload(request: ImageUploadRequest) {
    const pictures = await load(request)
    await pictures?.uploadImages(request)
  }
}

ImageUploadInjector.inject(ImageUploadImpl)
