import type { Selfie } from '../selfies/Selfie'

/** The list draws it as the card of the camera. */
const cameraCard: Selfie = {
  id: '',
  base64: '',
  dateTimeRaw: 0,
  dateTimeFormatted: '',
  caption: '',
}

const sortSelfies = (selfies: Selfie[], isAscending: boolean) =>
  selfies.toSorted((one, other) =>
    isAscending ? one.dateTimeRaw - other.dateTimeRaw : other.dateTimeRaw - one.dateTimeRaw,
  )

/** What the list shows: the way to the camera, and the selfies by the time at which they were taken */
export const generateSelfieList = (selfies: Selfie[], isAscending: boolean) => [
  cameraCard,
  ...sortSelfies(selfies, isAscending),
]
