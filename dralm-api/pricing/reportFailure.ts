import { describeError } from '@qv/services/logging/describeError'

/** The requests carry the person's token, so only what may be logged of an error is. */
export const reportFailure = (what: string, error: unknown) =>
  console.warn(what, describeError(error))
