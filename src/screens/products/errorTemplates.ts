import { pictureSource } from '@qv/services/content/picture'
import { settings } from '@qv/services/settings'
import type { ErrorEntry } from './productsPage'

/** The shop's own names for some of the CMS's errors */
const shopNames: Record<string, string> = {
  ERROR_404: 'error',
  DEFAULT_ERROR: 'noInternet',
  ERROR_401: 'sessionExpired',
  ERROR_MAINTENANCE: 'maintenance',
}

const pictureAt = (url: string) => ({ edges: [{ node: { url } }] })
const noPicture = { edges: [] }

const usualPicture = () => pictureAt(`${settings.pictureHost}/QV/US/images/pelto2/error/404.png`)

/** The CMS's errors as the shop takes them. Each needs a picture, or their texts do not count. */
export const errorTemplates = (entries: ErrorEntry[] | undefined) =>
  entries?.map(({ error_type = '', error_imageConnection, ...texts }) => ({
    type: shopNames[error_type] ?? error_type,
    title: texts.error_title,
    header: texts.error_header,
    description: texts.error_message,
    cta: texts.button_label,
    imageConnection: pictureSource(error_imageConnection) ? error_imageConnection : usualPicture(),
    logoConnection: noPicture,
    image_darkConnection: noPicture,
    logo_darkConnection: noPicture,
  }))
