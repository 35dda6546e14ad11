export const ProgressCardType = {
  SKIN_CONSULTATION_PROGRESS: 'skin_consultation_progress',
  SELFIE_TIMELINE_PROGRESS: 'selfie_timeline_progress',
} as const

type Progress = { skinProfilePercentage: number | undefined; selfieCount: number }

/** Per cent, or nothing while it is not known. Two selfies make a timeline. */
export function progressOf(slug: string, { skinProfilePercentage, selfieCount }: Progress) {
  if (slug === ProgressCardType.SKIN_CONSULTATION_PROGRESS) return skinProfilePercentage
  if (slug === ProgressCardType.SELFIE_TIMELINE_PROGRESS) return Math.min(selfieCount, 2) * 50
  return 0
}
