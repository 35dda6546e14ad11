import { getRandomValues } from 'expo-crypto'

/** A random UUID of version 4. Browsers make them only for pages of "localhost" or over https. */
export function randomUuid() {
  const bytes = getRandomValues(new Uint8Array(16))
  const hex = [...bytes].map(byte => byte.toString(16).padStart(2, '0')).join('')
  const variant = '89ab'[Number(bytes[8]) % 4]
  return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-${variant}${hex.slice(17, 20)}-${hex.slice(20)}` as const
}

/** Gives libraries the random source that browsers have and phones lack. */
export function installRandomSource() {
  globalThis.crypto ??= {} as Crypto
  globalThis.crypto.getRandomValues ??= getRandomValues as Crypto['getRandomValues']
  globalThis.crypto.randomUUID ??= randomUuid as Crypto['randomUUID']
}
