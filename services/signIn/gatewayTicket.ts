import { callService } from '../http/callService'

/** What the account gateway knows of the signed-in user. */
export type GatewayTicket = { ticket: string; subRank: number; qjDataFound: boolean }

/** `gateway` is the whole base address of the account gateway. */
export const obtainTicket = (gateway: string, accessToken: string, accType?: string) =>
  callService({
    address: `${gateway}/qj-auth/okta`,
    headers: { client: 'qjm', Authorization: `Bearer ${accessToken}` },
    params: accType ? { type: accType } : {},
    read({ ticket, subRank, qjDataFound }: GatewayTicket): GatewayTicket {
      if (!ticket) throw new Error('There is no ticket')
      return { ticket, subRank, qjDataFound }
    },
  })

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
