import { callService } from '@qv/services/http/callService'

/** The parts of the maker's web site, with their markets */
const regions = {
  china: 'CN HK MO TW',
  americas: 'US CA',
  latam: 'CO VE AR MX BR CL CR SV GT HN PE',
  europe: 'AT BE CH DE ES FR GB IT LU NL PT CZ HU PL RO RU SK TR UA DK FI IE IS NO SE ZA IL',
  'south-east-asia': 'BN ID MY PH SG TH VN',
  'south-pacific': 'AU NZ PF FJ NC',
  nasia: 'JP KR',
}

export const mktRegionMapping: Record<string, string | undefined> = Object.fromEntries(
  Object.entries(regions).flatMap(([region, markets]) =>
    markets.split(' ').map(market => [market, region]),
  ),
)

type Answer = { qvShare?: { hideInvitationTypeSelector?: boolean } }

/** Whether this market has no offers to groups; false where the site does not tell. */
export async function hidesGroupOffers(site: string, market: string): Promise<boolean> {
  const region = mktRegionMapping[market]
  if (!region) return false
  const folder = `${site}/content/configuration/global/markets`
  return callService({
    address: `${folder}/${region}.service.${market}.json`,
    read: (answer?: Answer) => answer?.qvShare?.hideInvitationTypeSelector === true,
  }).catch(() => false)
}
