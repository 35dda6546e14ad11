/*
 * Offers buttons that open the achievements and challenges screens for the kind of device it is
 * given. The type comes from the device itself and the subtype from its live counterpart; all the
 * buttons pass the same pair on.
 */
import {
  useAchievementsRouteStore,
  useActiveChallengeRouteStore,
} from '@qv/achievements-feature/navigation/routeStores'
import type { Device } from '@qv/device-management-feature'
import { getLiveDevice } from '@qv/device-management-feature/devices/state/useLiveDevice'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { useNavigation } from '@react-navigation/native'
import { ChoiceRow } from './ChoiceRow'

type Props = { device: Device; onError: (message?: string) => void }

/** The app's own screens for the use of a kind of device and what it has earned */
export function AchievementScreens({ device, onError }: Props) {
  const navigation = useNavigation()
  // Without a live device, or with one that has no subtype, the screens still open, with
  // `Undefined` as the subtype.
  const deviceSubType = getLiveDevice(device)?.subType ?? DeviceSubType.Undefined
  const params = { deviceType: device.deviceType, deviceSubType }

  const openUsage = () => useAchievementsRouteStore.open(navigation, params)
  // Both challenge buttons use one route store and differ only in the screen name they pass.
  const openChallenges = (first: 'ACTIVE_CHALLENGE_EDIT' | 'ACTIVE_CHALLENGE_MANAGEMENT') =>
    useActiveChallengeRouteStore.open(navigation, first, params)

  return (
    <ChoiceRow
      label="Achievements"
      choices={[
        { label: 'Usage', run: openUsage },
        { label: 'Challenges', run: () => openChallenges('ACTIVE_CHALLENGE_MANAGEMENT') },
        { label: 'Edit challenges', run: () => openChallenges('ACTIVE_CHALLENGE_EDIT') },
      ]}
      onError={onError}
    />
  )
}
