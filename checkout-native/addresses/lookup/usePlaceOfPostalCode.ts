import { useEffect, useEffectEvent, useRef } from 'react'
import { useWatch } from 'react-hook-form'
import type { AddressForm } from '../AddressForm'
import { useShippingAddressTranslations } from '../texts/useShippingAddressTranslations'
import { type Filled, type FillRule, fillIn, type Place } from './fillIn'
import { type PostalCodeLookup, usePostalCodeLookup } from './usePostalCodeLookup'

/** Fills a form with the place that its postal code has. */
export function usePlaceOfPostalCode(form: AddressForm, market: string, rule: FillRule) {
  const { control, setValue, setError, clearErrors } = form
  const texts = useShippingAddressTranslations()
  const [postalCode = '', city, region, district] = useWatch({
    control,
    name: ['postalCode', 'city', 'region', 'district'],
  })
  const place: Place = { city, region, district }
  const lookup = usePostalCodeLookup(market, postalCode)
  const filled = useRef<Filled>({ code: postalCode, found: {} })

  const take = useEffectEvent((answer: PostalCodeLookup) => {
    const next = fillIn(place, filled.current, answer, rule)
    filled.current = next.filled
    for (const [field, value] of Object.entries(next.changes)) {
      setValue(field as keyof Place, value)
      clearErrors(field as keyof Place)
    }
    if (answer.status === 'SUCCESS') clearErrors('postalCode')
    if (answer.status === 'FAILURE')
      setError('postalCode', { type: 'custom', message: texts.invalid_postal_code })
  })
  useEffect(() => take(lookup), [lookup])

  return { place, lookup }
}
