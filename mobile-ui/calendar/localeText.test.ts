/*
 * Pins the written forms of a locale and the language in which its dates are named.
 */
import { dateLanguage, formatLocale, LocaleFormat } from './localeText'

// Both separators are accepted. `QJ` has no case of its own, so the locale comes back unchanged.
test.each([
  ['en-US', LocaleFormat.WEBVIEW, 'en_US'],
  ['en_US', LocaleFormat.API, 'en-US'],
  ['en_US', LocaleFormat.CONTENT_STACK, 'US-en'],
  ['en-US', LocaleFormat.COUNTRY_ONLY, 'US'],
  ['en-US', LocaleFormat.LANGUAGE_ONLY, 'en'],
  ['en_US', LocaleFormat.QJ, 'en_US'],
])('%s as %s is %s', (locale, format, text) => {
  expect(formatLocale(locale, format)).toBe(text)
})

// The country is looked at first: "zh" becomes "zh-cn" for US and HK, but "zh-tw" for TW.
test.each([
  ['zh-US', 'zh-cn'],
  ['zh-HK', 'zh-cn'],
  ['zh-TW', 'zh-tw'],
  ['no-NO', 'nn'],
  ['fr-FR', 'fr'],
  ['in-ID', 'id'],
])('dates of %s are written in "%s"', (locale, language) => {
  expect(dateLanguage(locale)).toBe(language)
})
