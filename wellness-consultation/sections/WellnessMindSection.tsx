/*
 * Shows the shared section screen for the mind questions.
 */
import { SectionScreen } from './SectionScreen'

export const WellnessMindSection = () => <SectionScreen name="mind" />
