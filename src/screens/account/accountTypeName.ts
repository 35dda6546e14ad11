import type { BusinessEntityType } from '@qv/services/signIn/authStore'

const names: Record<BusinessEntityType, string> = {
  DIST: 'Brand Affiliate',
  PREF: 'Member',
  CUST: 'Retail Customer',
}

/** The kind of an account in words; the CMS has no texts for it. */
export const accountTypeName = (type: BusinessEntityType | null | undefined) =>
  (type && names[type]) || 'default'
