/** "{, {shippingState}}" is ", Utah", or nothing without a state. */
const group = /\{([^{]*)\{(\w+)\}([^}]*)\}/g

/** The lines of an address by their templates. Those without anything to say are left out. */
export const fillLines = (templates: readonly string[], address: object): string[] => {
  const values = address as Record<string, unknown>
  return templates
    .map(line =>
      line
        .replace(group, (_, before: string, field: string, after: string) =>
          values[field] ? `${before}${values[field]}${after}` : '',
        )
        .trim(),
    )
    .filter(Boolean)
}

const elsewhere = [
  '{{shippingAddressName}}',
  '{{shippingAddress1}}',
  '{{shippingAddress2}}',
  '{{shippingCity}}{, {shippingCounty}}{, {shippingState}}{ {shippingPostalCode}}',
  '{{shippingPhone}}',
]

/** By the market in use, not by the address's own country */
const templates: Record<string, readonly string[]> = {
  FR: ['{{shippingAddressName}}', '{{shippingCity}}', '{{shippingAddress1}}', '{{shippingPhone}}'],
  NL: [
    '{{shippingAddressName}}',
    '{{shippingPostalCode}}{ {shippingState}}',
    '{{shippingCity}}',
    '{{shippingCounty}}',
    '{{shippingAddress1}}',
    '{{shippingPhone}}',
    '{{shippingEmail}}',
  ],
  NZ: [
    '{{shippingAddressName}}',
    '{{shippingAddress1}}',
    '{{shippingAddress2}}',
    '{{shippingCounty}, }{{shippingCity}}{ {shippingPostalCode}}',
    '{{shippingPhone}}',
  ],
}

export const shippingLines = (market?: string) => templates[market ?? ''] ?? elsewhere

const northAmerican = ['{{street}}', '{{street2}}', '{{city}}{, {region}}{ {postalCode}}']

/** Of an address as the address check writes it */
export const checkedLines = (market: string) =>
  ['US', 'CA'].includes(market)
    ? northAmerican
    : ['{{street}}', '{{street2}}', '{{district}}', '{{city}}{, {region}}{ {postalCode}}']
