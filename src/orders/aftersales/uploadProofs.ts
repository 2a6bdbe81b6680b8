import { BusiType } from '../../foundation/enums/ImageUploadUtilEnums'
import { uploadPictures } from '../../foundation/inject/pictures'
import type { PickedImage } from '../../foundation/inject/points'
import type { Id } from '../../foundation/util/ids'

/** The file ids of a handler's pictures. The shop's own image service answers with ids, others with records. */
export async function uploadProofs(pictures: PickedImage[]) {
  const files = await uploadPictures<Id | { id: Id }>(BusiType.REFUND, pictures)
  if (!files) throw '图片上传失败'
  return files.map((file) => (typeof file === 'object' ? file.id : file))
}
