import { isRecord } from '@qv/services/isRecord'
import { currentSession } from '@qv/services/signIn/session'
import { type ConsultationServiceError, toServiceError } from './ConsultationServiceError'
import { Service, type ServiceRequest } from './Service'

/** An answer of which nothing came is an empty record. */
export type ServiceOutcome<Answer> =
  | { status: 'answered'; answer: Answer }
  | { status: 'failed'; error: ConsultationServiceError }
  /** The person whom it was for has left: there is nothing to keep, and nobody to tell. */
  | { status: 'left' }

/** How every consultation speaks to its services, see the README. It never rejects. */
export async function askService<Answer extends object>(
  request: ServiceRequest,
): Promise<ServiceOutcome<Partial<Answer>>> {
  const { isCurrent } = currentSession()
  const given = await Service.invokeRESTApi(request).catch(() => toServiceError())
  if (!isCurrent()) return { status: 'left' }
  if (isServiceError(given)) return { status: 'failed', error: given }
  return { status: 'answered', answer: (isRecord(given) ? given : {}) as Partial<Answer> }
}

const isServiceError = (given: unknown): given is ConsultationServiceError =>
  isRecord(given) && given.isAxiosError === true
