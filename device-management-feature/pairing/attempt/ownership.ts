import type { ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { findConnection } from '@qv/qde-engine/stores/connectionsStore'

/** Who else has paired the device on this phone, if anybody: their account number. */
export function findOtherOwner({ id }: ScannedDevice, accountNumber: string) {
  const owner = findConnection(id)?.device.userId
  return owner && owner !== accountNumber ? owner : undefined
}

/** Devices tell the hash of their owner's account number, or one of these. */
export const isNobodysHash = (hash: string) => /^(0{64}|[Ff]{64})$/.test(hash)

export const isSameHash = (one: string, other: string) => one.toUpperCase() === other.toUpperCase()
