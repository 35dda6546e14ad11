/*
 * Shows the shared section screen for the lifestyle questions.
 */
import { SectionScreen } from './SectionScreen'

export const WellnessLifeStyle = () => <SectionScreen name="lifestyle" />
