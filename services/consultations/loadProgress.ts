import { describeError } from '../logging/describeError'
import { Logger } from '../logging/Logger'
import { HttpService, type ProgressMap } from './HttpService'
import { skinProfile } from './progress'

/**
 * How far a person has come in each consultation. `component` names the screen in the logs, which
 * tell of a failure already.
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
    if ('isServiceError' in answer) throw new Error(answer.errorMsg)
    const map = answer.profilePercentageProgress ?? {}
    if (!map[skinProfile]) warn(`The answer has no "${skinProfile}"`)
    return map
  } catch (error) {
    warn(describeError(error).message)
    throw error
  }
}
