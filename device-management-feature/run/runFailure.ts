/*
 * Sorts any thrown value into one of four kinds of failure, with 'other' for whatever matches none
 * of the three known error classes.
 */
import { DMAccessTokenError } from '../accessToken'
import { DMNotConnectedError } from '../operations/connectedDevice'
import { DMInvalidHeadError } from '../operations/heads'
import type { CommandFailure } from './treatmentRun'

export function runFailure(error: unknown): CommandFailure {
  if (error instanceof DMNotConnectedError) return 'not connected'
  if (error instanceof DMInvalidHeadError) return 'wrong head'
  return error instanceof DMAccessTokenError ? 'no account' : 'other'
}
