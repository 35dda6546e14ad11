import { partQuery } from '@qv/device-records/partContent'
import { from, text } from '@qv/services/content/fields'

export const CORVESSA_BANNER = partQuery('fetchAllCorvessaLumbraBanner', {
  banner: from('all_corvessa_lumbra_banner', { message: text }),
})

export const GLISANE_BANNER = partQuery('fetchAllGlisaneLumbraBanner', {
  banner: from('all_glisane_lumbra_banner', { message: text }),
})

/** A banner is a button, so it needs a text. */
export const bannerDefaults = { message: 'Your device is at work' }
