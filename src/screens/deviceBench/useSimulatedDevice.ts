import type { Device } from '@qv/platform/deviceEngine/device'
import { findSimulated, onSimulatedChange } from '@qv/platform/deviceEngine/simulator'
import { useSyncExternalStore } from 'react'

function follow(listener: () => void) {
  const subscription = onSimulatedChange(listener)
  return () => subscription.remove()
}

/** The device itself, as somebody sees it who has it in the hand. */
export const useSimulatedDevice = (id: string): Device | undefined =>
  useSyncExternalStore(follow, () => findSimulated(id))
