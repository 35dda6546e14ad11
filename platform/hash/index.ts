import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto'

/** The SHA-256 of a text, as 64 hexadecimal characters. */
export const sha256 = (text: string): Promise<string> =>
  digestStringAsync(CryptoDigestAlgorithm.SHA256, text)
