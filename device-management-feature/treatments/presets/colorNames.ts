import type { treatmentColors } from '@qv/device-records/palette/deviceColors'

export type TreatmentColor = (typeof treatmentColors)[number]

/** What a screen reader calls them: the keys of shared texts, and the words without those */
export const colorNames: Record<TreatmentColor, [key: string, english: string]> = {
  '#00B5E2': ['skyBlue', 'Sky blue'],
  '#7123D9': ['violet', 'Violet'],
  '#00A22D': ['green', 'Green'],
  '#F16449': ['coral', 'Coral'],
  '#FA5AD7': ['pink', 'Pink'],
  '#F4B822': ['amber', 'Amber'],
  '#FF0000': ['red', 'Red'],
  '#BDFC57': ['lime', 'Lime'],
  '#C53F8B': ['magenta', 'Magenta'],
}
