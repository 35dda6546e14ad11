import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { onHandOver } from './runResults'

/**
 * Calls `ask` when the service has new logs of such devices while the screen is in front. A screen
 * that is not in front asks when it comes back, since its results have expired.
 */
export function useHandOver(type: DeviceType, ask: () => void) {
  const navigation = useNavigation()
  const hear = useEffectEvent((told: DeviceType) => {
    if (told === type && navigation.isFocused()) ask()
  })
  useEffect(() => onHandOver(told => hear(told)), [])
}
