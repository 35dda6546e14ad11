/*
 * Narrows the stored devices to those whose live connection is valid, names the signed-in account
 * as owner and has a type and subtype allowed in the current country. Stored records supply the
 * list, and live records decide who stays in it.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { validateDeviceSubType } from '@qv/qde-engine/bridge/deviceNaming'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useMemo } from 'react'

/** The signed-in person's devices that the current market knows. */
export function useGetDevicesByMarket(): Device[] {
  const devices = useDeviceStore(s => s.devices)
  const user = useAuthStore(s => s.user)
  // A flag that is not set counts as false, which leaves out Corvessa devices.
  const withBodyDevices = useMarketFlagsStore(
    s => s.flags.enableDeviceManagementBodyKexiMarkets ?? false,
  )
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  return useMemo(() => {
    const accountNumber = user?.user_profile?.sapId
    // Without an account number there is nothing to compare owners with, so the list is empty.
    if (!accountNumber) return []
    // Read as a snapshot: the list is worked out anew when one of the memo's dependencies changes.
    const { getDeviceConnection } = useConnectionsStateStore.getState()
    return devices.filter(({ serialNumber }) => {
      const connection = getDeviceConnection(serialNumber)
      if (!connection || connection.isNotValid) return false
      const { type, subType, userId } = connection.device
      return (
        (withBodyDevices || type !== DeviceType.Corvessa) &&
        userId === accountNumber &&
        validateDeviceSubType(type, subType, country)
      )
    })
  }, [devices, user, withBodyDevices, country])
}
