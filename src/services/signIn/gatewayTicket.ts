import { httpClient } from '@pelto/services/http/httpClient'

/** What the account gateway knows of the signed-in user. */
export type GatewayTicket = { ticket: string; subRank: number; qjDataFound: boolean }

/** `gateway` is the whole base address of the account gateway. */
export async function obtainTicket(
  gateway: string,
  accessToken: string,
  accType?: string,
): Promise<GatewayTicket> {
  const { data } = await httpClient.get<GatewayTicket>(`${gateway}/qj-auth/okta`, {
    params: accType ? { type: accType } : {},
    headers: { client: 'qjm', Authorization: `Bearer ${accessToken}` },
  })
  const { ticket, subRank, qjDataFound } = data
  if (!ticket) throw new Error('The account gateway answered without a ticket')
  return { ticket, subRank, qjDataFound }
}

/** Up to four tries, one straight after the other. */
export async function tryObtainTicket(
  ...call: Parameters<typeof obtainTicket>
): Promise<GatewayTicket> {
  for (let retries = 3; retries > 0; retries--) {
    try {
      return await obtainTicket(...call)
    } catch {}
  }
  return obtainTicket(...call)
}
