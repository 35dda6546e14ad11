import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { onHandOver } from './runResults'

/**
 * Calls `ask` when the service has heard of runs with such a device while the screen is in front. One
 * that is not asks once it comes back, since its results are old by then.
 */
export function useHandOver(type: DeviceType, ask: () => void) {
  const navigation = useNavigation()
  const hear = useEffectEvent((told: DeviceType) => {
    if (told === type && navigation.isFocused()) ask()
  })
  useEffect(() => onHandOver(told => hear(told)), [])
}
