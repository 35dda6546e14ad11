import { Localized } from '../../cms/fields.ts'
import { documents } from '../shared/documents.ts'
import { words } from '../shared/words.ts'

/** What people agree to. Its key and those of its conditions are the privacy centre's. */
export const agreement = (
  key: string,
  texts: { title: string; terms_title: Localized; description: Localized },
  condition: ReturnType<typeof required>[],
) => ({
  key,
  ...texts,
  condition,
  continue_button_label: words.continue,
  continue_button_reference: '',
  disable_edition: false,
})

/** A piece of a condition's sentence; the app puts a blank between two. */
type Part = { label: Localized; ref: string; ismodal: boolean }

const condition = (key: string, required: boolean, parts: (Localized | Part)[]) => ({
  key,
  required,
  custom_text: parts.map(part =>
    part instanceof Localized ? { label: part, ref: '', ismodal: false } : part,
  ),
})
export const required = (key: string, ...parts: (Localized | Part)[]) => condition(key, true, parts)
export const optional = (key: string, ...parts: (Localized | Part)[]) =>
  condition(key, false, parts)

/** Opens a document, under the document's title. */
export const link = (document: keyof typeof documents): Part => ({
  label: documents[document].title,
  ref: `/site/documents/${document}`,
  ismodal: false,
})

/** Opens the notice in `all_agreement_aiml.ts`. */
export const photoNotice = (label: Localized): Part => ({ label, ref: '', ismodal: true })
