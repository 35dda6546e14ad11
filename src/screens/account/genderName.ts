/*
 * Turns a stored gender into the text to show, and offers two lists of values to choose from, one
 * of three and one of six.
 */
import { sharedTexts } from '@qv/services/cms/sharedTexts'

const texts = sharedTexts({
  male: 'Male',
  female: 'Female',
  otherGender: 'Other',
  woman: 'Woman',
  man: 'Man',
  transgender: 'Transgender',
  nonBinary: 'Non-binary/Non-conforming',
  genderNotTold: 'I prefer not to respond',
})

type Names = Record<string, keyof typeof texts>

const three: Names = { MALE: 'male', FEMALE: 'female', OTHER: 'otherGender' }

/** The service stores these very words, in whichever language they were chosen. */
const six: Names = {
  Woman: 'woman',
  Man: 'man',
  Transgender: 'transgender',
  'Non-binary/Non-conforming': 'nonBinary',
  Other: 'otherGender',
  'I prefer not to respond': 'genderNotTold',
}

export const threeGenders = Object.keys(three)
export const sixGenders = Object.keys(six)

export function genderName(gender: string) {
  // 'OTHER' is found in `three` and 'Other' in `six`, with the same text; a value in neither is
  // shown as it is.
  const name = three[gender] ?? six[gender]
  return name ? texts[name] : gender
}
