const SHA256_WITH_RSA = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' }

const base64 = (bytes: ArrayBuffer) => btoa(String.fromCharCode(...new Uint8Array(bytes)))

export interface Signer {
  privateKey?: string
  sign(text: string): Promise<{ SignData: string } | null>
}

/**
 * The host's signing key, made anew at each start, and so a short one: a longer takes a tenth of a second. Browsers have
 * no cryptography on plain http, except on localhost.
 */
export async function createSigner(): Promise<Signer> {
  if (!crypto.subtle) return { sign: async () => null }
  const { privateKey } = await crypto.subtle.generateKey(
    { ...SHA256_WITH_RSA, modulusLength: 1024, publicExponent: new Uint8Array([1, 0, 1]) },
    true,
    ['sign', 'verify']
  )
  return {
    privateKey: base64(await crypto.subtle.exportKey('pkcs8', privateKey)),
    async sign(text) {
      const signature = await crypto.subtle.sign(SHA256_WITH_RSA.name, privateKey, new TextEncoder().encode(text))
      return { SignData: base64(signature) }
    }
  }
}
