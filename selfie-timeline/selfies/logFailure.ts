import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'

/** The phone's errors name the picture that they are about, with its path or without. */
const pictureNames = /\S*(?:\/|\.jpe?g)\S*/gi

/** Why something failed, without the names of people's pictures */
export const reasonOf = (error: unknown) =>
  describeError(error).message.replace(pictureNames, '(a file)')

/** Reports the cause of an error whose own message is one for the person, else the error itself. */
export function logFailure(message: string, component: string, error: unknown) {
  const cause = error instanceof Error && error.cause ? error.cause : error
  Logger.error(message, component, new Error(reasonOf(cause)))
}
