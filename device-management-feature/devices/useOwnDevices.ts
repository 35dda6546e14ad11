/*
 * Picks the stored devices whose live record names the signed-in account, once as a plain read and
 * once as a hook that follows changes. Both share one test of ownership.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useShallow } from 'zustand/react/shallow'

/**
 * The check for an account comes first: signed out, a device without a connection would otherwise
 * match, as undefined equals undefined.
 */
const isOwn = (
  { serialNumber }: Device,
  accountNumber: string | undefined,
  { getDeviceConnection } = useConnectionsStateStore.getState(),
) => Boolean(accountNumber) && getDeviceConnection(serialNumber)?.device.userId === accountNumber

/** For event handlers, which need no updates */
export function getOwnDevices(): Device[] {
  const accountNumber = useAuthStore.getState().user?.user_profile?.sapId
  return useDeviceStore.getState().devices.filter(it => isOwn(it, accountNumber))
}

/** The paired devices that name the signed-in person's account as their owner */
export function useOwnDevices(): Device[] {
  const devices = useDeviceStore(s => s.devices)
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  // The filter builds a new array on each run; the shallow comparison keeps an equal list from
  // counting as a change.
  return useConnectionsStateStore(
    useShallow(s => devices.filter(it => isOwn(it, accountNumber, s))),
  )
}
