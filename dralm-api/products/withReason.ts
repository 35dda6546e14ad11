import { ServerError } from '@apollo/client/errors'

function reasonIn(answer: string): string | undefined {
  try {
    const { errors } = JSON.parse(answer) as { errors?: { message?: string }[] }
    return errors?.flatMap(({ message }) => message ?? []).join('; ')
  } catch {
    return undefined
  }
}

/**
 * The same error, with what the service says of its refusal as the `cause`, which logs tell too. By
 * itself it names the status alone, and a misspelt field looks like a product that is not there.
 */
export function withReason(error: unknown): unknown {
  const reason = ServerError.is(error) && reasonIn(error.bodyText)
  return reason ? Object.assign(error as ServerError, { cause: new Error(reason) }) : error
}
