import type { SummaryTexts } from './SummaryTexts'

type Props = {
  item: SummaryTexts
  /** Of the whole consultation, in per cent */
  totalProgress: number
  /** Whether the section has answers */
  sectionProgress: boolean
}

export function CommonSubtitle(_: Props) {
  return null
}
