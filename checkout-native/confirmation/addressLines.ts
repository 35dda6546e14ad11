import type { Choice } from '@qv/mobile-ui/form/ChoiceList'
import { isRecord } from '@qv/services/isRecord'
import { nameOfRegion } from '../addresses/regionNames'

const cityLine = '{{city}}{, {district}}{, {region}}{ {postalCode}}'

/** How an order's address is written, by the country in which the person buys */
export const partyLines: AddressTemplates = {
  FR: ['{{name}}', '{{city}}', '{{street1}}', '{{mobilePhone}}'],
  NL: [
    '{{name}}',
    '{{postalCode}}{ {region}}',
    '{{city}}',
    '{{district}}',
    '{{street1}}',
    '{{mobilePhone}}',
    '{{email}}',
  ],
  NZ: [
    '{{name}}',
    '{{street1}}',
    '{{street2}}',
    '{{district}, }{{city}}{ {postalCode}}',
    '{{mobilePhone}}',
  ],
  other: ['{{name}}', '{{street1}}', '{{street2}}', cityLine, '{{mobilePhone}}'],
}

/** The same for the address of a new account */
export const accountLines: AddressTemplates = {
  FR: ['{{city}}', '{{street1}}'],
  NL: ['{{postalCode}}{ {region}}', '{{city}}', '{{district}}', '{{street1}}'],
  NZ: ['{{street1}}', '{{street2}}', '{{district}, }{{city}}{ {postalCode}}'],
  other: ['{{street1}}', '{{street2}}', cityLine],
}

type AddressTemplates = { [country: string]: string[]; other: string[] }

/**
 * The lines of an address, without those that have nothing to say. What stands around a field in its
 * braces is written only with it. Fields are looked up in the record, then in its `address`.
 * `regions` has the names of those of the address's own country.
 */
export function fillAddress(
  templates: AddressTemplates,
  country: string | undefined,
  record: object | null | undefined,
  regions: Choice[] | undefined,
): string[] {
  if (!isRecord(record)) return []
  const inner = isRecord(record.address) ? record.address : {}
  const lines = templates[country?.toUpperCase() ?? ''] ?? templates.other
  return lines
    .map(line =>
      line.replace(/\{([^{]*)\{(\w+)\}([^}]*)\}/g, (_, before, name, after) => {
        const stored = record[name] || inner[name]
        const value = name === 'region' && stored ? nameOfRegion(regions, String(stored)) : stored
        return value ? `${before}${value}${after}` : ''
      }),
    )
    .map(line => line.trim())
    .filter(Boolean)
}
