/*
 * Makes, keeps and uses an ECDSA key pair through Web Crypto. The private key is stored as JWK
 * text and read back for each signature; the public key and the signatures leave as base64.
 */
import { secureStorage } from '../secureStorage'

const storageKey = 'biometricKey'
const kind = { name: 'ECDSA', namedCurve: 'P-256' }

const base64 = (bytes: ArrayBuffer) => btoa(String.fromCharCode(...new Uint8Array(bytes)))

/** A browser keeps no key behind a sensor, so the key lies where the app's secrets lie. */
export const browserKeys = {
  async create() {
    // The pair must be extractable (true), or the private key could not be exported for storage.
    const { publicKey, privateKey } = await crypto.subtle.generateKey(kind, true, [
      'sign',
      'verify',
    ])
    const kept = await crypto.subtle.exportKey('jwk', privateKey)
    // Takes the place of an earlier key, whose public half no longer fits new signatures.
    await secureStorage.setItem(storageKey, JSON.stringify(kept))
    return base64(await crypto.subtle.exportKey('spki', publicKey))
  },
  exist: async () => (await secureStorage.getItem(storageKey)) !== null,
  async sign(payload: string) {
    const kept = await secureStorage.getItem(storageKey)
    if (kept === null) throw new Error('There is no key to sign with; create one first')
    const key = await crypto.subtle.importKey('jwk', JSON.parse(kept), kind, false, ['sign'])
    const data = new TextEncoder().encode(payload)
    // Web Crypto gives the bare 64 bytes of r and s, not a DER structure.
    return base64(await crypto.subtle.sign({ ...kind, hash: 'SHA-256' }, key, data))
  },
}
