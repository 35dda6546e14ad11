/*
 * Shows the shared section screen for the body questions.
 */
import { SectionScreen } from './SectionScreen'

export const WellnessBodySection = () => <SectionScreen name="body" />
