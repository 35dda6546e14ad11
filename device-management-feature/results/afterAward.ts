import { type EarnedAwardParams, EMPTY_VANTIC_METRICS_DATA } from './resultRoutes'

/** The page that tells of the use which has earned the award, or nothing without a record of it. */
export function afterAward({
  device,
  treatmentLog,
  routine,
  routineLog,
  sessionLog,
  vanticMetricsData = EMPTY_VANTIC_METRICS_DATA,
  kexiScoreQueryFailed,
  isSampleRoutine,
}: EarnedAwardParams) {
  if (treatmentLog)
    return { name: 'TREATMENT_COMPLETE', params: { device, treatmentLog, kexiScoreQueryFailed } }
  if (routine && routineLog)
    return {
      name: 'ROUTINE_COMPLETE',
      params: {
        device,
        routine,
        routineLog,
        vanticMetricsData,
        kexiScoreQueryFailed,
        isSampleRoutine,
      },
    }
  if (sessionLog)
    return {
      name: 'CORVESSA_LUMBRA_SESSION_COMPLETE',
      params: { device, sessionLog, vanticMetricsData, kexiScoreQueryFailed },
    }
}
