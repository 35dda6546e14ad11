import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useState } from 'react'
import { useDrovikShippingProfileClient } from '../../services/profiles/profileClients'
import type { PostalRecord } from '../../services/profiles/ShippingProfileClient'

export type PostalCodeLookup = {
  /** The code of which this is known */
  postalCode: string
  status: 'STANDBY' | 'SUCCESS' | 'FAILURE'
  /** Those of the first place there */
  city?: string
  district?: string
  region?: string
  /** Those of all places there */
  cityOptions: string[]
  districtOptions: string[]
  regionOptions: string[]
}

function placesIn(answer: PostalRecord[]) {
  const records = Array.isArray(answer) ? answer : []
  const first = records[0]
  const valuesOf = (field: keyof PostalRecord) => records.flatMap(it => it?.[field] || [])
  return {
    city: first?.city ?? undefined,
    district: first?.district ?? undefined,
    region: first?.region ?? undefined,
    cityOptions: valuesOf('city'),
    districtOptions: valuesOf('district'),
    regionOptions: valuesOf('region'),
  }
}

const nothing = placesIn([])

/**
 * Which places have a postal code. It asks anew with each change of the code, and until the answer
 * comes, it tells what it knew of the former one.
 */
export function usePostalCodeLookup(market: string, postalCode = ''): PostalCodeLookup {
  const client = useDrovikShippingProfileClient()
  const [lookup, setLookup] = useState<PostalCodeLookup>({
    ...nothing,
    postalCode,
    status: 'STANDBY',
  })
  useEffect(() => {
    if (!client || !market || !postalCode) {
      setLookup({ ...nothing, postalCode, status: 'STANDBY' })
      return
    }
    let isWanted = true
    client.getCitiesByPostalCode(market, postalCode).then(
      records => {
        if (isWanted) setLookup({ ...placesIn(records), postalCode, status: 'SUCCESS' })
      },
      (error: unknown) => {
        if (!isWanted) return
        Logger.warn('A postal code could not be looked up', { market, error })
        setLookup({ ...nothing, postalCode, status: 'FAILURE' })
      },
    )
    return () => {
      isWanted = false
    }
  }, [client, market, postalCode])
  return lookup
}
