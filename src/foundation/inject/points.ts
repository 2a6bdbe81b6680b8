import type { ReplyOf } from '../net/results'
import type { EnvInfo, FetchRequest, LoginCheckOptions, LoginResult } from '../types'

/**
 * The business logic reaches its services through these slots, so that another build can plug in its own. A slot is
 * empty until the start-up fills it: every caller tests the answer and has a fallback. What is injected is the class
 * itself, whose operations are static; only the login point holds an instance.
 */
function injectionPoint<Implementation>() {
  let held: Implementation | undefined
  return [
    {
      inject(implementation: Implementation) {
        held = implementation
      }
    },
    { getInstance: () => held }
  ] as const
}

export class AbstractEnv {
  static get(): EnvInfo | undefined {
    return undefined
  }
  static isDev(): boolean | undefined {
    return undefined
  }
}

export class AbstractHttp {
  /** An implementation makes the endpoint a whole address with `addressOf`. */
  static async fetch<Url extends string>(_request: FetchRequest<Url>): Promise<ReplyOf<Url> | undefined> {
    return undefined
  }
}

/** A text, a number, or a list of parts of which the first names the family. */
export type StorageKey = string | number | (string | number)[]

export interface StorageReadRequest {
  key: StorageKey
  /** Gives a fresh value for a missing or expired entry. */
  invalidFunc: () => unknown
  /** Answer an expired value at once and refresh it behind. */
  returnInvalid?: boolean
  /** Fail where the device doesn't answer: what wasn't read must not be written over. */
  mustRead?: boolean
}

export interface StorageWriteRequest {
  key: StorageKey
  content: unknown
  /** Milliseconds. Absent: 30 days; null: for ever. */
  during?: number | null
}

export class AbstractStorage {
  static async get<Value = unknown>(_request: StorageReadRequest): Promise<Value | undefined> {
    return undefined
  }
  static async set(_request: StorageWriteRequest): Promise<void> {}
  static async cache(_request: Omit<StorageWriteRequest, 'during'>): Promise<void> {}
  static async remove(_key: StorageKey): Promise<void> {}
  static async removeAll(): Promise<void> {}
}

export class AbstractLogin {
  checkLogin(_options?: LoginCheckOptions) {}
  checkLogout(_options?: LoginCheckOptions) {}
}

export interface PickedImage {
  width?: number
  height?: number
  type: string
  filePath: string
}

export interface ImageChooseRequest {
  succCallBack?: (images: PickedImage[]) => void
  failCallBack?: () => void
  overLimitCallBack?: () => void
  /** Megabytes. */
  maxSize?: number
  /** Options of the picker, over the shop's own. */
  others?: Record<string, unknown>
}

export interface ImageUploadRequest {
  busiType: string
  imgList: PickedImage[]
  succCallBack?: (uploaded: unknown[]) => void
  failCallBack?: () => void
}

export class AbstractImageUpload {
  static choose(_request: ImageChooseRequest) {}
  static async upload(_request: ImageUploadRequest): Promise<void> {}
}

export class AbstractHint {
  static toast(_text: string, _options?: object) {}
}

export class AbstractShare {
  static async set(): Promise<{ sharedBy: LoginResult['userInfo']['userCode']; sharedUserId?: string } | undefined> {
    return undefined
  }
}

/** Alipay's signed order, or WeChat's signature of the other five. */
export interface PaySignature {
  sign?: string
  partnerid?: string
  prepayid?: string
  noncestr?: string
  timestamp?: string
  packageStr?: string
}

export interface PayRequest extends PaySignature {
  type: string
  successCB?: (answer: unknown) => void
  failCB?: (answer: unknown) => void
}

export class AbstractPay {
  static pay(_request: PayRequest) {}
}

export const [EnvInjector, EnvInstanceGetter] = injectionPoint<typeof AbstractEnv>()
export const [HttpInjector, HttpInstanceGetter] = injectionPoint<typeof AbstractHttp>()
export const [StorageInjector, StorageInstanceGetter] = injectionPoint<typeof AbstractStorage>()
export const [LoginInjector, LoginInstanceGetter] = injectionPoint<AbstractLogin>()
export const [ImageUploadInjector, ImageUploadInstanceGetter] = injectionPoint<typeof AbstractImageUpload>()
export const [HintInjector, HintInstanceGetter] = injectionPoint<typeof AbstractHint>()
export const [ShareInjector, ShareInstanceGetter] = injectionPoint<typeof AbstractShare>()
export const [PayInjector, PayInstanceGetter] = injectionPoint<typeof AbstractPay>()

/**
 * How the services are called: `await injected.http.fetch(request)`. For an empty slot its base stands in, which does
 * nothing and answers nothing. Only a caller that must know of an empty slot beforehand asks the getter.
 */
export const injected = {
  get env() {
    return EnvInstanceGetter.getInstance() ?? AbstractEnv
  },
  get http() {
    return HttpInstanceGetter.getInstance() ?? AbstractHttp
  },
  get storage() {
    return StorageInstanceGetter.getInstance() ?? AbstractStorage
  },
  get hint() {
    return HintInstanceGetter.getInstance() ?? AbstractHint
  }
}
