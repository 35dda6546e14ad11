import { useMarketFlagsStore } from '@pelto/services/configuration/marketFlags'
import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { validateDeviceSubType } from '@qv/qde-engine/bridge/deviceNaming'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useMemo } from 'react'
import type { Device } from './Device'
import { useDeviceStore } from './deviceStore'

/** The signed-in person's devices that the current market knows. */
export function useGetDevicesByMarket(): Device[] {
  const devices = useDeviceStore(s => s.devices)
  const user = useAuthStore(s => s.user)
  const withBodyDevices = useMarketFlagsStore(
    s => s.flags.enableDeviceManagementBodyKexiMarkets ?? false,
  )
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  return useMemo(() => {
    const accountNumber = user?.user_profile?.sapId
    if (!accountNumber) return []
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
