import { callService } from '@qv/services/http/callService'
import { describeError } from '@qv/services/logging/describeError'
import { create } from 'zustand'
import { showMessage } from '../messages/messageStore'
import { getString } from '../strings/stringsStore'

const askAgainAfter = 300_000
const warnBefore = 1_800_000

/** When nothing can be ordered, in milliseconds since 1970; without a start there is no such time. */
export type Downtime = {
  downTimeStart?: number
  downTimeEnd?: number
  /** What people are told about it */
  message?: string
}

type Answer = { downtime?: Downtime | null; messages?: { message?: string }[] | null }

type Settings = { country: string; language: string; clientId: string; cloudUrl: string }

type DowntimeStore = Settings & {
  downtime?: Downtime
  lastUpdateDate: number
  initDowntimeSettings: (
    country: string,
    language: string,
    clientId: string,
    cloudUrl: string,
  ) => void
  /** Asks now; undefined when the service could not tell. */
  getDownTime: () => Promise<Downtime | undefined>
  /** Whether ordering is closed now. It warns in the half hour before. */
  isDown: () => Promise<boolean>
  /** For as long as ordering is closed */
  getDowntimeMessage: () => string
}

const orderingText = (key: 'orderingClosesSoon' | 'orderingIsClosed') =>
  getString('checkoutCommon', key) ?? ''

/** The downtime of a market; undefined when it could not be had, since nobody is kept out for that. */
export async function getDowntimeSettings(
  country: string,
  language: string,
  clientId: string,
  cloudUrl: string,
): Promise<Downtime | undefined> {
  if (!country || !language || !clientId || !cloudUrl) return undefined
  try {
    return await callService({
      address: `${cloudUrl}/downtime/v2/${encodeURIComponent(`${language}_${country}`)}`,
      headers: { accept: 'application/json', client_id: clientId },
      read({ downtime, messages }: Answer) {
        if (!downtime) throw new Error('there is no downtime record')
        return { ...downtime, message: messages?.[0]?.message }
      },
    })
  } catch (error) {
    console.error('Error getting downtime', describeError(error))
  }
}

const isSame = (one: Settings, other: Settings) =>
  one.country === other.country &&
  one.language === other.language &&
  one.clientId === other.clientId &&
  one.cloudUrl === other.cloudUrl

/** Whether things can be ordered in the market */
export const useDowntimeStore = create<DowntimeStore>()((set, get) => ({
  country: '',
  language: '',
  clientId: '',
  cloudUrl: '',
  lastUpdateDate: 0,

  initDowntimeSettings(country, language, clientId, cloudUrl) {
    const settings = { country, language, clientId, cloudUrl }
    if (isSame(settings, get())) return
    // Another market's shop may be open.
    set({ ...settings, downtime: undefined, lastUpdateDate: 0 })
  },

  async getDownTime() {
    const { country, language, clientId, cloudUrl } = get()
    const downtime = await getDowntimeSettings(country, language, clientId, cloudUrl)
    if (isSame({ country, language, clientId, cloudUrl }, get()))
      set({ downtime, lastUpdateDate: Date.now() })
    return downtime
  },

  async isDown() {
    const { downtime: held, lastUpdateDate, getDownTime } = get()
    const isOld = !held?.downTimeStart && Date.now() - lastUpdateDate > askAgainAfter
    if (!held || isOld) await getDownTime()
    const { downTimeStart: start, downTimeEnd: end = 0, message } = get().downtime ?? {}
    if (!start) return false
    const now = Date.now()
    if (now < start && start - now < warnBefore)
      showMessage(message || orderingText('orderingClosesSoon'), 'INFO', 'CHECKOUT')
    return start <= now && now < end
  },

  getDowntimeMessage: () => get().downtime?.message || orderingText('orderingIsClosed'),
}))
