/*
 * Lists the logs a simulated device holds, one line of text for each, or a muted hint when there
 * are none. The wording depends on eventName, which also decides which payload fields may be read.
 */
import type { SessionRelatedData } from '@qv/device-management-feature/operations/SessionRelatedData'
import { small } from '@qv/mobile-ui/tokens/typography'
import type { DeviceLog } from '@qv/platform/deviceEngine/logs'
import { Text } from 'react-native'
import { benchStyles } from './benchStyles'
import type { ControlsProps } from './DeviceControls'

/**
 * Called for logs other than eventName 1. The cast to a Partial lets a log without related data
 * fall through to plain 'Session'.
 */
function nameOf({ eventName, payload, relatedData }: DeviceLog) {
  if (eventName === 2) return payload.treatmentName
  const { routineName, stepIndex, stepCount } = (relatedData ?? {}) as Partial<SessionRelatedData>
  // stepIndex counts from 0 and the text from 1: index 0 with a count of 2 reads "step 1 of 2". A
  // missing index counts as 0.
  return routineName === undefined
    ? 'Session'
    : `${routineName}, step ${(stepIndex ?? 0) + 1} of ${stepCount}`
}

function describe(log: DeviceLog) {
  const { eventName, payload, sent } = log
  const about =
    eventName === 1
      ? `Head ${payload.tcsHeadId}, used for ${payload.totalUsageDurationSeconds} s in all`
      : `${nameOf(log)}, ${payload.completedDuration} of ${payload.programmedDuration} s`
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
