import type { AnswerType, ConsultationSectionData } from '../answers/ConsultationSectionData'
import { rankByWeight, type Weights } from './rankByWeight'

/** Of equals, the first is meant. */
const skinTypes = ['combination', 'normal', 'dry', 'oily'] as const
type SkinType = (typeof skinTypes)[number]

/** How skin looks by lunch time, how its T-zone does, and whether it is flaky */
const weights = {
  byLunch: {
    oily: { combination: 1, oily: 2 },
    normal: { normal: 2 },
    combination: { combination: 2, normal: 1 },
    dry: { dry: 2 },
    none: { normal: 1 },
  },
  tZone: {
    oily: { combination: 1, oily: 1 },
    normal: { normal: 2, dry: 1 },
    dry: { dry: 1 },
    none: { normal: 2, dry: 1 },
  },
  isFlaky: {
    oily: { normal: 2, oily: 1 },
    normal: { combination: 1, normal: 1 },
    combination: { combination: 1, dry: 1 },
    dry: { dry: 2 },
  },
} satisfies Weights<SkinType>

type YourSkin = ConsultationSectionData<AnswerType> | null | undefined

/** The skin type of somebody who does not know it, by what else they have answered. */
export function findSkinType(yourSkin: YourSkin): SkinType {
  const rows = Object.entries<Weights<SkinType>[string]>(weights).map(([key, byAnswer]) => {
    const answer = yourSkin?.questions?.find(({ id }) => id === key)?.answers?.[0]
    return answer ? byAnswer?.[answer] : undefined
  })
  return rankByWeight(skinTypes, rows)[0] ?? 'combination'
}

/** Its name, by the editors' `texts` where they have one: "Oily" */
export function getSkinType(
  yourSkin: YourSkin,
  texts?: { [Type in SkinType]?: string | null } | null,
): string {
  const type = findSkinType(yourSkin)
  return texts?.[type] || type.charAt(0).toUpperCase() + type.slice(1)
}
