/** A text in every language of the shop, in the order of `languages`, with "|" between them. */
export type Words = string

export const languages = ['en', 'es', 'fr', 'de', 'ja', 'zh-chs'] as const
export type Language = (typeof languages)[number]

/** English stands in for what the shop does not speak. */
export const languageFor = (code: string): Language =>
  languages.find(language => language === code || language.split('-')[0] === code) ?? 'en'

export const say = (words: Words, language: Language): string =>
  words.split('|')[languages.indexOf(language)] ?? words

/** The same in every language, put together anew in each: `inEach(it => say(name, it) + '!')`. */
export const inEach = (make: (language: Language) => string): Words => languages.map(make).join('|')
