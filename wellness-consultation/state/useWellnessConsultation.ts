/*
 * Gives a component below the provider the dispatch and the whole state, so a change to any field
 * renders it again.
 */
import { useContext } from 'react'
import { WellnessContext } from './WellnessConsultationProvider'
import { useWellnessStore, wellnessDispatch } from './wellnessStore'

/** What the wellness screens share. */
export function useWellnessConsultation() {
  if (!useContext(WellnessContext)) throw new Error('useCount must be used within a CountProvider')
  return { wellnessState: useWellnessStore(), wellnessDispatch }
}
