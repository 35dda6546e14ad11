import { sameId } from '@qv/device-records/sameId'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { useMyTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { useState } from 'react'

/**
 * A treatment as the person has it by now. One that has left their list, such as a former favourite,
 * stays as it was last.
 */
export function useCurrentTreatment(given: GlisaneTreatment) {
  const own = useMyTreatmentStore(s => s.myTreatments.find(it => sameId(it.id, given.id)))
  const [last, setLast] = useState(given)
  if (own && own !== last) setLast(own)
  return { treatment: own ?? last, isFavorite: Boolean(own) }
}
