import { small } from '@qv/mobile-ui/tokens/typography'
import type { DeviceLog } from '@qv/platform/deviceEngine/logs'
import { Text } from 'react-native'
import { benchStyles } from './benchStyles'
import type { ControlsProps } from './DeviceControls'

function describe({ eventName, payload, sent }: DeviceLog) {
  const about =
    eventName === 1
      ? `Head ${payload.tcsHeadId}, used for ${payload.totalUsageDurationSeconds} s in all`
      : `${eventName === 2 ? payload.treatmentName : 'Session'}, ${payload.completedDuration} of ${payload.programmedDuration} s`
  return `${about}: ${sent ? 'sent' : 'waits for the service'}`
}

/** The runs that the device remembers until the service has them. */
export function DeviceMemory({ device }: ControlsProps) {
  if (device.logs.length === 0)
    return (
      <Text style={[small, benchStyles.muted]}>Its runs lie here until the service has them.</Text>
    )
  return device.logs.map(log => (
    <Text key={log.id} style={small}>
      {describe(log)}
    </Text>
  ))
}
