import { callService } from '@qv/services/http/callService'
import { ServiceError } from '@qv/services/http/ServiceError'
import { isRecord } from '@qv/services/isRecord'
import { describeError } from '@qv/services/logging/describeError'
import { settings } from '@qv/services/settings'

export type Entry = Record<string, unknown>

type Question = {
  contentTypeUIDs: string[]
  country?: string
  language: string
  /** Lays the country's entry over that of the language, field by field. */
  mergeWithFallback?: boolean
}

/** Where the locale of a language alone names a country too */
const languageLocales: Record<string, string> = {
  da: 'da-dk',
  id: 'id-id',
  hu: 'hu-hu',
  ro: 'ro-ro',
  tk: 'tk-tk',
  pl: 'pl-pl',
  sk: 'sk-sk',
  th: 'th-th',
  uk: 'uk-ua',
  tr: 'tr-tr',
}

/** The editors write `server_error_title`, the app reads `serverErrorTitle`. */
function toCamelCase(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(toCamelCase)
  if (!isRecord(value)) return value
  const fields = Object.entries(value).map(([key, field]) => [
    key.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase()),
    toCamelCase(field),
  ])
  return Object.fromEntries(fields)
}

/** The CMS has answered that it has no such entry. */
const hasNone = (error: unknown) =>
  error instanceof ServiceError && (error.status === 404 || error.status === 422)

/** The CMS of an environment, as it hands out whole entries */
export function getStack(environment: string) {
  const tokens: Record<string, string | undefined> = settings.cmsDeliveryTokens

  const getEntry = (type: string, locale: string): Promise<Entry | undefined> =>
    callService<Entry | undefined, { entries: Entry[] }>({
      address: `${settings.cmsDeliveryHost}/content_types/${encodeURIComponent(type)}/entries`,
      params: { environment: `public-${environment}`, locale, include_fallback: 'true', limit: 1 },
      headers: { api_key: settings.cmsStackKey, access_token: tokens[environment] ?? '' },
      read: ({ entries }) => toCamelCase(entries[0] ?? {}) as Entry,
    }).catch((error: unknown) => {
      console.warn(`The texts of "${type}" did not come`, describeError(error))
      return hasNone(error) ? {} : undefined
    })

  return {
    /**
     * The one entry of each type, in the order of the question: empty where there is none, undefined
     * where the CMS did not say.
     */
    async getSingletonEntries(question: Question): Promise<(Entry | undefined)[]> {
      const { contentTypeUIDs, country, mergeWithFallback } = question
      const language = question.language === 'in' ? 'id' : question.language
      const ofLanguage = languageLocales[language] ?? language
      const getAll = (locale: string) =>
        Promise.all(contentTypeUIDs.map(type => getEntry(type, locale)))
      if (!country) return getAll(ofLanguage)
      const [own, general = []] = await Promise.all([
        getAll(`${country}-${language}`),
        ...(mergeWithFallback ? [getAll(ofLanguage)] : []),
      ])
      return own.map((entry, index) =>
        entry && general[index] ? { ...general[index], ...entry } : (entry ?? general[index]),
      )
    },
  }
}
