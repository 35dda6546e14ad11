import type { Localized } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { phrases } from '../consultations/phrases.ts'

type Texts = {
  title: Localized
  description: Localized
  disclaimer?: Localized
  further_description?: Localized
  buton_label?: Localized
}

/** The page on which a section begins. The button's field is spelled as the CMS has it. */
export const sectionLanding = (image: PictureName, texts: Texts) => ({
  disclaimer: null,
  further_description: null,
  buton_label: phrases.begin,
  imageConnection: picture(image),
  ...texts,
})
