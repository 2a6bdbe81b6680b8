import {
  AbstractStorage,
  injected,
  StorageInjector,
  type StorageKey,
  type StorageReadRequest,
  type StorageWriteRequest
} from '../inject/points'
import { StorageKeyEnums } from './storageKeys'
import { storageUtil } from './storageUtil'

const familyOf = (key: StorageKey) => (Array.isArray(key) ? key[0] : String(key).split('-')[0])

const isFamilyOf = (table: object, key: StorageKey) => Object.values(table).includes(familyOf(key))

function refuse(reason: string): never {
  injected.hint.toast('缓存错误')
  throw reason
}

/** Refuses to keep a key whose family the key table doesn't list: the table tells all that is on the device. */
export class StorageImpl extends AbstractStorage {
  static override get<Value = unknown>(request: StorageReadRequest): Promise<Value | undefined> {
    if (!request?.invalidFunc) return Promise.reject('缺少缓存无效(过期或不存在)时自动调用的函数')
    const { key, invalidFunc, returnInvalid, ...options } = request
    return storageUtil.load<Value>(key, invalidFunc, { ...options, syncInBackground: returnInvalid ?? false })
  }

  /** Throws at once when the caller is wrong; the result fails when the device is. */
  static override set(request: StorageWriteRequest) {
    if (!request) refuse('缺少参数')
    const { key, content, during } = request
    if (during === null) {
      if (!isFamilyOf(StorageKeyEnums.PERMANENT, key))
        refuse('永久存储需要把枚举key配置在StorageKeyEnums.PERMANENT对象里')
    } else if (!isFamilyOf(StorageKeyEnums, key)) refuse('枚举对象找不到对应的key')
    return storageUtil.save(key, content, during)
  }

  static override cache({ key, content }: Omit<StorageWriteRequest, 'during'>) {
    return storageUtil.cache(key, content)
  }

  static override remove(key: StorageKey) {
    return storageUtil.remove(key)
  }
}

StorageInjector.inject(StorageImpl)
