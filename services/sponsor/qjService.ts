import { create } from 'zustand'
import { privacyCenter } from '../agreements/privacyCenter'
import { needConfig } from '../configuration/configurationStore'
import { createTurns } from '../createTurns'
import { callService } from '../http/callService'
import {
  deliver,
  dropPendingRequests,
  type PendingRequest,
  saveRequestToStorage,
} from '../http/pendingRequests'
import { Logger } from '../logging/Logger'
import { currentSession, forgetWithPerson } from '../signIn/session'
import { sharingAgreement, sharingCondition } from './sharingConsent'

/** What a customer shares with their sponsor, or the withdrawal of it. */
export type SponsorMessage = {
  /** The account number. */
  customerID: string
  /** The account id. */
  traceID: string
  sponsorID: string
  customerName: string
  recommendations: unknown[]
  /** False withdraws the consent to share. */
  optIn: boolean
  message: string
  preferredLanguage: string
}

type QjServiceStore = {
  sponsorID: string
  addSponsorID: (sponsorID: string) => string
  clearSponsorID: () => void
}

/** What the gateway names as the sponsor of somebody who has none. */
const nobody = 'RETFLOAT'
const requestName = 'send-recommendation'

const useQjServiceStore = create<QjServiceStore>()(set => ({
  sponsorID: '',
  addSponsorID(sponsorID) {
    set({ sponsorID })
    return sponsorID
  },
  clearSponsorID: () => set({ sponsorID: '' }),
}))

/** The next person's messages must not go to this person's sponsor. */
forgetWithPerson(() => useQjServiceStore.getState().clearSponsorID())

const gateway = (path: string, accessToken: string) => ({
  url: needConfig('ORVANTA_URL') + needConfig('QJ_SERVICE_URL_PATH') + path,
  headers: {
    accept: '*/*',
    'Content-Type': 'application/json',
    client: 'pelto',
    token: accessToken,
  },
})

/** The sponsor's account number, or "" when there is none or it cannot be found out. */
async function getSponsorID(accessToken: string): Promise<string> {
  const { sponsorID, addSponsorID } = useQjServiceStore.getState()
  if (sponsorID) return sponsorID
  try {
    const { isCurrent } = currentSession()
    const { url: address, headers } = gateway('/sponsor-info', accessToken)
    const found = await callService({
      address,
      headers,
      read: (sponsor?: { sapId?: string }) => sponsor?.sapId,
    })
    if (!found || found === nobody || !isCurrent()) return ''
    return addSponsorID(found)
  } catch (error) {
    const { message, code } = error as { message?: string; code?: string }
    Logger.warn('Util::Error getting user sponsor ID', { message, code })
    return ''
  }
}

/** One after another: a withdrawal must reach the sponsor, or the queue, after what it withdraws. */
const messageTurns = createTurns()

/** Sends the message now, or else after the customer's next sign-in. */
const sendRecommendation = (accessToken: string, message: SponsorMessage): Promise<void> =>
  messageTurns(async () => {
    const { url, headers } = gateway('/qj-pelto-message', accessToken)
    const pending: PendingRequest = {
      requestName,
      request: { method: 'post', url, headers, data: message, responseType: 'json' },
      dynamicHeaders: { token: 'accessToken' },
      retries: 1,
    }
    const failure = 'Util::Error sendRecommendation Request'
    const delivered = await deliver(pending.request, pending.retries, failure)
    const stored = delivered
      ? dropPendingRequests(message.customerID, requestName)
      : saveRequestToStorage(message.customerID, pending)
    stored.catch((error: unknown) =>
      Logger.warn('Util::Error storing the undelivered recommendation', { error }),
    )
  })

/**
 * Says of each request that has waited whether it may still go out. The consent to recommendations may
 * have been taken back on another phone since, or given anew. Fails while nobody knows.
 */
async function readConsent(): Promise<(waiting: PendingRequest) => boolean> {
  const agreement = await privacyCenter.getAgreement(sharingAgreement)
  if (!agreement) throw new Error('The consent to recommendations is not known')
  const isGiven = agreement.conditions.some(it => it.key === sharingCondition && it.state)
  return ({ requestName: name, request }) =>
    name !== requestName || (request.data as SponsorMessage).optIn === isGiven
}

export const qjService = { useQjServiceStore, getSponsorID, sendRecommendation, readConsent }
