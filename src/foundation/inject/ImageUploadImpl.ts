import { AbstractImageUpload, type ImageChooseRequest, ImageUploadInjector, type ImageUploadRequest } from './points'

/** Few visits need pictures: what handles them loads with the first one. */
const load = () => import('./imageUpload')

export class ImageUploadImpl extends AbstractImageUpload {
  static override choose(request: ImageChooseRequest) {
    return ImageUploadImpl.rnImgChoose(request)
  }

  static async rnImgChoose(request: ImageChooseRequest) {
    const { chooseImage } = await load()
    return chooseImage(request)
  }

  static override async upload(request: ImageUploadRequest) {
    const { uploadImages } = await load()
    return uploadImages(request)
  }
}

ImageUploadInjector.inject(ImageUploadImpl)
