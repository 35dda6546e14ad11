import { isRecord } from '../isRecord'
import { describeError } from '../logging/describeError'
import { Logger } from '../logging/Logger'
import { HttpService, type ProgressMap } from './HttpService'
import { skinProfile } from './progress'

/**
 * How far a person has come in each consultation. An answer without that says nothing, and fails.
 * `component` names the screen in the logs, which tell of a failure already.
 */
export async function loadProgress(sapId: string, component: string): Promise<ProgressMap> {
  const warn = (error: string) =>
    Logger.warn('Failed to get profile consultation information due to error', {
      error,
      userId: sapId,
      component,
    })
  try {
    const answer = await HttpService.invokeRESTApi({
      apiName: 'getUserProfile',
      urlParam: { sapId },
    })
    // Who has begun nothing yet may have no profile.
    if ('isServiceError' in answer && answer.statusCode === 404) return {}
    if ('isServiceError' in answer) throw new Error(answer.errorMsg)
    const map = answer.profilePercentageProgress
    if (!isRecord(map)) throw new Error('The answer has no progress')
    if (!map[skinProfile]) warn(`The answer has no "${skinProfile}"`)
    return map
  } catch (error) {
    warn(describeError(error).message)
    throw error
  }
}
