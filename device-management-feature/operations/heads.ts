import { sameId } from '@qv/device-records/sameId'
import { DEFAULT_ACCENT_TREATMENT_ID } from '@qv/device-records/treatments/defaultTreatmentIds'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { isAccentHead } from '@qv/device-records/treatments/isAccentHead'
import { isAccentHeadSet } from '../treatments/treatmentFacts'

/** A facial treatment was made for another head than the one on the device. */
export class DMInvalidHeadError extends Error {
  override name = 'DMInvalidHeadError'
}

/** Heads have four digits; one that cannot be read tells zeros. */
export const validateHeadId = (headId: string | undefined) =>
  headId !== undefined && /^(?!0000)\d{4}$/.test(headId)

/**
 * The built-in accent treatment has no head set until the service sends one, so its id counts too.
 */
const isAccentTreatment = ({ id, headSetId }: GlisaneTreatment) =>
  sameId(id, DEFAULT_ACCENT_TREATMENT_ID) || isAccentHeadSet(headSetId)

export function expectFittingHead(headId: string | undefined, treatment: GlisaneTreatment) {
  const fits = headId !== '' && isAccentHead(headId) === isAccentTreatment(treatment)
  if (fits) return
  const head = headId ? `Head ${headId}` : 'No head'
  throw new DMInvalidHeadError(`${head} does not fit treatment ${treatment.id}`)
}
