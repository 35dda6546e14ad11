import type { Entry } from '@qv/services/content/contentQuery'
import { type Answer, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { settings } from '@qv/services/settings'

/** What the CMS says of errors: `errors: from('all_pelto_error_page', errorFields)` */
export const errorFields = {
  error_types: [
    {
      error_type: text,
      error_title: text,
      error_message: text,
      button_label: text,
      error_header: text,
      error_imageConnection: picture,
    },
  ],
} as const

export type ErrorPage = Entry<Answer<typeof errorFields>>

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

/** The CMS's errors as the shop's views take them: entries without a picture would be ignored. */
export const errorTemplates = ({ error_types }: ErrorPage = {}) =>
  error_types?.map(({ error_type = '', error_imageConnection, ...texts }) => ({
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
