import { DES, ECB, MD5, Pkcs7, Utf8 } from 'crypto-es'
import type { HostRecord } from '../../toolkit/hostModules'
import { signWithRsa } from '../../toolkit/rsa'
import { VerifyUtil } from './VerifyUtil'
import { readJson } from './values'

const ID_CHARACTERS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz'

interface SignatureRequest {
  /** The host's private key. */
  priK?: string | null
  str?: string | null
  /** What the host answered when it was asked to sign the text itself. */
  signatureResult?: HostRecord<{ SignData?: string }> | null
}

/** Digests, ciphers and signatures. The keys come from the callers. */
export class CryptoUtil {
  static encryptMd5(text?: string | null, upperCase = false) {
    if (!text) return ''
    const digest = MD5(text).toString()
    return upperCase ? digest.toUpperCase() : digest
  }

  /** An old cipher, but the one that the services check. The answer is Base64. */
  static encryptDESModeECB(text: string | null | undefined, key: string) {
    if (!text) return ''
    return DES.encrypt(text, Utf8.parse(key), { mode: ECB, padding: Pkcs7 }).toString()
  }

  /** A random id, neither a standard UUID nor hard to guess. */
  static getUUID(length = 32) {
    const draw = () => ID_CHARACTERS[Math.floor(Math.random() * ID_CHARACTERS.length)]
    return Array.from({ length }, draw).join('')
  }

  static async encryptSHA256withRSA({ priK, str, signatureResult }: SignatureRequest) {
    if (!VerifyUtil.isValid(str)) return null
    if (VerifyUtil.isValid(signatureResult)) return readJson<{ SignData?: string }>(signatureResult)?.SignData ?? null
    return priK ? signWithRsa(str, priK) : null
  }
}
