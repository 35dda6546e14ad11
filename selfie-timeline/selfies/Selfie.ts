export type Selfie = {
  id: string
  /** The name of the picture's file: earlier versions of the app have stored it under this key. */
  base64: string
  /** When it was taken, in milliseconds */
  dateTimeRaw: number
  /** The same as people read it, in the language of that time */
  dateTimeFormatted: string
  caption: string
}

type StoredSelfie = Pick<Selfie, 'id' | 'base64'> & Partial<Selfie>

/** Whether a stored record can be used. A spoilt one would put all the others out of reach. */
export const hasPicture = (record: Partial<Selfie> | null): record is StoredSelfie =>
  typeof record?.id === 'string' && typeof record.base64 === 'string'

const textIn = (value: unknown) => (typeof value === 'string' ? value : '')

/** Its owner can see and delete a picture of which no more is known. */
export const withDetails = (record: StoredSelfie): Selfie => ({
  ...record,
  dateTimeRaw: Number(record.dateTimeRaw) || 0,
  dateTimeFormatted: textIn(record.dateTimeFormatted),
  caption: textIn(record.caption),
})
