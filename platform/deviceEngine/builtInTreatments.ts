import { builtInTreatmentIds } from './builtInTreatmentIds'
import type { StoredTreatment } from './treatmentRun'

const builtIn = (
  treatmentUuid: string,
  treatmentName: string,
  areas: number[],
): StoredTreatment => ({
  slotNumber: 1,
  treatmentUuid,
  treatmentName,
  red: 255,
  green: 255,
  blue: 255,
  totalTreatmentTime: areas.length * 30,
  zones: areas.map((areaBitField, zoneNumber) => ({
    zoneNumber,
    areaBitField,
    duration: 30,
    alertDetails: { pressure: true, movement: true },
  })),
})

/** The first slot holds both, and the device takes the one that its head is made for. */
export const builtInTreatments = [
  builtIn(builtInTreatmentIds.default, 'Default', [15, 86032, 66846720, 172064]),
  builtIn(builtInTreatmentIds.accent, 'Default Accent', [1344, 2688]),
]
