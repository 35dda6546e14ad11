type Props = {
  title: string
  /** 0 to 100 */
  percentageCompleted: number
  /** Follows the percentage */
  completed: string
}

export function CommonProgressIndex(_: Props) {
  return null
}
