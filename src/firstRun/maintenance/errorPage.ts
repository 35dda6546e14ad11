import type { ErrorPageContent } from '@qv/mobile-ui/errorScreen/errorPageContent'

export const errorType = {
  ERROR_404: 'ERROR_404',
  INVALID_LOCALE: 'INVALID_LOCALE',
  DEFAULT_ERROR: 'DEFAULT_ERROR',
} as const
export type errorType = (typeof errorType)[keyof typeof errorType]

const texts = (error_type: errorType, error_message: string, button_label: string) => ({
  error_type,
  error_title: 'Something Went Wrong',
  error_message,
  button_label,
})
const otherError = texts('DEFAULT_ERROR', 'Try refreshing the page.', 'Refresh')

/** Shown while the CMS gives no error page. */
export const defaultErrorPage: ErrorPageContent = {
  title: 'Pelto Error Page',
  error_types: [
    texts('ERROR_404', 'This is on our end not yours. We’re working on it.', 'Refresh'),
    texts('INVALID_LOCALE', 'No content available for current locale.', 'Go To Market Selection'),
    otherError,
  ],
}

/** The first entry that fits, in the order of the content, which keeps "DEFAULT_ERROR" last. */
export const textsFor = (code: errorType | undefined, { error_types } = defaultErrorPage) =>
  error_types.find(({ error_type }) => error_type === code || error_type === 'DEFAULT_ERROR') ??
  otherError
