import { getRandomValues, randomUUID } from 'expo-crypto'

/** A random UUID of version 4. */
export const randomUuid = (): string => randomUUID()

/** Gives libraries the random source that browsers have and phones lack. */
export function installRandomSource() {
  globalThis.crypto ??= {} as Crypto
  globalThis.crypto.getRandomValues ??= getRandomValues as Crypto['getRandomValues']
  globalThis.crypto.randomUUID ??= randomUUID as Crypto['randomUUID']
}
