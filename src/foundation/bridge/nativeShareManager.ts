import { Toast } from '../../shell/overlay/Toast'
import { addressForHost, captureView } from '../../toolkit/system'
import { AbilityId } from './AbilityId'
import { AbilityTable } from './AbilityTable'
import { NativeInterface } from './NativeInterface'

export const NativeShareType = { IMAGE: 'image', WX_MINI: 'wx-mini', VIDEO: 'video', HTML: 'html' } as const
export type ShareType = (typeof NativeShareType)[keyof typeof NativeShareType]

/** A chat, or the user's moments. */
export const NativeShareTarget = { WX_FRIEND: 'wechat-friend', WX_TIMELINE: 'wechat-time' } as const
export type ShareTarget = (typeof NativeShareTarget)[keyof typeof NativeShareTarget]

/** An address, or a view of the screen that is to be captured. */
export type SharePicture = string | object | null

export interface ShareRecord {
  title?: string
  desc?: string
  /** The page of the mini-program that a card opens. */
  path?: string
  /** The picture of a card. */
  hdImageUri?: SharePicture
  /** The poster of an image share. */
  imageUri?: SharePicture
  link?: string
  [more: string]: unknown
}

/** A success names the target and the type of the share, a failure its reason. */
export type ShareCallback = (
  success: boolean,
  answer: { shareTarget: ShareTarget; shareType: ShareType } | string | undefined
) => void

const { IMAGE, WX_MINI } = NativeShareType
const { WX_FRIEND, WX_TIMELINE } = NativeShareTarget

/** Failures are plain texts, as the user is to read them. */
async function addressOf(picture: unknown, captureFailure: string) {
  if (typeof picture === 'string') return addressForHost(picture)
  if (typeof picture !== 'object') throw '无效的图片对象'
  const image = await captureView(picture, 0.8).catch(() => undefined)
  if (!image) throw captureFailure
  return image
}

const saveLocally = (address: string) =>
  new Promise<string>((resolve, reject) => {
    NativeInterface.requestImageSave('url', 'local', address, (success, answer) => {
      if (success && answer) resolve(answer)
      else reject(success ? '保存本地失败' : answer)
    })
  })

function saveIntoAlbum(address: string, callback?: (success: boolean) => void) {
  NativeInterface.requestImageSave('url', 'album', address, (success, message) => {
    if (success) callback?.(true)
    else tell(message)
  })
}

function tell(reason: unknown) {
  if (typeof reason === 'string') Toast.show(reason)
}

function fail(reason: unknown, callback?: (success: boolean, reason?: string) => void) {
  if (callback) callback(false, reason as string)
  else tell(reason)
}

/** The host shares files only, so the picture becomes one first. */
async function savePicture(type: ShareType, data?: ShareRecord) {
  if (!data) throw '无效参数'
  const picture = type === IMAGE ? data.imageUri : data.hdImageUri
  if (!picture) throw '无效的图片对象'
  return saveLocally(await addressOf(picture, '截图失败'))
}

function share(type: ShareType, target: ShareTarget, data?: ShareRecord, callback?: ShareCallback) {
  const send = (path: string) =>
    nativeShareManager.requestShareV2(type, target, { ...data, hdImageUri: path, imageUri: path }, (success) => {
      if (success) callback?.(true, { shareTarget: target, shareType: type })
    })
  savePicture(type, data).then(send, (reason) => fail(reason, callback))
}

export const nativeShareManager = {
  /** Hands everything to the host as it is. */
  requestShareV2(
    type: ShareType,
    target: ShareTarget,
    data?: ShareRecord,
    callback?: (success: boolean, message?: string) => void
  ) {
    NativeInterface.requireShare(type, target, data, callback)
  },
  shareCard: (data?: ShareRecord, callback?: ShareCallback) => share(WX_MINI, WX_FRIEND, data, callback),
  sharePosterWithImage: (target: ShareTarget, data?: ShareRecord, callback?: ShareCallback) =>
    share(IMAGE, target, data, callback),
  sharePosterWithMini: (data?: ShareRecord, callback?: ShareCallback) => share(IMAGE, WX_FRIEND, data, callback),
  /** Older hosts post nothing but pictures to the moments. */
  shareTimeLineWithCustom(type: ShareType | null | undefined, data?: ShareRecord, callback?: ShareCallback) {
    const offered = type && AbilityTable.checkAbility(AbilityId.WX_SHARE_HTML_OR_VIDEO)
    share(offered ? type : IMAGE, WX_TIMELINE, data, callback)
  },

  /** A success is reported, a failure of the host's save is only told to the user. */
  savePosterToAlbum(source: SharePicture | undefined, callback?: (success: boolean, reason?: string) => void) {
    if (!source) return fail('无效参数', callback)
    addressOf(source, '生成海报失败').then(
      (address) => saveIntoAlbum(address, callback),
      (reason) => fail(reason, callback)
    )
  }
}
