import type { Device } from '@qv/device-records/devices/Device'
import type { CorvessaKexiScoreData, KexiScoreHistory } from './scoreStores'

/** Which score is explained: of a treatment with a regular or an accent head, or of the body device's week */
export const KexiScoreInfoType = { regular: 0, accent: 1, corvessa: 2 } as const
export type KexiScoreInfoType = (typeof KexiScoreInfoType)[keyof typeof KexiScoreInfoType]

export type KexiScoreInfoParams = { device: Device; kexiScoreInfoType?: KexiScoreInfoType }

export type KexiScoreDetailsParams = {
  device: Device
  /** Of a facial device */
  kexiScoreHistoryData?: KexiScoreHistory
  /** Of a body device */
  corvessaKexiScoreData?: CorvessaKexiScoreData
  /** The score could not be asked for. */
  forceNoKexiScore?: boolean
}
