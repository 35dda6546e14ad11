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
