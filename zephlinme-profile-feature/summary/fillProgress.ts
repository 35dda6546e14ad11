/** Puts the progress into a text that says how far the consultation has come. */
export const fillProgress = (text = '', progress: number) =>
  text.replace('{progress}', String(progress))
