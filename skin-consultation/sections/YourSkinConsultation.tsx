/** How sensitive somebody's skin is, and of which type */
export const YourSkinConsultation = () => null
