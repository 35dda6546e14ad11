import { SectionScreen } from './SectionScreen'

/** How sensitive somebody's skin is, and of which type */
export const YourSkinConsultation = () => <SectionScreen name="yourSkin" />
