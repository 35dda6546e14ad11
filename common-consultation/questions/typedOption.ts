/** What an option is given that something is typed into */
export type TypedOptionProps = {
  text: string
  /** The question */
  title: string
  /** The option's position */
  index: number
  /** What stands in its fields */
  values: (string | null)[]
  /** Nothing else is chosen. */
  isAlone: boolean
  /** As many as possible are chosen already. */
  isRefused: boolean
  onType: (field: number, text: string, isFirstLetter: boolean) => void
  onEnd: (field: number) => void
}
