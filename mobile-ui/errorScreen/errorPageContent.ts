import type { ApolloClient } from '@apollo/client'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'

/** The failures that have texts, a picture or a button of their own. */
export const errorType = {
  ERROR_404: 'ERROR_404',
  INVALID_LOCALE: 'INVALID_LOCALE',
  AUTHORIZATION_ERROR: 'AUTHORIZATION_ERROR',
  DEFAULT_ERROR: 'DEFAULT_ERROR',
} as const
export type errorType = (typeof errorType)[keyof typeof errorType]

export type ErrorTexts = CollectionsOf<typeof FETCH_ERROR_PAGE>['result']['error_types'][number]

type ErrorPage = CollectionsOf<typeof FETCH_ERROR_PAGE>['result']

export const FETCH_ERROR_PAGE = contentQuery(
  'fetchAllErrorPages',
  {
    result: from('all_pelto_error_page', {
      title: text,
      error_types: [
        {
          error_type: text,
          error_title: text,
          error_message: text,
          button_label: text,
        },
      ],
    }),
  },
  { policy: 'cache first' },
)

const defaultTexts: ErrorTexts = {
  error_type: 'DEFAULT_ERROR',
  error_title: 'Something Went Wrong',
  error_message: 'Try refreshing the page.',
  button_label: 'Refresh',
}

/** Shown while the CMS gives no error page, and where it leaves a text out. */
const defaultErrorPage = {
  title: 'Pelto Error Page',
  error_types: [
    {
      error_type: 'ERROR_404',
      error_title: 'Something Went Wrong',
      error_message: 'This is on our end not yours. We’re working on it.',
      button_label: 'Refresh',
    },
    {
      error_type: 'INVALID_LOCALE',
      error_title: 'Something Went Wrong',
      error_message: 'No content available for current locale.',
      button_label: 'Go To Market Selection',
    },
    defaultTexts,
  ],
}

const findTexts = (page: Entry<ErrorPage>, errorCode?: string | number) =>
  page.error_types?.find(
    ({ error_type }) => error_type === errorCode || error_type === errorType.DEFAULT_ERROR,
  )

/**
 * The first entry that fits wins, so an entry "DEFAULT_ERROR" takes the place of all after it:
 * the content keeps it last.
 */
export function findErrorTexts(page?: Entry<ErrorPage>, errorCode?: string | number): ErrorTexts {
  const defaults = { ...defaultTexts, ...findTexts(defaultErrorPage, errorCode) }
  return withDefaults((page && findTexts(page, errorCode)) ?? {}, defaults)
}

/** Brings the texts into the client's cache, so that they are at hand when something fails. */
export async function queryErrorContent(client: ApolloClient) {
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  await client.query({ query: FETCH_ERROR_PAGE.document, variables: { locale } })
}
