import { callService } from '@qv/services/http/callService'
import { ServiceError } from '@qv/services/http/ServiceError'
import { settings } from '@qv/services/settings'
import { pathSegment } from '../client/pathSegment'

/** As the pairs of a form, where a value deep inside is named like `FormFields[0][Value]` */
const toPairs = (value: unknown, name = ''): string[] =>
  typeof value === 'object' && value !== null
    ? Object.entries(value).flatMap(([key, item]) => toPairs(item, name ? `${name}[${key}]` : key))
    : [`${name}=${encodeURIComponent(String(value))}`]

/**
 * Has the card vendor turn values into tokens, by the names of their fields. No log may see the
 * access token, which opens them.
 */
export async function tokenizeData(
  gateway: string | undefined,
  merchantGuid: string,
  data: Record<string, string>,
): Promise<Record<string, string>> {
  const accessToken = await callService({
    address: `${gateway}/tokenize/v1/access-token`,
    read: ({ accessToken: token }: { accessToken: string }) => token,
  })
  const form = {
    MerchantGuid: merchantGuid,
    AccessToken: accessToken,
    FormFields: Object.entries(data).map(([Name, Value]) => ({ Name, Value, IsToTokenize: true })),
  }
  await callService({
    method: 'post',
    address: `${settings.cardVendor}/DIeComm/Ajax`,
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: toPairs(form).join('&'),
    read({ HasPassed, Message }: { HasPassed?: boolean; Message?: string }) {
      if (HasPassed !== true) throw new ServiceError('rejected', Message ?? '')
    },
  })
  return callService({
    address: `${gateway}/tokenize/v1/token/${pathSegment(accessToken)}`,
    nameInLog: 'tokens of a card',
    read: (answer?: { tokens?: Record<string, string> }) => answer?.tokens ?? {},
  })
}
