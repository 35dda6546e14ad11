import { SectionScreen } from './SectionScreen'

/** How somebody lives, as far as their skin feels it */
export const LifeStyle = () => <SectionScreen name="lifestyle" />
