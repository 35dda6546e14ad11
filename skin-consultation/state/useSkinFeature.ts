import { useContext } from 'react'
import { SkinFeatureContext } from './SkinFeatureProvider'
import { skinDispatch, useSkinStore } from './skinStore'

/** What the screens of the skin consultation share. */
export function useSkinFeature() {
  if (!useContext(SkinFeatureContext))
    throw new Error('useSkinFeature must be used within a SkinFeatureProvider')
  return { state: useSkinStore(), skinDispatch }
}
