import { sharedTexts } from '@qv/services/cms/sharedTexts'
import type { BusinessEntityType } from '@qv/services/signIn/authStore'

const texts = sharedTexts({
  brandAffiliate: 'Brand Affiliate',
  member: 'Member',
  retailCustomer: 'Retail Customer',
})
const names: Record<BusinessEntityType, keyof typeof texts> = {
  DIST: 'brandAffiliate',
  PREF: 'member',
  CUST: 'retailCustomer',
}

/** The kind of an account in words; the CMS has no entry for it. */
export function accountTypeName(type: BusinessEntityType | null | undefined) {
  const name = type && names[type]
  return name ? texts[name] : 'default'
}
