/*
 * Shows what is going on with one device, read from four engine stores by its id. Each part
 * appears only while its store has an entry, so nothing at all is drawn for an idle device. A
 * session moves from a progress bar to a summary once it has a log, and the live curve is added
 * while the session is active and has data.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { paragraphBold, small } from '@qv/mobile-ui/tokens/typography'
import {
  CorvessaSessionState,
  SerumMeterState,
  TreatmentState,
  useActiveSessionsStateStore,
  useActiveTreatmentsStateStore,
  useFirmwareStateStore,
  useVanticStateStore,
} from '@qv/qde-engine'
import { StyleSheet, Text, View } from 'react-native'
import { benchStyles } from './benchStyles'
import { LiveCurve } from './LiveCurve'
import { readableName } from './readableName'

const maxMicroampere = 600

/**
 * Looks the name up backwards, from value to key; a missing or unlisted value reads as "Unknown".
 */
const nameOf = (table: Record<string, number>, value: number | undefined) =>
  readableName(Object.keys(table).find(it => table[it] === value) ?? 'Unknown')

/**
 * 125 seconds become "2:05", and a missing time becomes "0:00".
 */
const clock = (seconds = 0) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`

function Progress({ title, detail, part }: { title: string; detail: string; part: number }) {
  // Capped at the full width, so a run that lasts longer than planned, say a part of 1.2, still
  // gives 100%.
  const width = `${Math.min(1, part) * 100}%` as const
  return (
    <View style={styles.progress}>
      <View style={benchStyles.between}>
        <Text style={paragraphBold}>{title}</Text>
        <Text style={small}>{detail}</Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, { width }]} />
      </View>
    </View>
  )
}

/** What the stores say of the device's treatment, session, live data and new firmware. */
export function DeviceActivity({ id }: { id: string }) {
  const treatment = useActiveTreatmentsStateStore(s => s.treatmentStates.get(id))
  const session = useActiveSessionsStateStore(s => s.sessionStates.get(id))
  const live = useVanticStateStore(s => s.vanticDataMap.get(id))
  const firmware = useFirmwareStateStore(s => s.firmwareStatuses.get(id))
  // Zero stands for an unknown length. The bar then stays empty, as dividing by it would give no
  // usable width; the session's bar avoids the same by dividing by 1.
  const total = treatment?.treatment?.totalTreatmentTime ?? 0
  // The log decides between the two session views: without it the bar is drawn, with it the
  // summary, never both.
  const log = session?.sessionLog
  return (
    <>
      {treatment && (
        <Progress
          title={`Treatment: ${nameOf(TreatmentState, treatment.treatmentState)}`}
          detail={`Zone ${(treatment.activeZoneIndex ?? 0) + 1}, ${clock(treatment.treatmentTimeElapsed)} of ${clock(total)}`}
          part={total ? (treatment.treatmentTimeElapsed ?? 0) / total : 0}
        />
      )}
      {session && !log && (
        <Progress
          title={`Session: ${nameOf(CorvessaSessionState, session.sessionState)}`}
          detail={`${clock(session.sessionTimeElapsed)} of ${clock(session.sessionDuration)}`}
          part={(session.sessionTimeElapsed ?? 0) / (session.sessionDuration || 1)}
        />
      )}
      {log && (
        <Text style={small}>
          {`Last session: ${clock(log.completedDuration)} of ${clock(log.programmedDuration)}, ${log.averageCurrent} µA on average, comfort alerts: ${log.cccEventCount}`}
        </Text>
      )}
      {session?.sessionActive && live && (
        <View>
          <LiveCurve values={live.uAData} max={maxMicroampere} />
          <Text style={small}>
            {`${Math.round(live.averageMicroCurrent)} µA · serum meter: ${nameOf(SerumMeterState, live.serumMeterState)}${live.lowSerumDetected ? ', low' : ''} · warnings: ${live.serumWarningCount}`}
          </Text>
        </View>
      )}
      {firmware && (
        <Progress
          title="New firmware"
          detail={`${Math.round(firmware.percentComplete)} %`}
          part={firmware.percentComplete / 100}
        />
      )}
    </>
  )
}

/**
 * The track clips the bar, which has no rounding of its own, to its rounded ends.
 */
const styles = StyleSheet.create({
  progress: { gap: 6 },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.neutral300 },
  bar: { height: 6, backgroundColor: colors.accentB600 },
})
