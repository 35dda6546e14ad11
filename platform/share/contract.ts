type Shared = {
  title: string
  /** Of a picture that lies on the phone */
  address: string
}

/** Resolves once the person has left the sheet, whatever they chose; rejects if it cannot open. */
export type SharePicture = (picture: Shared) => Promise<void>
