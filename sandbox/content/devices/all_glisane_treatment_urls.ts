import { picture } from '../../pictures/index.ts'
import { keysOf } from '../../pictures/series.ts'
import { treatmentCovers } from '../../pictures/treatmentCovers.ts'

/** From these people choose one for a treatment of their own. */
export const all_glisane_treatment_urls = {
  title: 'Pictures for treatments',
  images: keysOf(treatmentCovers).map(name => ({
    __typename: 'GlisaneTreatmentUrlsImagesImage',
    image: { image_urlConnection: picture(name) },
  })),
}
