import { createCmsClient } from './createCmsClient'

/** The app's one client of the CMS. */
export const cmsClient = createCmsClient('cms-cache')
