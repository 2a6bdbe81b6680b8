/*
 * Compares digests and ciphers with fixed texts, and has Node's own crypto verify the signatures.
 * One key pair, made when the module loads, serves all signature tests: CryptoUtil signs with the
 * private half, Node checks with the public one. Ids are random, so only their length and
 * characters are tested.
 */
import { createVerify, generateKeyPairSync } from 'node:crypto'
import { expect, test } from 'vitest'
import { CryptoUtil } from './CryptoUtil'

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })
const pem = privateKey.export({ type: 'pkcs8', format: 'pem' }).toString()

// Written down from OpenSSL.
test.each([
  ['12345678', 'nxp07BYIQ9eXRiCr717ySg=='],
  ['1234567', 'bBV/aOi5xJ8='],
  ['你好 a=1&b=2', 'WsITiTUqEdplO6dYpAwWUQ=='],
  ['', '']
])('%j is encrypted as the services do it', (text, expected) =>
  expect(CryptoUtil.encryptDESModeECB(text, '8bytekey')).toBe(expected)
)

test('the digest of a text', () => {
  expect(CryptoUtil.encryptMd5('你好, shop')).toBe('4a85c81da64a5ce3834e86688faef0a8')
  expect(CryptoUtil.encryptMd5('你好, shop', true)).toBe('4A85C81DA64A5CE3834E86688FAEF0A8')
  expect(CryptoUtil.encryptMd5('')).toBe('')
})

test.each([
  ['PEM', pem],
  ['bare Base64', pem.replace(/-.*-|\n/g, '')],
  ['the older form', privateKey.export({ type: 'pkcs1', format: 'pem' }).toString()]
])('a text is signed with a key in %s', async (_name, priK) => {
  // The key is new in each run, so the signature is verified instead of compared with a fixed
  // text.
  const signature = await CryptoUtil.encryptSHA256withRSA({ priK, str: '签名' })
  expect(createVerify('sha256').update('签名').verify(publicKey, String(signature), 'base64')).toBe(true)
})

test("the host's own signature comes first, and without any there is none", async () => {
  // Called without its class, which works because the method doesn't use `this`.
  const sign = CryptoUtil.encryptSHA256withRSA
  expect(await sign({ priK: pem, str: 'a', signatureResult: { SignData: 'host' } })).toBe('host')
  expect(await sign({ str: 'a', signatureResult: '{"SignData":"host"}' })).toBe('host')
  // The empty text is refused before the key is looked at.
  expect(await sign({ priK: pem, str: '' })).toBeNull()
  expect(await sign({ str: 'a', signatureResult: null })).toBeNull()
  // An unreadable key rejects the promise, unlike a missing one, which gives null.
  await expect(sign({ priK: 'no key', str: 'a' })).rejects.toThrow()
})

test('an id has the length asked for', () => {
  expect(CryptoUtil.getUUID()).toMatch(/^[\dA-Za-z]{32}$/)
  expect(CryptoUtil.getUUID(8)).toHaveLength(8)
})
