/*
 * Checks that the native locale joins language and country, and falls back to the whole tag when
 * the country is null, as for "fr-CA".
 */
import { phone } from './index.native'

let mockLocales: object[] = []
jest.mock('expo-localization', () => ({ getLocales: () => mockLocales }))

test.each([
  ['de-DE', 'de', 'DE', 'de-DE'],
  ['es-419', 'es', 'MX', 'es-MX'],
  ['zh-Hant-TW', 'zh', 'TW', 'zh-TW'],
  ['fr-CA', 'fr', null, 'fr-CA'],
])('a phone in %s that lies in %s-%s is in %s', (...it) => {
  const [languageTag, languageCode, regionCode, locale] = it
  mockLocales = [{ languageTag, languageCode, regionCode }]
  expect(phone.locale).toBe(locale)
})
