import { createTurns } from '@qv/services/createTurns'
import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'
import { describeError } from '@qv/services/logging/describeError'
import { ERRORTYPES, isErrorType } from './errorKinds'

/** The last failure; one record for the whole app */
type StoredError = {
  type: ERRORTYPES
  /** Never the failure as it came: a request in it may hold a token. */
  error: { name?: string; message: string; status?: number } | null
}

const key = 'error'

/** What one screen asks to store must not come between what another reads and writes. */
const inTurn = createTurns()

const readType = async (): Promise<ERRORTYPES> => {
  const stored = await readJsonItem<Partial<StoredError> | null>(key, null).catch(() => null)
  return isErrorType(stored?.type) ? stored.type : ERRORTYPES.NOERROR
}

/** What cannot be stored leaves the record as it is. */
const write = (type: ERRORTYPES, error: unknown) => {
  const { name, message, status } = describeError(error)
  const record: StoredError = { type, error: error ? { name, message, status } : null }
  return writeJsonItem(key, record).catch(() => {})
}

const store = (type: ERRORTYPES, error: unknown = type && new Error(type)) =>
  inTurn(() => write(type, error))

const typesByStatus: Record<number, ERRORTYPES> = {
  400: ERRORTYPES.ERROR404,
  401: ERRORTYPES.ERROR401,
  403: ERRORTYPES.ERROR403,
  404: ERRORTYPES.ERROR404,
  500: ERRORTYPES.ERROR500,
  503: ERRORTYPES.MAINTENANCE,
}

function typeOf(error: unknown): ERRORTYPES {
  const { status, message } = describeError(error)
  if (status) return typesByStatus[status] ?? ERRORTYPES.NODATA
  const isOwn = message === ERRORTYPES.NODATA || message === ERRORTYPES.NOINTERNET
  return isOwn ? message : ERRORTYPES.ERROR500
}

/** Remembers what is wrong when a request has failed. */
export const displayWhichError = (error: unknown): Promise<void> => store(typeOf(error), error)

const isEmpty = (value: unknown) =>
  !value || (typeof value === 'object' && Object.keys(value).length === 0)

/** Tells whether an answer is empty, and remembers that nothing was found, or that all is well. */
export async function hasNoData(value: unknown): Promise<boolean> {
  const isMissing = isEmpty(value)
  await store(isMissing ? ERRORTYPES.NODATA : ERRORTYPES.NOERROR)
  return isMissing
}

export const clearError = (): Promise<void> => store(ERRORTYPES.NOERROR)

export const setInternetError = (): Promise<void> => store(ERRORTYPES.NOINTERNET)

/** Being back says nothing of what else went wrong. */
export const clearInternetError = (): Promise<void> =>
  inTurn(async () => {
    if ((await readType()) === ERRORTYPES.NOINTERNET) await write(ERRORTYPES.NOERROR, null)
  })

export const storeErrorType = async (type: string): Promise<void> => {
  if (isErrorType(type)) await store(type)
}

export const getErrorType = (): Promise<ERRORTYPES> => inTurn(readType)
