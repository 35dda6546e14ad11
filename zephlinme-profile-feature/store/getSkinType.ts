import { getSkinType as nameSkinType } from '@qv/common-consultation/skin/getSkinType'
import type { CommonStrings } from './consultationStore'
import type { ConsultationSectionData } from './SkinProfile'

/** The name of the skin type that the answers speak for: "Oily", or what the editors call it */
export const getSkinType = (
  yourSkin: Partial<ConsultationSectionData>,
  texts: CommonStrings = {},
): string =>
  nameSkinType(yourSkin, {
    combination: texts.skinTypeCombination,
    normal: texts.skinTypeNormal,
    dry: texts.skinTypeDry,
    oily: texts.skinTypeOily,
  })
