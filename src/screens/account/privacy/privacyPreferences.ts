import { getConfig } from '@pelto/services/configuration/configurationStore'
import { httpClient } from '@pelto/services/http/httpClient'
import { useAuthStore } from '@pelto/services/signIn/authStore'

/** Who may get to see a customer's orders, by the service's keys. */
export type OrderReader = 'D-1' | 'D-2' | 'D-3'
const orderReaders: string[] = ['D-1', 'D-2', 'D-3'] satisfies OrderReader[]

type OrderSharing = { reader: OrderReader; isShared: boolean; note: string }

type OrderSharingPreference = { key: string; value: string; note?: string }

const service = (path: string) => `${getConfig('ORVANTA_URL')}/qjservice/rest/${path}`

const headersFor = (eid: string) => ({
  Accept: 'application/json',
  'Content-Type': 'application/json',
  client: 'staticAuth',
  eid,
})

/** Without both, the services would read or change nobody's settings. */
async function signedIn() {
  const { getEid, getUser } = useAuthStore.getState()
  const [eid, user] = await Promise.all([getEid(), getUser()])
  const accountNumber = user?.user_profile?.sapId
  if (!eid?.token || !accountNumber) {
    throw new Error('Privacy settings need the EID token and the account number')
  }
  return { eid: eid.token, accountNumber }
}

/** Whether the maker's representatives may write to the person or call them. */
export async function getContactConsent(): Promise<boolean> {
  const { eid, accountNumber } = await signedIn()
  const address = service(`privacy-flag/${encodeURIComponent(accountNumber)}`)
  const { data } = await httpClient.get<{ status?: string }>(address, {
    params: { client: 'staticAuth', eid },
  })
  return data.status !== '1'
}

export async function saveContactConsent(isGiven: boolean): Promise<void> {
  const { eid, accountNumber } = await signedIn()
  await httpClient.post(service('privacy-flag/'), undefined, {
    params: { id: accountNumber, value: isGiven ? 0 : 1, client: 'staticAuth', eid },
  })
}

export async function getOrderSharing(): Promise<OrderSharing[]> {
  const { eid } = await signedIn()
  const { data } = await httpClient.get<{
    privacy?: { orderSubscription?: OrderSharingPreference[] }
  }>(service('qj-preferences/profile'), { headers: headersFor(eid) })
  return (data.privacy?.orderSubscription ?? [])
    .filter(({ key }) => orderReaders.includes(key))
    .map(({ key, value, note = '' }) => ({
      reader: key as OrderReader,
      isShared: Number.parseInt(value, 10) !== 1,
      note,
    }))
}

export async function saveOrderSharing(reader: OrderReader, isShared: boolean): Promise<void> {
  const { eid } = await signedIn()
  const change = { [reader]: isShared ? 0 : 1 }
  await httpClient.post(service('qj-preferences/profile'), change, { headers: headersFor(eid) })
}
