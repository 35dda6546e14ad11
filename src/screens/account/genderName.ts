import { sharedTexts } from '@qv/services/cms/sharedTexts'

const texts = sharedTexts({ male: 'Male', female: 'Female', otherGender: 'Other' })

const names: Record<string, keyof typeof texts> = {
  MALE: 'male',
  FEMALE: 'female',
  OTHER: 'otherGender',
}

export const genders = Object.keys(names)

/** The services hold most genders by a name of their own, and some in the words that were chosen. */
export function genderName(gender: string) {
  const name = names[gender]
  return name ? texts[name] : gender
}
