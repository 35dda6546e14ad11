import type { Award } from '@qv/achievements-feature/records/Award'
import { type AwardData, mapAwardDataToAward } from '@qv/achievements-feature/records/awardData'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { ResponseCode } from '@qv/device-records/service/responseCodes'
import { toRunData } from './runData'

/** What has no name is nothing that one could congratulate on. */
const readAward = (data: AwardData | undefined, code: string) =>
  code === ResponseCode.NoRecordsFound || !data?.name ? undefined : mapAwardDataToAward(data)

/** What the last facial treatment has earned the person, if anything. */
export const getJustAchievedAward = (
  headId: string,
  language: string,
): Promise<Award | undefined> =>
  askConnectedDevices('getJustAchievedAward', {
    language,
    body: { head_id: headId },
    read: readAward,
  })

/** What a run of the body device has earned them. */
export async function getCorvessaJustAchievedAward(
  language: string,
  runUuid: string,
  routineLog: RoutineLog | undefined,
  sessionLog: SessionLog | undefined,
): Promise<Award | undefined> {
  const body = toRunData(runUuid, routineLog, sessionLog)
  if (!body) throw new Error('Missing log data')
  return askConnectedDevices('getCorvessaJustAchievedAward', { language, body, read: readAward })
}
