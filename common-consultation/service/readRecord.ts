import { askService } from './askService'
import { type ConsultationServiceError, toServiceError } from './ConsultationServiceError'
import type { ApiName } from './getServiceConfig'
import { Utils } from './Utils'

/** How a consultation keeps what its service holds of a person */
export type SavedRecord = {
  apiName: ApiName
  /** An empty answer says that there is nothing. Otherwise it says nothing. */
  mayBeEmpty?: boolean
  /** What is kept of it by now */
  held: () => unknown
  keep: (answer: object) => void
  /** The service has nothing of them, or nothing any more. */
  clear: () => void
  fail: (error: ConsultationServiceError) => void
}

/** Who has nothing yet gets a 404. */
export const hasNothing = (error: ConsultationServiceError) => error.statusCode === 404

/**
 * Takes what the service holds of a person by now. Gives the error where it tells nothing, or that there
 * is nothing.
 */
export async function readRecord(
  record: SavedRecord,
  sapId: string,
  isWanted = () => true,
): Promise<ConsultationServiceError | undefined> {
  const before = record.held()
  const outcome = await askService({ apiName: record.apiName, urlParam: { sapId } })
  if (!isWanted() || outcome.status === 'left') return undefined
  // The answer may lack what was saved while it was on its way.
  if (record.held() !== before) return readRecord(record, sapId, isWanted)
  if (outcome.status === 'failed') {
    if (hasNothing(outcome.error)) record.clear()
    return outcome.error
  }
  if (Utils.isEmpty(outcome.answer) && !record.mayBeEmpty) return toServiceError()
  record.keep(outcome.answer)
}
