/** A photo of somebody's face, and what it tells of their skin */
export const PhotoAssessment = () => null
