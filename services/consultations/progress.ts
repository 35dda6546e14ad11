import type { ProgressMap } from './HttpService'

export const skinProfile = 'skin-profile'

const usualSections: Record<string, number> = { [skinProfile]: 4, 'wellness-profile': 6 }

/** The same map with another percentage under one of its keys. */
export function updateProgress(
  map: ProgressMap,
  key: string,
  percentageProgress: number,
): ProgressMap {
  const numberOfSections = map[key]?.numberOfSections ?? usualSections[key] ?? 0
  // Multiplied first, since a whole number of per cents then leaves no long tail of digits.
  const completedSections = (percentageProgress * numberOfSections) / 100
  const entry = { ...map[key], percentageProgress, numberOfSections, completedSections }
  return { ...map, [key]: entry }
}

/** What the two consultations that ask about the skin say themselves, in per cent. */
type SkinPercentages = { profileConsultation?: number; skinConsultation?: number }

/** Written in this order, so the later one wins. */
const sources = ['profileConsultation', 'skinConsultation'] as const

export type Progress = {
  accountNumber?: string
  /** Absent until the service has answered for this person */
  map?: ProgressMap
  isFocused: boolean
  latest: SkinPercentages
  /** Those that have changed since the service answered */
  inEffect: SkinPercentages
}

export type ProgressEvent =
  | { kind: 'person'; accountNumber: string | undefined }
  | { kind: 'answer'; accountNumber: string; map: ProgressMap }
  | { kind: 'consultations'; latest: SkinPercentages }
  | { kind: 'focus'; isFocused: boolean }

export const noProgress: Progress = { isFocused: false, latest: {}, inEffect: {} }

function write(map: ProgressMap | undefined, percentages: SkinPercentages) {
  if (!map) return undefined
  return sources.reduce((written, source) => {
    const percentage = percentages[source]
    return percentage === undefined ? written : updateProgress(written, skinProfile, percentage)
  }, map)
}

/**
 * Three sources say how far a person has come with their skin. The service's answer stands until a
 * consultation reports something new; from then on the consultations write at each focus.
 */
export function nextProgress(progress: Progress, event: ProgressEvent): Progress {
  switch (event.kind) {
    case 'person': {
      const { accountNumber } = event
      if (accountNumber === progress.accountNumber) return progress
      // Nothing of one person may show with another, or after a sign-out.
      return { ...progress, accountNumber, map: undefined, inEffect: {} }
    }
    case 'answer':
      if (event.accountNumber !== progress.accountNumber) return progress
      return { ...progress, map: event.map }
    case 'consultations': {
      const { latest } = event
      if (!progress.map) return { ...progress, latest }
      const changed = Object.fromEntries(
        sources
          .filter(source => latest[source] !== undefined)
          .filter(source => latest[source] !== progress.latest[source])
          .map(source => [source, latest[source]]),
      )
      const map = progress.isFocused ? write(progress.map, changed) : progress.map
      return { ...progress, latest, map, inEffect: { ...progress.inEffect, ...changed } }
    }
    case 'focus': {
      const { isFocused } = event
      if (isFocused === progress.isFocused) return progress
      const map = isFocused ? write(progress.map, progress.inEffect) : progress.map
      return { ...progress, isFocused, map }
    }
  }
}
