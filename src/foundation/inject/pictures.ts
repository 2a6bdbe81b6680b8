import { ImageUploadInstanceGetter, type PickedImage } from './points'

/** A stored picture. Its address ends in its width and height. */
interface UploadedPicture {
  url: string
}

/** One picture from the camera or the album, of at most `maxSize` megabytes. Giving up and a refusal call nothing. */
export function choosePicture(onChosen: (picture: PickedImage) => void, maxSize?: number) {
  ImageUploadInstanceGetter.getInstance()?.choose({
    maxSize,
    succCallBack: ([picture]) => picture && onChosen(picture)
  })
}

/**
 * Uploads pictures in one request, and always ends: with one item for each (for refund pictures its file id), or with
 * nothing. `onFailure` is not called for a kind of file that the service has turned down in its own words.
 */
export async function uploadPictures<Item = UploadedPicture>(
  busiType: string,
  imgList: PickedImage[],
  onFailure?: () => void
) {
  if (imgList.length === 0) return []
  let uploaded: Item[] | undefined
  await ImageUploadInstanceGetter.getInstance()?.upload({
    busiType,
    imgList,
    succCallBack: (items) => {
      uploaded = items as Item[]
    },
    failCallBack: onFailure
  })
  return uploaded
}
