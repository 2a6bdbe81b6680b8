const SHA256_WITH_RSA = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' }

// What stands before the key of the older form (PKCS #1) in the form that the browser reads (PKCS #8): version, "RSA".
const RSA_PREFIX = [
  0x02, 0x01, 0x00, 0x30, 0x0d, 0x06, 0x09, 0x2a, 0x86, 0x48, 0x86, 0xf7, 0x0d, 0x01, 0x01, 0x01, 0x05, 0x00
]

const INTEGER = 0x02

/** Prefixes bytes with their kind and length; keys are always longer than 255 bytes. */
const wrap = (kind: number, bytes: number[]) => [kind, 0x82, bytes.length >> 8, bytes.length & 255, ...bytes]

/** Reads a private key: PEM or its bare Base64, in either form. */
function readPrivateKey(text: string) {
  const base64 = text.replace(/-----[^-]+-----/g, '').replace(/\s/g, '')
  const bytes = Array.from(atob(base64), (character) => character.charCodeAt(0))
  // Both forms start with a sequence (4 bytes) and a version (3 bytes); the older one goes on with the key's numbers.
  const isOlderForm = bytes[7] === INTEGER
  return new Uint8Array(isOlderForm ? wrap(0x30, [...RSA_PREFIX, ...wrap(0x04, bytes)]) : bytes)
}

/** The signature of a text as Base64. Fails for an unreadable key, and where the page isn't served safely. */
export async function signWithRsa(text: string, privateKey: string) {
  const key = await crypto.subtle.importKey('pkcs8', readPrivateKey(privateKey), SHA256_WITH_RSA, false, ['sign'])
  const signature = await crypto.subtle.sign(SHA256_WITH_RSA.name, key, new TextEncoder().encode(text))
  return btoa(String.fromCharCode(...new Uint8Array(signature)))
}
