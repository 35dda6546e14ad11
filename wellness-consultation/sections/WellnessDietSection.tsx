/*
 * Shows the shared section screen for the diet questions.
 */
import { SectionScreen } from './SectionScreen'

export const WellnessDietSection = () => <SectionScreen name="diet" />
