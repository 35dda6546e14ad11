import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useWatch } from 'react-hook-form'
import type { AddressForm } from '../AddressForm'
import { useShippingAddressTranslations } from '../texts/useShippingAddressTranslations'
import { type PostalCodeLookup, usePostalCodeLookup } from './usePostalCodeLookup'

type PlaceField = 'city' | 'region' | 'district'

export type FillRule = {
  /** What the look-up fills */
  fields: readonly PlaceField[]
  /** The district has to be one of those that it found. */
  listsDistricts?: boolean
}

/**
 * Fills a form with the place that its postal code has. As long as the code stays, so does what was
 * saved or typed, also while the answer is on its way.
 */
export function usePlaceOfPostalCode(form: AddressForm, market: string, rule: FillRule) {
  const { control, setValue, setError, clearErrors } = form
  const texts = useShippingAddressTranslations()
  const [postalCode = '', city, region, district, street] = useWatch({
    control,
    name: ['postalCode', 'city', 'region', 'district', 'address1'],
  })
  const place = { city, region, district }
  const lookup = usePostalCodeLookup(market, postalCode)
  /**
   * The code to which the place in the form belongs, and the fields that the look-up has filled for it
   */
  const known = useRef({ code: postalCode, fields: [] as PlaceField[] })
  /** The place as it was when the code last changed */
  const former = useRef(place)
  /** All but the code, as it was shown last */
  const rest = [city, region, district, street].join('\n')
  const shownRest = useRef(rest)
  /** What a district is chosen from; nothing while somebody types one, whom a list would interrupt */
  const [districts, setDistricts] = useState<string[]>([])

  function write(field: PlaceField, value: string) {
    setValue(field, value)
    clearErrors(field)
  }

  // The former place goes at once: an order could be sent there before the answer comes.
  const leavePlace = useEffectEvent((code: string) => {
    former.current = { ...place }
    if (code === known.current.code) return
    // What changed together with the code was set on purpose, as by another phone.
    if (rest !== shownRest.current) {
      known.current = { code, fields: [] }
      return
    }
    for (const field of known.current.fields) {
      write(field, '')
      former.current[field] = ''
    }
    known.current.fields = []
  })
  useEffect(() => leavePlace(postalCode), [postalCode])
  useEffect(() => {
    shownRest.current = rest
  }, [rest])

  const take = useEffectEvent((answer: PostalCodeLookup) => {
    const { postalCode: code, status, districtOptions } = answer
    const isSame = code === known.current.code
    known.current.code = code
    const isTyped = (field: PlaceField) => (place[field] ?? '') !== (former.current[field] ?? '')
    const isListed = districtOptions.length === 0 || districtOptions.includes(district ?? '')
    setDistricts(district && isTyped('district') && !isListed ? [] : districtOptions)
    if (status === 'FAILURE')
      setError('postalCode', { type: 'custom', message: texts.invalid_postal_code })
    if (status !== 'SUCCESS') return

    clearErrors('postalCode')
    known.current.fields = rule.fields.filter(field => answer[field] && !isTyped(field))
    for (const field of known.current.fields)
      if (!isSame || !place[field]) write(field, answer[field] ?? '')
    if (rule.listsDistricts && !isSame && !isListed && !isTyped('district')) write('district', '')
  })
  useEffect(() => take(lookup), [lookup])

  return { place, lookup, districts }
}
