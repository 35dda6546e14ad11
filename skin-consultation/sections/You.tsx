import { SectionScreen } from './SectionScreen'

/** Whose skin it is */
export const You = () => <SectionScreen name="you" />
