import { storage } from '@qv/platform/storage'
import type { ResponseType } from 'axios'
import { createTurns } from '../createTurns'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { Logger } from '../logging/Logger'
import { getRetryHttpClient, httpClient } from './httpClient'

type HttpRequest = {
  method: string
  url: string
  headers: Record<string, string>
  data?: unknown
  responseType?: ResponseType
}

/** A request that was not delivered and waits for the customer's next sign-in. */
export type PendingRequest = {
  /** The kind of request; the latest of a kind replaces the earlier one. */
  requestName: string
  request: HttpRequest
  /** Header name to the name of the credential that fills it when the request is sent. */
  dynamicHeaders?: Record<string, string>
  retries?: number
}

/** By customer and country, such as "1234-US". */
type Queues = Record<string, PendingRequest[]>

const storageKey = 'pending-requests'
const storageTurns = createTurns()
const replayTurns = createTurns()

const queueKey = (customerId: string) =>
  `${customerId}-${getLocalization(LocalizationFormat.JUST_COUNTRY)}`

async function readQueues(): Promise<Queues> {
  const text = await storage.getItem(storageKey)
  try {
    const queues = JSON.parse(text ?? '{}')
    if (Object.values(queues).every(Array.isArray)) return queues
    throw new TypeError('Stored requests are no lists by customer')
  } catch (error) {
    // Left as they are, they would make every later write fail, too.
    Logger.warn('Stored requests that cannot be read were dropped', { error })
    return {}
  }
}

/** Reads, changes and writes in one turn, so that no change is lost to another. */
const changeQueue = (key: string, change: (queue: PendingRequest[]) => PendingRequest[]) =>
  storageTurns(async () => {
    const queues = await readQueues()
    const changed = { ...queues, [key]: change(queues[key] ?? []) }
    await storage.setItem(storageKey, JSON.stringify(changed))
  })

/** Credentials are filled in when the request is sent and never stored. */
function withoutDynamicHeaders(record: PendingRequest): PendingRequest {
  const { request, dynamicHeaders = {} } = record
  const headers = Object.entries(request.headers).filter(([name]) => !(name in dynamicHeaders))
  return { ...record, request: { ...request, headers: Object.fromEntries(headers) } }
}

export function saveRequestToStorage(customerId: string, pendingRequest: PendingRequest) {
  const saved = withoutDynamicHeaders(pendingRequest)
  const isSameKind = (it: PendingRequest) => it.requestName === saved.requestName
  return changeQueue(queueKey(customerId), queue =>
    queue.some(isSameKind) ? queue.map(it => (isSameKind(it) ? saved : it)) : [...queue, saved],
  )
}

/** A delivered request makes the customer's queued ones of its kind outdated, in every country. */
export const dropPendingRequests = (customerId: string, requestName: string) =>
  storageTurns(async () => {
    const queues = await readQueues()
    const kept = Object.entries(queues).map(([key, queue]) => [
      key,
      key.slice(0, key.lastIndexOf('-')) === customerId
        ? queue.filter(it => it.requestName !== requestName)
        : queue,
    ])
    const text = JSON.stringify(Object.fromEntries(kept))
    if (text !== JSON.stringify(queues)) await storage.setItem(storageKey, text)
  })

/** Sends a request and logs how it went; false when it was not delivered. */
export async function deliver(request: HttpRequest, retries: number | undefined, failure: string) {
  try {
    const client = retries ? getRetryHttpClient({ retries, shouldResetTimeout: true }) : httpClient
    const { status } = await client.request(request)
    Logger.info(`Status Code: ${status}`)
    return true
  } catch (error) {
    // The log leaves out the service's answer, which may quote what a person has typed.
    Logger.warn(failure, { error })
    return false
  }
}

function withCredentials(record: PendingRequest, authValues: Record<string, string | undefined>) {
  const headers = { ...record.request.headers }
  for (const [header, name] of Object.entries(record.dynamicHeaders ?? {})) {
    const value = authValues[name]
    if (value) headers[header] = value
    else console.log('Authentication key does not exist in authentication list')
  }
  return { ...record.request, headers }
}

async function replay(
  key: string,
  authValues: Record<string, string | undefined>,
  isWanted: (record: PendingRequest) => boolean,
) {
  const isSame = (one: PendingRequest) => (other: PendingRequest) =>
    JSON.stringify(one) === JSON.stringify(other)
  const records = (await storageTurns(readQueues))[key] ?? []
  for (const [index, record] of records.entries()) {
    // It may have been replaced or dropped while the ones before it were sent.
    const queue = (await storageTurns(readQueues))[key] ?? []
    if (!queue.some(isSame(record))) continue
    const forget = () => changeQueue(key, current => current.filter(it => !isSame(record)(it)))
    if (!isWanted(record)) {
      await forget()
      continue
    }
    const position = `${index + 1} of ${records.length}`
    Logger.info(`Executing pending request ${position}: ${record.requestName}`)
    const request = withCredentials(record, authValues)
    if (await deliver(request, record.retries, 'Util::Error asyncRetryRequest ')) {
      await forget()
    } else {
      Logger.warn(`Pending request ${position} failed: ${record.requestName}`)
    }
  }
}

/**
 * Sends what the customer left undelivered in this country, and forgets what is not wanted any more;
 * what fails again stays queued.
 */
export function makePendingRequests(
  customerId: string,
  authValues: Record<string, string | undefined>,
  isWanted: (record: PendingRequest) => boolean = () => true,
) {
  const key = queueKey(customerId)
  return replayTurns(() => replay(key, authValues, isWanted))
}
